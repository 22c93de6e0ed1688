import { useState } from 'react'
import { suppressTaps, tapTracker } from './tap-tracker'

/** Called when the user presses a control. While the returned promise is pending, the control ignores further presses. */
export type PressHandler = () => unknown

export function usePress(onPress: PressHandler | undefined) {
  const [guard] = useState(() => new PressGuard())

  return (event?: { readonly currentTarget: Element }) => {
    if (onPress) guard.press(onPress, event?.currentTarget)
  }
}

/** Prevents a press handler from running twice at the same time. */
export class PressGuard {
  private latest: RunningPress = new Set()

  /** Runs the handler if no other press is running. Returns a promise that resolves when the press has finished. */
  press(handler: PressHandler, control?: Element): Promise<unknown> | undefined {
    const isIgnored = this.latest.size > 0
    tapTracker.series.wasIgnored = isIgnored
    if (!isIgnored) {
      this.latest = new Set()
      this.run(this.latest, handler, currentPress, control)
    }
    return untilFinished(this.latest)
  }

  private run(running: RunningPress, handler: PressHandler, outer: typeof currentPress, control?: Element) {
    const previous = currentPress
    const runLater = (handler: PressHandler) => {
      if (this.latest !== running) return // the user has pressed the control again
      const next = () => this.run(running, handler, outer, control)
      if (outer) outer.runLater(next)
      else next()
    }
    currentPress = { running, runLater }
    try {
      const result = handler()
      if (result instanceof Promise) add(running, result)
    } finally {
      currentPress = previous
    }
    const finished = untilFinished(running)
    finished?.then(ignoreRapidTaps)
    if (control && finished) showLoadingState(control, finished)
    return finished
  }
}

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

/** Prevents a second press if the user is still tapping when the first press has finished. */
function ignoreRapidTaps() {
  if (tapTracker.series.wasIgnored) suppressTaps(0)
}

/** Makes the control pulse if its press handler takes longer than 0.7 seconds. */
function showLoadingState(control: Element, finished: Promise<void>) {
  const timer = setTimeout(() => control.setAttribute('data-waits', 'true'), 700)
  finished.then(() => {
    clearTimeout(timer)
    control.removeAttribute('data-waits')
  })
}

/** Blocks the pressed control until the promise settles. Call it in a press handler that doesn't return the promise. */
export function blockPressUntil<T>(task: Promise<T>): Promise<T> {
  if (currentPress) add(currentPress.running, task)
  return task
}

/**
 * Call it in a press handler that continues after an event, such as a reply from the host. The returned function runs another
 * handler as a part of the same press, which blocks the control. It does nothing if the user has pressed the control again.
 */
export const capturePress = (): ((handler: PressHandler) => void) =>
  currentPress?.runLater ?? (handler => void handler())

/** Set while a press handler is being called. */
let currentPress: { readonly running: RunningPress; readonly runLater: (handler: PressHandler) => void } | undefined
