import { AnyRecord, memberOf, nameOf, planOf, textOf } from '../../records'
import { ComponentEvent } from '../events/component-event'

/** What stands where on a page, and what a press there does. Pages with the same outline differ in texts, amounts and pictures alone. */
export function outlineOf(part: unknown): string {
  if (Array.isArray(part)) return `[${part.map(outlineOf).join()}]`
  if (part instanceof ComponentEvent) return textOf(part.action)
  if (!(part instanceof AnyRecord)) return ''
  const members = planOf(part).map(({ member }) => outlineOf(memberOf(part, member)))
  return `${nameOf(part)} ${'id' in part ? part.id : ''}(${members.join()})`
}
