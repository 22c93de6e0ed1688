import { createStore } from 'zustand/vanilla'
import { expectUserReturn, recordActivity } from './user-returned'

/**
 * Whether the user is in the module or on a native screen of the host. After the user has left, a late response must not trigger a
 * payment or open a page.
 */
export const moduleState = createStore<{
  /** `leaving`: a native screen is about to open, and taps are ignored. */
  readonly status: 'active' | 'leaving' | 'inactive'
  readonly exitCount: number
}>(() => ({ status: 'active', exitCount: 0 }))

export const isModuleActive = () => moduleState.getState().status === 'active'

/** If this number changes during an async task, the user has left the module in the meantime. */
export const getExitCount = () => moduleState.getState().exitCount

/** Marks the module as active. The host doesn't report when the user returns, but a tap shows it. */
export function handleUserInput() {
  if (moduleState.getState().status === 'inactive') moduleState.setState({ status: 'active' })
  recordActivity('input')
}

/** Records activity when the document becomes visible. Ignores the event if the user has just left the module. */
export function handleVisibilityChange() {
  if (document.visibilityState === 'visible' && isModuleActive()) recordActivity('visible')
}

/** Called when the host opens a page. */
export function activateModule() {
  moduleState.setState({ status: 'active' })
  recordActivity('visible')
}

/** Returns to the host, unless the user has already left. `openHostScreen` must resolve when a native screen is visible. */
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
