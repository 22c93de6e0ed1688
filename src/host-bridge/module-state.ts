import { createStore } from 'zustand/vanilla'
import { expectUserReturn, recordActivity } from './user-returned'

/**
 * Whether the user is in the module or on a screen of the host. After the user has left the module, a late response must not trigger a
 * payment or open a page.
 */
export const moduleState = createStore<{
  /** `leaving`: the host is about to show another screen. Until then, the module is still visible, but ignores user input. */
  readonly status: 'active' | 'leaving' | 'inactive'
  /** Counts how often the user has left the module since the page load. */
  readonly exitCount: number
}>(() => ({ status: 'active', exitCount: 0 }))

export const isModuleActive = () => moduleState.getState().status === 'active'

/** If this number changes during an async task, the user has left the module since the task started. */
export const getExitCount = () => moduleState.getState().exitCount

/** Activates the module after the user has returned to it, because the host doesn't report this. */
export function handleUserInput() {
  if (moduleState.getState().status === 'inactive') moduleState.setState({ status: 'active' })
  recordActivity('press')
}

/** Unlike user input, this doesn't activate the module, because it stays visible for a moment after the user has left. */
export function handleVisibilityChange() {
  if (document.visibilityState === 'visible' && isModuleActive()) recordActivity('view')
}

/** Called when the host opens a page in the module. */
export function activateModule() {
  moduleState.setState({ status: 'active' })
  recordActivity('view')
}

/** Leaves the module, unless the user has already left. `openHostScreen` resolves when the host has had time to cover the module. */
export function exitToHost(openHostScreen: () => Promise<unknown>): Promise<unknown> {
  if (!isModuleActive()) return latestExit
  expectUserReturn()
  const exitCount = getExitCount() + 1
  moduleState.setState({ status: 'leaving', exitCount })
  latestExit = openHostScreen().then(() => {
    const current = moduleState.getState()
    if (current.status === 'leaving' && current.exitCount === exitCount) moduleState.setState({ status: 'inactive' })
  })
  return latestExit
}
let latestExit: Promise<unknown> = Promise.resolve()
