import { Component, type ReactNode } from 'react'
import {
  type ControlPositions,
  getControlPositions,
  suppressTaps,
  suppressTapsOnNewControls,
} from '../../design-system/press/tap-tracker'
import { AnyRecord, fieldsOf, formatValue, getFieldValue } from '../../records'
import { descendants } from '../engine/component'
import { ComponentEvent } from '../engine/component-event'
import type { ComponentConfig } from './component-config'

interface Props {
  readonly root: ComponentConfig
  readonly children: ReactNode
}

/** Ignores taps for a moment after a refetch has moved or changed buttons, so that the user doesn't press the wrong one. */
export class RefetchTapGuard extends Component<Props> {
  override getSnapshotBeforeUpdate(previous: Props) {
    return previous.root === this.props.root ? null : getControlPositions()
  }

  override componentDidUpdate(previous: Props, _: unknown, previousControls: ControlPositions | null) {
    if (!previousControls) return
    if (haveActionsChanged(previous.root, this.props.root)) suppressTaps()
    else suppressTapsOnNewControls(previousControls)
  }

  override render() {
    return this.props.children
  }
}

/** Returns true if a refetch has changed the action of a component. */
export function haveActionsChanged(previous: ComponentConfig, current: ComponentConfig) {
  const previousActions = actionsById(previous)
  return Array.from(actionsById(current)).some(([id, actions]) => (previousActions.get(id) ?? actions) !== actions)
}

/** Returns the serialized actions of all components by component id. */
function actionsById(root: ComponentConfig) {
  const actions = new Map<string, string>()
  for (const component of descendants(root))
    actions.set(component.id, `${actions.get(component.id) ?? ''} ${serializeActions(component)}`)
  return actions
}

const serializeActions = (record: AnyRecord): string =>
  fieldsOf(record)
    .map(({ name }) => actionsIn(getFieldValue(record, name)))
    .join('')

function actionsIn(value: unknown): string {
  if (Array.isArray(value)) return value.map(actionsIn).join('')
  if (value instanceof ComponentEvent) return formatValue(value.action)
  // Skip child components: `descendants` returns them separately.
  return value instanceof AnyRecord && !('id' in value) ? serializeActions(value) : ''
}
