import { callHost, delay } from './call-host'
import { DeeplinkRequest, ExternalUrl, InternalUrl, type LocationResult, LocationSuccess } from './device-arguments'
import { hostCalls } from './host-calls'
import { stopwatch } from './stopwatch'
import { expectUserReturn } from './user-returned'

export function cacheDirectory(): Promise<string> {
  directory ??= callHost(hostCalls.cacheDirectory, undefined).catch(error => {
    directory = undefined
    throw error
  })
  return directory
}
let directory: Promise<string> | undefined

/** Returns the location of the device, cached for one minute. */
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

/** Return this promise from a press handler, so that a double tap doesn't open a native screen twice. */
export const blockWhileOpening = (opening: Promise<unknown>) =>
  Promise.all([Promise.race([opening, delay(3000)]), delay(500)])

/** Like `blockWhileOpening`, but pages refetch their data when the user returns. */
export function refetchOnReturn(opening: Promise<unknown>) {
  expectUserReturn()
  return blockWhileOpening(opening)
}

export const openSupport = () =>
  refetchOnReturn(
    launchDeeplink('bvzelto://com.zelto.payapp?goto=zelto_pay&section=support&support_code=PERSONAL_BANKER'),
  )

/** Opens an in-app browser. When the user reaches `shouldCloseToUrl`, the browser closes, and the promise resolves to true. */
export const openInternalUrl = (url: string, options: { isPdf?: boolean; shouldCloseToUrl?: string } = {}) =>
  callHost(hostCalls.openUrl, new InternalUrl({ url, ...options }))
export const openExternalUrl = async (url: string) => {
  await callHost(hostCalls.openUrl, new ExternalUrl({ url }))
}
