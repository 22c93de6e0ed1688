import { boolean, type Enumeration, type Field, picklist, string } from '../../records'

// Attributes that many components have in common. Record declarations spread these groups, and override single attributes if needed.

/** An enumeration attribute with a default, which also replaces values that this version of the module does not know. */
export const enumWithDefault = <Member extends string>(enumeration: Enumeration<Member>, defaultMember: Member) =>
  picklist(enumeration.fallback(defaultMember)).default(defaultMember)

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

/** The attributes that all form fields have. */
export const formFieldAttributes = {
  form_id: string,
  is_visible: boolean.default(true),
  is_required: boolean.default(false),
  is_valid: boolean.default(true),
}

/** Declares a text with its style and color. For "header_text", the others are "header_text_style" and "header_text_color". */
export function styledText<Name extends string>(name: Name): StyledText<Name, string | undefined>
export function styledText<Name extends string>(name: Name, style: string, color: string): StyledText<Name, string>
export function styledText(name: string, style?: string, color?: string) {
  const token = (fallback?: string) => (fallback === undefined ? string.optional() : string.default(fallback))
  return { [name]: string.optional(), [`${name}_style`]: token(style), [`${name}_color`]: token(color) }
}

type StyledText<Name extends string, Token> = { [K in Name]: Field<string | undefined, true> } & {
  [K in `${Name}_style` | `${Name}_color`]: Field<Token, true>
}
