import { after } from '../../host-bridge/call-host'
import { ShareImageArgs, VoucherDownloadArgs } from '../../host-bridge/device-arguments'
import { hostCalls } from '../../host-bridge/host-calls'
import { logError } from '../../host-bridge/logger'
import { departuresSoFar } from '../../host-bridge/presence'
import { handOver, tellFailure } from '../hand-over'

/** Gives what a view shows to the host's share sheet, unless it was left meanwhile. */
export async function shareView(
  view: HTMLElement | null,
  title: string,
  { onCaptured, ...options }: CaptureOptions & { readonly onCaptured?: () => void } = {},
) {
  const departures = departuresSoFar()
  const image = view && (await captureView(view, options))
  if (!view?.checkVisibility() || departures !== departuresSoFar()) return
  if (!image) return tellFailure()
  onCaptured?.()
  await handOver(hostCalls.shareImage, new ShareImageArgs({ image, title }))
}

/** Puts a picture of what a view shows into the user's gallery. The host says `savedText` when it is there. */
export async function saveView(view: HTMLElement | null, savedText: string, onCaptured?: () => void) {
  const image = view && (await captureView(view))
  if (!image) return tellFailure()
  onCaptured?.()
  await handOver(hostCalls.saveImageToGallery, new VoucherDownloadArgs({ image, alertInfoMessage: savedText }))
}

interface CaptureOptions {
  readonly settling?: number
  /** Pixels of the picture for one of the page; by default, as on this screen. */
  readonly scale?: number
}

/** A view as a PNG in Base64, without what other servers keep from web pages. */
export async function captureView(
  view: HTMLElement,
  { settling = 20, scale = window.devicePixelRatio }: CaptureOptions = {},
): Promise<string | undefined> {
  try {
    const { domToPng } = await import('modern-screenshot')
    // What the press has changed is drawn first.
    await after(settling)
    const url = await domToPng(view, {
      scale,
      backgroundColor: getComputedStyle(view).getPropertyValue('--surfacePrimary'),
      filter: node => !(node instanceof HTMLElement && node.dataset.foreign),
      timeout: 5000,
      // What was only shown so far may have come without the leave to read it.
      fetch: { bypassingCache: true },
    })
    return url.slice(url.indexOf(',') + 1)
  } catch (error) {
    logError('Capture', error)
    return undefined
  }
}
