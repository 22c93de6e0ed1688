import { useRef } from 'react'

/**
 * What a control runs when it is pressed. Further presses are dropped until the promise that it may return, and all that it has
 * started by `duringPress`, have ended. A control that waits for longer shows it.
 */
export type Press = () => unknown

export function usePress(press: Press | undefined) {
  const running = useRef(false)

  return (event?: { readonly currentTarget: Element }) => {
    if (!press || running.current) return
    const outer = started
    started = []
    try {
      const result = press()
      const tasks = result instanceof Promise ? [result, ...started] : started
      if (tasks.length === 0) return
      running.current = true
      const end = Promise.allSettled(tasks).then(() => {
        running.current = false
      })
      if (event) showThatItWaits(event.currentTarget, end)
    } finally {
      started = outer
    }
  }
}

/** The stylesheets know the attribute. What ends soon, or opens something, shows nothing of it. */
function showThatItWaits(control: Element, end: Promise<unknown>) {
  const timer = setTimeout(() => control.setAttribute('data-waits', 'true'), 700)
  end.then(() => {
    clearTimeout(timer)
    control.removeAttribute('data-waits')
  })
}

/** Keeps the control whose press has led here blocked until the task has ended, whether or not its handler returns anything. */
export function duringPress<T>(task: Promise<T>): Promise<T> {
  started?.push(task)
  return task
}
/** By the press that runs at this moment. */
let started: Promise<unknown>[] | undefined
