import { ValidationError } from './validation-error'

/**
 * An enumeration: its members are plain texts in code, each with its text in JSON.
 *
 *     export const RequestApi = enumeration('RequestApi', { zeltoPay: 'zeltoPay', cardStatementMx: 'cardStatementsMx' })
 *     export type RequestApi = MemberOf<typeof RequestApi>
 */
export function enumeration<Member extends string>(
  name: string,
  members: readonly Member[] | Readonly<Record<Member, string>>,
): Enumeration<Member> {
  const wireByMember = new Map<Member, string>(
    Array.isArray(members) ? members.map(member => [member, member]) : (Object.entries(members) as [Member, string][]), // the keys are the members
  )
  const memberByWire = new Map([...wireByMember].reverse().map(([member, wire]) => [wire, member]))
  const wires = [...wireByMember.values()]

  return {
    name,
    members: [...wireByMember.keys()],
    jsonValues: wires,
    find: wire => memberByWire.get(wire),
    serialize: member => wireByMember.get(member) ?? member,
    format: member => `${name}.${member}`,
    parse(json) {
      if (typeof json !== 'string') throw new ValidationError('a text', json)
      const member = memberByWire.get(json)
      if (member === undefined)
        throw new ValidationError(name, json, `is not one of the supported values: ${wires.join(', ')}`)
      return member
    },
    fallback(unknown) {
      return { ...this, parse: json => (typeof json === 'string' ? memberByWire.get(json) : undefined) ?? unknown }
    },
  }
}

export interface Enumeration<Member extends string> {
  readonly name: string
  readonly members: readonly Member[]
  readonly jsonValues: readonly string[]
  find(wire: string): Member | undefined
  serialize(member: Member): string
  /** The text form that logs and errors show: "RequestApi.zeltoPay". */
  format(member: Member): string
  parse(json: unknown): Member
  /**
   * The same enumeration, reading an unknown text as the given member, so that a word that came later doesn't take down a
   * list. The record that holds it writes the text back as it came.
   */
  fallback(unknown: Member): Enumeration<Member>
}

export type EnumMember<E> = E extends Enumeration<infer Member> ? Member : never
