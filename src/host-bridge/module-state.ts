import { createStore } from 'zustand/vanilla'
import { expectUserReturn, recordActivity } from './user-returned'

/**
 * Whether the user is in the module, or has left it for a screen of the host. After the user has left, late responses must neither submit
 * anything nor open a page. The host doesn't report when it shows the module again. The module therefore becomes active when the host
 * opens a page in it, or when the user presses something.
 */
export const moduleState = createStore<{
  /** `leaving`: the module has asked the host to show another screen, and is still visible until the host does. It ignores user input. */
  readonly status: 'active' | 'leaving' | 'inactive'
  /** How often the user has left the module since the page load. */
  readonly exitCount: number
}>(() => ({ status: 'active', exitCount: 0 }))

export const isModuleActive = () => moduleState.getState().status === 'active'

/** Compare the count before and after an async task to find out whether the user has left the module meanwhile. */
export const getExitCount = () => moduleState.getState().exitCount

export function handleUserInput() {
  if (moduleState.getState().status === 'inactive') moduleState.setState({ status: 'active' })
  recordActivity('press')
}

/** Being visible doesn't activate the module, because it also stays visible for a moment while the user leaves. */
export function handleVisibilityChange() {
  if (document.visibilityState === 'visible' && isModuleActive()) recordActivity('view')
}

/** Called when the host opens a page in the module. */
export function activateModule() {
  moduleState.setState({ status: 'active' })
  recordActivity('view')
}

/** Leaves the module. `askHost` requests another screen, and resolves when the host has had time to show it. Repeated calls are ignored. */
export function exitToHost(askHost: () => Promise<unknown>): Promise<unknown> {
  if (!isModuleActive()) return latestExit
  expectUserReturn()
  const exitCount = getExitCount() + 1
  moduleState.setState({ status: 'leaving', exitCount })
  latestExit = askHost().then(() => {
    const now = moduleState.getState()
    if (now.status === 'leaving' && now.exitCount === exitCount) moduleState.setState({ status: 'inactive' })
  })
  return latestExit
}
let latestExit: Promise<unknown> = Promise.resolve()
