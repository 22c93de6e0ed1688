import { useEffect, useRef } from 'react'
import { lazyModule } from '../../code-loading/lazy-module'
import { delay } from '../../host-bridge/call-host'
import { ShareImageArgs, VoucherDownloadArgs } from '../../host-bridge/device-arguments'
import { hostCalls } from '../../host-bridge/host-calls'
import { logError } from '../../host-bridge/logger'
import { getExitCount } from '../../host-bridge/module-state'
import { callHostWithAlert, showGenericError } from '../share'

const screenshotLibrary = lazyModule(() => import('modern-screenshot'))

/** Returns a ref for the element to capture. Preloads the screenshot library, so that screenshots also work offline. */
export function useScreenshotRef<T extends HTMLElement>() {
  useEffect(() => {
    screenshotLibrary.load().catch(() => undefined) // `takeScreenshot` tries again
  }, [])
  return useRef<T>(null)
}

/** Takes a screenshot of the element, and opens the host's share sheet if the user is still on the page. */
export async function shareScreenshot(
  element: HTMLElement | null,
  title: string,
  { onCaptured, ...options }: CaptureOptions & { readonly onCaptured?: () => void } = {},
) {
  const exitCount = getExitCount()
  const image = element && (await takeScreenshot(element, options))
  if (!element?.checkVisibility() || exitCount !== getExitCount()) return
  if (!image) return showGenericError()
  onCaptured?.()
  await callHostWithAlert(hostCalls.shareImage, new ShareImageArgs({ image, title }))
}

/** Takes a screenshot of the element and saves it to the device's gallery. The host then shows `successMessage`. */
export async function saveScreenshot(element: HTMLElement | null, successMessage: string, onCaptured?: () => void) {
  const image = element && (await takeScreenshot(element))
  if (!image) return showGenericError()
  onCaptured?.()
  await callHostWithAlert(
    hostCalls.saveImageToGallery,
    new VoucherDownloadArgs({ image, alertInfoMessage: successMessage }),
  )
}

interface CaptureOptions {
  /** Milliseconds to wait before the screenshot, so that pending changes are rendered first. */
  readonly renderDelay?: number
  /** Image pixels per CSS pixel. Default: `devicePixelRatio`. */
  readonly scale?: number
}

/**
 * Returns an image of the element as a Base64 PNG, or undefined if an error occurs.
 *
 * - Images with `data-without-cors` are omitted, because their server doesn't allow scripts to read them.
 * - Visible elements with `data-missing` cause an error, because their content hasn't loaded yet.
 */
export async function takeScreenshot(
  element: HTMLElement,
  { renderDelay = 20, scale = window.devicePixelRatio }: CaptureOptions = {},
): Promise<string | undefined> {
  try {
    const { domToPng } = await screenshotLibrary.load()
    await delay(renderDelay)
    if (Array.from(element.querySelectorAll('[data-missing]')).some(missing => missing.checkVisibility()))
      throw new Error('Required content has not loaded')
    for (const animation of element.getAnimations({ subtree: true }))
      if (animation.effect?.getComputedTiming().endTime !== Number.POSITIVE_INFINITY) animation.finish()
    const url = await domToPng(element, {
      scale,
      backgroundColor: getComputedStyle(element).getPropertyValue('--surfacePrimary'),
      filter: node => !(node instanceof HTMLElement && node.dataset.withoutCors),
      timeout: 5000,
      fetch: {
        // Images from other servers bypass the cache, because a cached response may lack CORS headers and would taint the canvas.
        bypassingCache: new RegExp(`^(?!${location.origin}/)http`),
        // The module's own fonts come from the cache, so that a screenshot also works offline.
        requestInit: { cache: 'force-cache' },
      },
    })
    return url.slice(url.indexOf(',') + 1)
  } catch (error) {
    logError('Screenshot', error)
    return undefined
  }
}
