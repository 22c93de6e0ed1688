import { createStore } from 'zustand/vanilla'
import { expectUserReturn, recordActivity } from './user-returned'

/**
 * Whether the user is in the module or on a native screen of the host app. After the user has left the module, a late response must not
 * trigger a payment or open a page.
 */
export const moduleState = createStore<{
  /** `leaving`: the host app is about to show a native screen. Until then, the module is still visible, but ignores taps. */
  readonly status: 'active' | 'leaving' | 'inactive'
  /** Counts how often the user has left the module since the page load. */
  readonly exitCount: number
}>(() => ({ status: 'active', exitCount: 0 }))

export const isModuleActive = () => moduleState.getState().status === 'active'

/** If this number changes during an async task, the user has left the module in the meantime. */
export const getExitCount = () => moduleState.getState().exitCount

/** Activates the module. The host doesn't report that the user has returned, but a tap shows it. */
export function handleUserInput() {
  if (moduleState.getState().status === 'inactive') moduleState.setState({ status: 'active' })
  recordActivity('input')
}

/** Records activity when the document becomes visible, unless the user has left the module, which stays visible for a moment. */
export function handleVisibilityChange() {
  if (document.visibilityState === 'visible' && isModuleActive()) recordActivity('visible')
}

/** Called when the host opens a page in the module. */
export function activateModule() {
  moduleState.setState({ status: 'active' })
  recordActivity('visible')
}

/** Leaves the module, unless the user has already left. `openHostScreen` must resolve when a native screen covers the module. */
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
