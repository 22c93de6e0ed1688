import { callHost } from './call-host'
import { type Country, defaultCountry } from './country'
import { hostCalls } from './host-calls'
import type { HostUser } from './host-user'

/** What start-up learns from the host, before anything is shown. */
export const appSession: { country: Country; user?: HostUser } = { country: defaultCountry }

/** Without a user there is no module. A sign-in loads it anew. */
export async function startSession() {
  const [user, country] = await Promise.all([currentUser(), currentCountry()]) // in this order, but none waits for another
  Object.assign(appSession, { user, country })
}

export const currentUser = () => callHost(hostCalls.user, undefined)
/** Asked anew each time. A host that doesn't say leaves the country as it was at the start. */
export const currentCountry = () => callHost(hostCalls.currentCountry, undefined).catch(() => appSession.country)
