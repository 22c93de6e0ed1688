import { callHost } from './call-host'
import { type Country, defaultCountry } from './country'
import { hostCalls } from './host-calls'

/** What start-up learns from the host, before anything is shown. */
export const appSession: { country: Country } = { country: defaultCountry }

/** The user call only shows that somebody is signed in: without a user there is no module. */
export async function startSession() {
  const [, country] = await Promise.all([currentUser(), currentCountry()]) // in this order, but none waits for another
  appSession.country = country
}

export const currentUser = () => callHost(hostCalls.user, undefined)
/** Asked anew each time. A host that doesn't say leaves the country as it was at the start. */
export const currentCountry = () => callHost(hostCalls.currentCountry, undefined).catch(() => appSession.country)
