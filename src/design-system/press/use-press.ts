import { useState } from 'react'
import { suppressTaps, tapTracker } from './tap-tracker'

/**
 * The handler of a control. While the returned promise is pending, the control ignores further presses, and pulses after 0.7 seconds. A
 * handler that returns no promise can block the control with `blockPressUntil`.
 */
export type Press = () => unknown

export function usePress(press: Press | undefined) {
  const [guard] = useState(() => new PressGuard())

  return (event?: { readonly currentTarget: Element }) => {
    if (press) guard.press(press, event?.currentTarget)
  }
}

/** Runs one press of a control at a time. Server-driven pages keep the guard of a control during a refetch. */
export class PressGuard {
  private latest: RunningPress = new Set()

  /** Returns a promise that resolves when the press has finished, or the running one if this press is ignored. */
  press(press: Press, control?: Element): Promise<unknown> | undefined {
    const isIgnored = this.latest.size > 0
    tapTracker.series.wasIgnored = isIgnored
    if (!isIgnored) {
      this.latest = new Set()
      this.run(this.latest, press, current, control)
    }
    return untilFinished(this.latest)
  }

  private run(running: RunningPress, press: Press, outer: typeof current, control?: Element) {
    const previous = current
    const runLater = (press: Press) => {
      if (this.latest !== running) return // the user has pressed the control again
      const next = () => this.run(running, press, outer, control)
      if (outer) outer.runLater(next)
      else next()
    }
    current = { running, runLater }
    try {
      const result = press()
      if (result instanceof Promise) add(running, result)
    } finally {
      current = previous
    }
    const finished = untilFinished(running)
    finished?.then(ignoreRapidTaps)
    if (control && finished) showLoadingState(control, finished)
    return finished
  }
}

/** The promises that a press waits for. */
type RunningPress = Set<Promise<unknown>>

function add(running: RunningPress, task: Promise<unknown>) {
  const remove = () => void running.delete(task)
  running.add(task)
  task.then(remove, remove)
}

const untilFinished = (running: RunningPress) => (running.size > 0 ? allSettled(running) : undefined)
async function allSettled(running: RunningPress) {
  while (running.size > 0) await Promise.allSettled(running)
}

/** If the user is still tapping when a press has finished, the next taps don't repeat it. */
function ignoreRapidTaps() {
  if (tapTracker.series.wasIgnored) suppressTaps(0)
}

/** Lets the control pulse if its press takes longer than 0.7 seconds. */
function showLoadingState(control: Element, finished: Promise<void>) {
  const timer = setTimeout(() => control.setAttribute('data-waits', 'true'), 700)
  finished.then(() => {
    clearTimeout(timer)
    control.removeAttribute('data-waits')
  })
}

/** Blocks the control whose press is running until the promise settles, even if the handler doesn't return the promise. */
export function blockPressUntil<T>(task: Promise<T>): Promise<T> {
  if (current) add(current.running, task)
  return task
}

/**
 * Continues a press after an event, such as a reply of the host app. Call `capturePress` in the handler of the press, and the returned
 * function when the event arrives. The function it receives blocks the control like the press itself, and doesn't run if the user has
 * pressed the control again.
 */
export const capturePress = (): ((press: Press) => void) => current?.runLater ?? (press => void press())

/** Set while the handler of a press runs. */
let current: { readonly running: RunningPress; readonly runLater: (press: Press) => void } | undefined
