import { Component, type ReactNode } from 'react'
import { suppressTaps, suppressTapsOnChanged, visibleControls } from '../../design-system/press/tap-tracker'
import { AnyRecord, fieldsOf, formatValue, getFieldValue } from '../../records'
import type { ComponentConfig } from '../component-config'
import { descendants } from '../components/component'
import { ComponentEvent } from '../events/component-event'

interface Props {
  readonly of: ComponentConfig
  readonly children: ReactNode
}

/** Who is about to press what stood on a page that is renewed means that, not what has just come to its place. */
export class RefetchTapGuard extends Component<Props> {
  override getSnapshotBeforeUpdate({ of }: Props) {
    return of === this.props.of ? null : visibleControls()
  }

  override componentDidUpdate({ of }: Props, _: unknown, before: ReturnType<typeof visibleControls> | null) {
    if (!before) return
    if (haveActionsChanged(of, this.props.of)) suppressTaps()
    else suppressTapsOnChanged(before)
  }

  override render() {
    return this.props.children
  }
}

/** Whether a press on what has stayed does something else by now. Another text or amount is no reason to hold it. */
export function haveActionsChanged(before: ComponentConfig, now: ComponentConfig) {
  const known = pressesOn(before)
  return Array.from(pressesOn(now)).some(([id, presses]) => (known.get(id) ?? presses) !== presses)
}

function pressesOn(root: ComponentConfig) {
  const all = new Map<string, string>()
  for (const component of descendants(root))
    all.set(component.id, `${all.get(component.id) ?? ''} ${pressesOf(component)}`)
  return all
}

const pressesOf = (record: AnyRecord): string =>
  fieldsOf(record)
    .map(({ member }) => pressesIn(getFieldValue(record, member)))
    .join('')

function pressesIn(value: unknown): string {
  if (Array.isArray(value)) return value.map(pressesIn).join('')
  if (value instanceof ComponentEvent) return formatValue(value.action)
  // Other components have ids, and presses of their own.
  return value instanceof AnyRecord && !('id' in value) ? pressesOf(value) : ''
}
