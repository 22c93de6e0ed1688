import { boolean, type Enumeration, type Field, picklist, string } from '../../../records'

/** An optional enum attribute. Missing and unknown values are replaced with the default. */
export const enumWithDefault = <Member extends string>(enumeration: Enumeration<Member>, defaultMember: Member) =>
  picklist(enumeration.fallback(defaultMember)).default(defaultMember)

export const margins = <T>(field: T) => ({
  bottom_margin: field,
  top_margin: field,
  left_margin: field,
  right_margin: field,
})

export const paddings = <T>(field: T) => ({
  bottom_padding: field,
  top_padding: field,
  left_padding: field,
  right_padding: field,
})

export const formFieldAttributes = {
  form_id: string,
  is_visible: boolean.default(true),
  is_required: boolean.default(false),
  is_valid: boolean.default(true),
}

/** Declares three attributes: a text, its style and its color. For example, "title", "title_style" and "title_color". */
export function styledText<Name extends string>(name: Name): StyledText<Name, string | undefined>
export function styledText<Name extends string>(name: Name, style: string, color: string): StyledText<Name, string>
export function styledText(name: string, style?: string, color?: string) {
  const token = (fallback?: string) => (fallback === undefined ? string.optional() : string.default(fallback))
  return { [name]: string.optional(), [`${name}_style`]: token(style), [`${name}_color`]: token(color) }
}

type StyledText<Name extends string, Token> = { [K in Name]: Field<string | undefined, true> } & {
  [K in `${Name}_style` | `${Name}_color`]: Field<Token, true>
}
