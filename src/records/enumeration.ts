import { ValidationError } from './validation-error'

/**
 * Declares an enumeration, whose members can have other names in JSON than in code.
 *
 *     export const RequestApi = enumeration('RequestApi', { zeltoPay: 'zeltoPay', cardStatementMx: 'cardStatementsMx' })
 *     export type RequestApi = EnumMember<typeof RequestApi>
 */
export function enumeration<Member extends string>(
  name: string,
  members: readonly Member[] | Readonly<Record<Member, string>>,
): Enumeration<Member> {
  // The cast is safe, because the keys of the object are the members.
  const jsonByMember = new Map<Member, string>(
    Array.isArray(members) ? members.map(member => [member, member]) : (Object.entries(members) as [Member, string][]),
  )
  // Reversed, so that `parse` returns the first member if several members have the same JSON value.
  const memberByJson = new Map([...jsonByMember].reverse().map(([member, json]) => [json, member]))
  const jsonValues = [...jsonByMember.values()]

  return {
    name,
    members: [...jsonByMember.keys()],
    jsonValues,
    find: json => memberByJson.get(json),
    serialize: member => jsonByMember.get(member) ?? member,
    format: member => `${name}.${member}`,
    parse(json) {
      if (typeof json !== 'string') throw new ValidationError('a string', json)
      const member = memberByJson.get(json)
      if (member === undefined)
        throw new ValidationError(name, json, `is not one of the supported values: ${jsonValues.join(', ')}`)
      return member
    },
    fallback(member) {
      return { ...this, parse: json => (typeof json === 'string' ? memberByJson.get(json) : undefined) ?? member }
    },
  }
}

export interface Enumeration<Member extends string> {
  readonly name: string
  readonly members: readonly Member[]
  readonly jsonValues: readonly string[]
  find(json: string): Member | undefined
  serialize(member: Member): string
  /** Returns a text for logs, such as "RequestApi.zeltoPay". */
  format(member: Member): string
  parse(json: unknown): Member
  /** Returns a copy that parses unknown values as the given member, because the backend may add new values. */
  fallback(member: Member): Enumeration<Member>
}

export type EnumMember<E> = E extends Enumeration<infer Member> ? Member : never
