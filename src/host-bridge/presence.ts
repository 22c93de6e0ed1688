import { createStore } from 'zustand/vanilla'
import { goToHost, noticeUser } from './absence'

/**
 * Whether somebody is before the module. From the moment it asks the host to take over, nobody is: what comes late then orders and
 * opens nothing. The host never says that it shows the module again, but it opens a page, or the user presses something.
 */
export const presence = createStore<{
  /** While `leaving`, the host takes a moment to cover the module; presses don't count. */
  readonly state: 'here' | 'leaving' | 'left'
  readonly departures: number
}>(() => ({ state: 'here', departures: 0 }))

export const isHere = () => presence.getState().state === 'here'

/** How often the host was asked to take over: what takes a while sees by it whether the user has left meanwhile. */
export const departuresSoFar = () => presence.getState().departures

/** The user presses something: the host hasn't taken over after all, or has come back. */
export function comeBack() {
  if (presence.getState().state === 'left') presence.setState({ state: 'here' })
  noticeUser('press')
}

/** The document is seen again. Who has left comes back by what the host opens, or by a press. */
export function beSeen() {
  if (document.visibilityState === 'visible' && isHere()) noticeUser('view')
}

/** The host shows the module, and opens a page in it. */
export function arrive() {
  presence.setState({ state: 'here' })
  noticeUser('view')
}

/** Asks the host to take over, and ends when it may have done so. Whoever has left already can't leave again. */
export function depart(askHost: () => Promise<unknown>): Promise<unknown> {
  if (!isHere()) return departure
  goToHost()
  const departures = departuresSoFar() + 1
  presence.setState({ state: 'leaving', departures })
  departure = askHost().then(() => {
    const now = presence.getState()
    if (now.state === 'leaving' && now.departures === departures) presence.setState({ state: 'left' })
  })
  return departure
}
let departure: Promise<unknown> = Promise.resolve()
