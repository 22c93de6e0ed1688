import { callHost } from './call-host'
import { type Country, defaultCountry } from './country'
import { hostCalls } from './host-calls'
import type { HostUser } from './host-user'

/** The user and the country, which the host returns before the first page opens. */
export const appSession: { country: Country; user?: HostUser } = { country: defaultCountry }

/** Rejects if no user is signed in. After the sign-in, the host reloads the page. */
export async function startSession() {
  const [user, country] = await Promise.all([currentUser(), currentCountry()]) // concurrent calls, sent in this order
  Object.assign(appSession, { user, country })
}

export const currentUser = () => callHost(hostCalls.user, undefined)
/** Asks the host for the country. If this fails, returns the country from startup. */
export const currentCountry = () => callHost(hostCalls.currentCountry, undefined).catch(() => appSession.country)
