import { goToHost } from './absence'
import { after, callHost } from './call-host'
import { DeeplinkRequest, ExternalUrl, InternalUrl, type LocationResult, LocationSuccess } from './device-arguments'
import { hostCalls } from './host-calls'
import { stopwatch } from './stopwatch'

/** Where the host keeps the module's files. All who ask share one call; a failure is asked again. */
export function cacheDirectory(): Promise<string> {
  directory ??= callHost(hostCalls.cacheDirectory, undefined).catch(error => {
    directory = undefined
    throw error
  })
  return directory
}
let directory: Promise<string> | undefined

/** Where the user is, or was within the last minute. */
export async function location(): Promise<LocationResult> {
  if (lastLocation && lastLocation.age() < 60_000) return lastLocation.result
  lastLocation = undefined
  const result = await callHost(hostCalls.location, undefined)
  if (result instanceof LocationSuccess) lastLocation = { result, age: stopwatch() }
  return result
}
let lastLocation: { readonly result: LocationResult; readonly age: () => number } | undefined

export const locationStatus = () => callHost(hostCalls.locationStatus, undefined)
export const openSettings = () => callHost(hostCalls.openSettings, undefined)

export const launchDeeplink = (deeplink: string, validatePassword = false) =>
  callHost(hostCalls.launchDeeplink, new DeeplinkRequest({ deeplink, validatePassword }))

/**
 * What the host shows or says takes a moment to be seen. While a press waits for this, a second tap is no second wish. A host
 * that stays silent holds nobody up for long.
 */
export const untilSeen = (showing: Promise<unknown>) => Promise.all([Promise.race([showing, after(3000)]), after(500)])

/** The same where the user does something there that may change what the module shows: see `userIsBack`. */
export function untilCovered(opening: Promise<unknown>) {
  goToHost()
  return untilSeen(opening)
}

/** Where the super-app helps its users. */
export const openSupport = () =>
  untilCovered(launchDeeplink('bvzelto://com.zelto.payapp?goto=zelto_pay&section=support&support_code=PERSONAL_BANKER'))

/** True when the opened page was left at `shouldCloseToUrl`. */
export const openInternalUrl = (url: string, options: { isPdf?: boolean; shouldCloseToUrl?: string } = {}) =>
  callHost(hostCalls.openUrl, new InternalUrl({ url, ...options }))
export const openExternalUrl = async (url: string) => {
  await callHost(hostCalls.openUrl, new ExternalUrl({ url }))
}
