import { useEffect, useRef } from 'react'
import { lazyModule } from '../../code-loading/lazy-module'
import { delay } from '../../host-bridge/call-host'
import { ShareImageArgs, VoucherDownloadArgs } from '../../host-bridge/device-arguments'
import { hostCalls } from '../../host-bridge/host-calls'
import { logError } from '../../host-bridge/logger'
import { getExitCount } from '../../host-bridge/module-state'
import { callHostWithAlert, showGenericError } from '../share'

const screenshots = lazyModule(() => import('modern-screenshot'))

/** For a view that may be shared or saved. What takes its picture comes with the page: later, there may be no reception. */
export function useScreenshotRef<View extends HTMLElement>() {
  useEffect(() => {
    screenshots.load().catch(() => undefined) // asked for again with the picture
  }, [])
  return useRef<View>(null)
}

/** Gives what a view shows to the host's share sheet, unless it was left meanwhile. */
export async function shareScreenshot(
  view: HTMLElement | null,
  title: string,
  { onCaptured, ...options }: CaptureOptions & { readonly onCaptured?: () => void } = {},
) {
  const departures = getExitCount()
  const image = view && (await takeScreenshot(view, options))
  if (!view?.checkVisibility() || departures !== getExitCount()) return
  if (!image) return showGenericError()
  onCaptured?.()
  await callHostWithAlert(hostCalls.shareImage, new ShareImageArgs({ image, title }))
}

/** Puts a picture of what a view shows into the user's gallery. The host says `savedText` when it is there. */
export async function saveScreenshot(view: HTMLElement | null, savedText: string, onCaptured?: () => void) {
  const image = view && (await takeScreenshot(view))
  if (!image) return showGenericError()
  onCaptured?.()
  await callHostWithAlert(hostCalls.saveImageToGallery, new VoucherDownloadArgs({ image, alertInfoMessage: savedText }))
}

interface CaptureOptions {
  readonly settling?: number
  /** Pixels of the picture for one of the page; by default, as on this screen. */
  readonly scale?: number
}

/** A view as a PNG in Base64, without what other servers keep from web pages. There is none without what is vital in it. */
export async function takeScreenshot(
  view: HTMLElement,
  { settling = 20, scale = window.devicePixelRatio }: CaptureOptions = {},
): Promise<string | undefined> {
  try {
    const { domToPng } = await screenshots.load()
    // What the press has changed is drawn first.
    await delay(settling)
    if (Array.from(view.querySelectorAll('[data-missing]')).some(part => part.checkVisibility()))
      throw new Error('What the picture is for is missing')
    for (const animation of view.getAnimations({ subtree: true }))
      if (animation.effect?.getComputedTiming().endTime !== Number.POSITIVE_INFINITY) animation.finish()
    const url = await domToPng(view, {
      scale,
      backgroundColor: getComputedStyle(view).getPropertyValue('--surfacePrimary'),
      filter: node => !(node instanceof HTMLElement && node.dataset.foreign),
      timeout: 5000,
      fetch: {
        // What was only shown so far may have come without the leave to read it: it gets a new address.
        bypassingCache: new RegExp(`^(?!${location.origin}/)http`),
        // The module's own fonts are at hand, also without reception.
        requestInit: { cache: 'force-cache' },
      },
    })
    return url.slice(url.indexOf(',') + 1)
  } catch (error) {
    logError('Capture', error)
    return undefined
  }
}
