import writeBarcode from 'jsbarcode'
import { encode } from 'uqr'
import type { Picture } from '../../../design-system/remote-assets/load-picture'

// The libraries for QR codes and barcodes load together with the page, because the user may be offline in the shop.

export async function createQrCode(content: string): Promise<Picture> {
  return toSvgImage(encode(content, { ecc: 'L' }).data)
}

export async function createBarcode(content: string): Promise<Picture> {
  const barcode: { encodings?: readonly { readonly data: string }[] } = {}
  writeBarcode(barcode, content, { format: 'CODE128' })
  const bars = barcode.encodings?.map(({ data }) => data).join('') ?? ''
  return toSvgImage([Array.from(`${quietZone}${bars}${quietZone}`, bar => bar === '1')])
}

/** The white margin that scanners need on both sides of a barcode. */
const quietZone = '0'.repeat(10)

/** Converts a QR code or barcode to an SVG image. In `rows`, `true` stands for a black pixel. */
function toSvgImage(rows: readonly (readonly boolean[])[]): Picture {
  const blackPixels = rows.flatMap((row, y) => row.map((isBlack, x) => (isBlack ? `M${x} ${y}h1v1h-1z` : ''))).join('')
  const [width, height] = [rows[0]?.length, rows.length]
  // Without an explicit size, older browsers assume 300 by 150 pixels.
  const size = `width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"`
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" ${size} preserveAspectRatio="none"><rect width="100%" height="100%" fill="white"/><path d="${blackPixels}"/></svg>`
  return { src: `data:image/svg+xml,${encodeURIComponent(svg)}`, withoutCors: false }
}

/** Loads a Base64 image. Its first characters reveal the image type. */
export async function loadBase64Image(base64: string): Promise<Picture> {
  const [, type = 'png'] = base64Prefixes.find(([prefix]) => base64.startsWith(prefix)) ?? []
  const image = new Image()
  image.src = `data:image/${type};base64,${base64}`
  await image.decode()
  return { src: image.src, withoutCors: false }
}

const base64Prefixes = [
  ['iVBOR', 'png'],
  ['/9j/', 'jpeg'],
  ['R0lG', 'gif'],
  ['UklG', 'webp'],
  ['PHN2', 'svg+xml'],
  ['PD94', 'svg+xml'],
] as const
