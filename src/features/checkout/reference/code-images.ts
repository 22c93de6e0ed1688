import writeBarcode from 'jsbarcode'
import { encode } from 'uqr'
import type { Picture } from '../../../design-system/remote-assets/open-picture'

// The pictures that a till scans. What draws them comes with the page: at the till, there may be no reception.

export async function createQrCode(content: string): Promise<Picture> {
  return toSvgImage(encode(content, { ecc: 'L' }).data)
}

/** Code 128, which changes between its three sets of characters by itself to stay short. */
export async function createBarcode(content: string): Promise<Picture> {
  const barcode: { encodings?: readonly { readonly data: string }[] } = {}
  writeBarcode(barcode, content, { format: 'CODE128' })
  const bars = barcode.encodings?.map(({ data }) => data).join('') ?? ''
  return toSvgImage([Array.from(`${margin}${bars}${margin}`, bar => bar === '1')])
}

/** Scanners need as much white on each side. */
const margin = '0'.repeat(10)

/**
 * Rows of black and white modules as a picture that is sharp at every size, and may take the shape of its frame. Without a size of
 * its own, older browsers would take it for one of 300 by 150.
 */
function toSvgImage(rows: readonly (readonly boolean[])[]): Picture {
  const black = rows.flatMap((row, y) => row.map((isBlack, x) => (isBlack ? `M${x} ${y}h1v1h-1z` : ''))).join('')
  const [width, height] = [rows[0]?.length, rows.length]
  const size = `width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"`
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" ${size} preserveAspectRatio="none"><rect width="100%" height="100%" fill="white"/><path d="${black}"/></svg>`
  return { src: `data:image/svg+xml,${encodeURIComponent(picture)}`, foreign: false }
}

/** A picture of the server, which comes as Base64 alone: its type shows in how it begins. */
export async function loadBase64Image(base64: string): Promise<Picture> {
  const [, type = 'png'] = base64Prefixes.find(([beginning]) => base64.startsWith(beginning)) ?? []
  const image = new Image()
  image.src = `data:image/${type};base64,${base64}`
  await image.decode()
  return { src: image.src, foreign: false }
}

const base64Prefixes = [
  ['iVBOR', 'png'],
  ['/9j/', 'jpeg'],
  ['R0lG', 'gif'],
  ['UklG', 'webp'],
  ['PHN2', 'svg+xml'],
  ['PD94', 'svg+xml'],
] as const
