import { useState } from 'react'
import { tapTracker } from './tap-tracker'

/**
 * What a control runs when it is pressed. Further presses are dropped until the promise that it may return, and all that it has
 * started by `blockPressUntil`, have ended. A control that waits for longer shows it.
 */
export type Press = () => unknown

export function usePress(press: Press | undefined) {
  const [presses] = useState(() => new PressGuard())

  return (event?: { readonly currentTarget: Element }) => {
    if (press) presses.press(press, event?.currentTarget)
  }
}

/** The presses of one control, or of what stands for it on a page that is drawn anew: one at a time. */
export class PressGuard {
  private latest: RunningPress = { tasks: new Set(), tap: 0 }

  /** Gives the end of what was pressed, also where that still runs since an earlier press. */
  press(press: Press, control?: Element): Promise<unknown> | undefined {
    const row = tapTracker.currentSequence()
    // Who has kept tapping meanwhile doesn't mean it anew as soon as the first press has ended.
    const goesOn = row !== undefined && row === this.latest.row && tapTracker.tapCount > this.latest.tap + 1
    const isMeant = this.latest.tasks.size === 0 && !goesOn
    tapTracker.wasIgnored = !isMeant
    if (isMeant) {
      this.latest = { tasks: new Set(), tap: tapTracker.tapCount }
      this.run(this.latest, press, current, control)
      if (this.latest.tasks.size > 0) this.latest.row = row
    }
    return endOf(this.latest)
  }

  private run(press: RunningPress, part: Press, outer: typeof current, control?: Element) {
    const before = current
    const goOn = (part: Press) => {
      // The same was pressed anew meanwhile: one wish leads to one end.
      if (this.latest !== press) return
      const next = () => this.run(press, part, outer, control)
      if (outer) outer.goOn(next)
      else next()
    }
    current = { press, goOn }
    try {
      const result = part()
      if (result instanceof Promise) add(press, result)
    } finally {
      current = before
    }
    if (control && press.tasks.size > 0) showLoadingState(control, press)
    return endOf(press)
  }
}

interface RunningPress {
  /** What it waits for. */
  readonly tasks: Set<Promise<unknown>>
  readonly tap: number
  /** Of taps; only where it had to wait. */
  row?: number
}

function add({ tasks }: RunningPress, task: Promise<unknown>) {
  const end = () => void tasks.delete(task)
  tasks.add(task)
  task.then(end, end)
}

async function allOf({ tasks }: RunningPress) {
  while (tasks.size > 0) await Promise.allSettled(tasks)
}
const endOf = (press: RunningPress) => (press.tasks.size > 0 ? allOf(press) : undefined)

/** The stylesheets know the attribute. What ends soon, or opens something, shows nothing of it. */
function showLoadingState(control: Element, press: RunningPress) {
  const timer = setTimeout(() => control.setAttribute('data-waits', 'true'), 700)
  allOf(press).then(() => {
    clearTimeout(timer)
    control.removeAttribute('data-waits')
  })
}

/** Keeps the control whose press has led here blocked until the task has ended, whether or not its handler returns anything. */
export function blockPressUntil<T>(task: Promise<T>): Promise<T> {
  if (current) add(current.press, task)
  return task
}

/**
 * For what a press leads to only later, such as after an answer of the host: call it during the press, and the returned function with
 * what follows. That blocks the control as the press itself does, and doesn't run when the same was pressed anew meanwhile.
 */
export const capturePress = (): ((part: Press) => void) => current?.goOn ?? (part => void part())

/** The press that runs at this moment. */
let current: { readonly press: RunningPress; readonly goOn: (part: Press) => void } | undefined
