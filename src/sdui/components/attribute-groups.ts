import { type Enumeration, type Field, flag, oneOf, text } from '../../records'

// Groups of attributes that many components have. A declaration spreads them, and states anew what differs.

/** A member of an enumeration, by default the usual one. A word that this version doesn't know counts as that one too. */
export const memberOr = <Member extends string>(enumeration: Enumeration<Member>, usual: Member) =>
  oneOf(enumeration.readOr(usual)).or(usual)

export const margins = <Side>(side: Side) => ({
  bottom_margin: side,
  top_margin: side,
  left_margin: side,
  right_margin: side,
})

export const paddings = <Side>(side: Side) => ({
  bottom_padding: side,
  top_padding: side,
  left_padding: side,
  right_padding: side,
})

/** What makes a component a field of its form. */
export const formField = {
  form_id: text,
  is_visible: flag.or(true),
  is_required: flag.or(false),
  is_valid: flag.or(true),
}

/** An optional text with the tokens of its style and colour: "header_text", "header_text_style", "header_text_color". */
export function styledText<Name extends string>(name: Name): StyledText<Name, string | undefined>
export function styledText<Name extends string>(name: Name, style: string, color: string): StyledText<Name, string>
export function styledText(name: string, style?: string, color?: string) {
  const token = (fallback?: string) => (fallback === undefined ? text.optional() : text.or(fallback))
  return { [name]: text.optional(), [`${name}_style`]: token(style), [`${name}_color`]: token(color) }
}

type StyledText<Name extends string, Token> = { [K in Name]: Field<string | undefined, true> } & {
  [K in `${Name}_style` | `${Name}_color`]: Field<Token, true>
}
