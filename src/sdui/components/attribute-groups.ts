import { boolean, type Enumeration, type Field, picklist, string } from '../../records'

// Groups of attributes that many components have. A declaration spreads them, and states anew what differs.

/** A member of an enumeration, by default the usual one. A word that this version doesn't know counts as that one too. */
export const enumWithDefault = <Member extends string>(enumeration: Enumeration<Member>, usual: Member) =>
  picklist(enumeration.fallback(usual)).default(usual)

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
export const formFieldAttributes = {
  form_id: string,
  is_visible: boolean.default(true),
  is_required: boolean.default(false),
  is_valid: boolean.default(true),
}

/** An optional text with the tokens of its style and colour: "header_text", "header_text_style", "header_text_color". */
export function styledText<Name extends string>(name: Name): StyledText<Name, string | undefined>
export function styledText<Name extends string>(name: Name, style: string, color: string): StyledText<Name, string>
export function styledText(name: string, style?: string, color?: string) {
  const token = (fallback?: string) => (fallback === undefined ? string.optional() : string.default(fallback))
  return { [name]: string.optional(), [`${name}_style`]: token(style), [`${name}_color`]: token(color) }
}

type StyledText<Name extends string, Token> = { [K in Name]: Field<string | undefined, true> } & {
  [K in `${Name}_style` | `${Name}_color`]: Field<Token, true>
}
