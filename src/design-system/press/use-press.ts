import { useRef } from 'react'

/**
 * What a control runs when it is pressed. Further presses are dropped until the promise that it may return, and all that it has
 * started by `duringPress`, have ended. A control that waits for longer shows it.
 */
export type Press = () => unknown

export function usePress(press: Press | undefined) {
  const running = useRef(0)

  return (event?: { readonly currentTarget: Element }) => {
    if (!press || running.current > 0) return
    const control = event?.currentTarget

    const run = (part: Press) => {
      const outer = current
      const tasks: Promise<unknown>[] = []
      current = { tasks, run }
      try {
        const result = part()
        if (result instanceof Promise) tasks.push(result)
      } finally {
        current = outer
      }
      if (tasks.length === 0) return
      running.current++
      const end = Promise.allSettled(tasks).then(() => --running.current === 0)
      if (control) showThatItWaits(control, end)
    }
    run(press)
  }
}

/** The stylesheets know the attribute. What ends soon, or opens something, shows nothing of it. */
function showThatItWaits(control: Element, end: Promise<boolean>) {
  const timer = setTimeout(() => control.setAttribute('data-waits', 'true'), 700)
  end.then(isAll => {
    clearTimeout(timer)
    if (isAll) control.removeAttribute('data-waits')
  })
}

/** Keeps the control whose press has led here blocked until the task has ended, whether or not its handler returns anything. */
export function duringPress<T>(task: Promise<T>): Promise<T> {
  current?.tasks.push(task)
  return task
}

/**
 * For what a press leads to only later, such as after an answer of the host: call it during the press, and the returned function with
 * what follows. That blocks the control as the press itself does.
 */
export const thisPress = (): ((part: Press) => void) => current?.run ?? (part => void part())

/** The press that runs at this moment. */
let current: { readonly tasks: Promise<unknown>[]; readonly run: (part: Press) => void } | undefined
