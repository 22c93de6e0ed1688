import { sumsOf } from '../actions/math-evaluation'
import type { ComponentEvent } from '../events/component-event'

/** An event of a form, and the fields that its sums fill in. */
export interface Step {
  readonly event: ComponentEvent
  readonly targets: ReadonlySet<string>
}

/**
 * An event, and all that follow from it, as its sums fill in fields with events of their own. Each runs once, behind all that it
 * comes from, and each field is filled in once. Fields that are computed from each other would else go on without an end: none is
 * that has led to the sum, so what is being typed is never overwritten.
 */
export function followUps(
  event: ComponentEvent,
  changed: string | undefined,
  eventOf: (field: string) => ComponentEvent | undefined,
): readonly Step[] {
  const steps: { readonly field?: string; readonly event: ComponentEvent; readonly targets: Set<string> }[] = []
  const found = new Set<string>()
  const find = (event: ComponentEvent, field?: string) => {
    if (field) found.add(field)
    for (const target of targetsOf(event)) {
      const next = found.has(target) ? undefined : eventOf(target)
      if (next) find(next, target)
    }
    steps.unshift({ field, event, targets: new Set() })
  }
  find(event, changed)

  const passed = new Set<string>()
  const lastToFill = new Map<string, Set<string>>()
  for (const { field, event, targets } of steps) {
    if (field) passed.add(field)
    for (const target of targetsOf(event)) if (!passed.has(target)) lastToFill.set(target, targets)
  }
  for (const [target, targets] of lastToFill) targets.add(target)
  return steps
}

const targetsOf = (event: ComponentEvent) => sumsOf(event).map(({ target }) => target)
