/** A Lottie animation. */
export interface AnimationData {
  readonly layers: readonly Layer[]
  /** Images and groups of layers. `p` is the URL of an image. */
  readonly assets: readonly { readonly id: string; readonly p?: string; readonly layers?: readonly Layer[] }[]
}

export type Layer = Readonly<Record<string, unknown>>

export interface AnimationFile {
  readonly assets?: { p?: string }[]
  readonly [part: string]: unknown
}

/** Removes everything from an animation that isn't needed to draw it. A malicious file could otherwise load content from any URL. */
export function sanitizeAnimation({
  v,
  fr,
  ip,
  op,
  w,
  h,
  layers,
  assets = [],
  chars,
  fonts,
  slots,
}: AnimationFile): AnimationData {
  if (!Array.isArray(layers)) throw new Error('Not an animation')
  // Without its type `t`, the player treats every asset as an image, and downloads no data files.
  const images = assets.map(asset => ({ ...asset, t: undefined, p: embeddedImage.test(asset.p ?? '') ? asset.p : '' }))
  return JSON.parse(JSON.stringify({ v, fr, ip, op, w, h, layers, assets: images, chars, fonts, slots }, allowedValue))
}

const allowedValue = (key: string, value: unknown) =>
  typeof value !== 'string' || allowedStrings[key]?.test(value) ? value : undefined

const embeddedImage = /^(data|blob):|^$/
const any = /^/

/** Patterns for the strings that an animation may contain, by property name. */
const allowedStrings: Readonly<Record<string, RegExp>> = {
  ...{ v: any, id: any, refId: any, sid: any, ty: any, mode: any, n: any },
  ...{ t: any, f: any, ch: any, style: any, fName: any, fFamily: any, fStyle: any, fWeight: any },
  ...{ sc: /^#?\w+$/, p: embeddedImage },
}

/** Counts the SVG elements of an animation. Even a small file can have billions of them, because it can repeat shapes. */
export function countElements({ layers, assets }: AnimationData): number {
  const counts = new Map<unknown, number>()
  const countInAsset = (id: unknown): number => {
    if (!counts.has(id)) {
      counts.set(id, Number.POSITIVE_INFINITY) // if the asset contains itself
      counts.set(id, countInLayers(assets.find(asset => asset.id === id)?.layers))
    }
    return counts.get(id) ?? 0
  }
  const countInLayers = (layers: AnimationData['layers'] = []): number =>
    layers.reduce(
      (size, layer) => size + 1 + countShapes(layer?.shapes) + (layer?.refId ? countInAsset(layer.refId) : 0),
      0,
    )
  return countInLayers(layers)
}

function countShapes(shapes: unknown): number {
  if (!Array.isArray(shapes)) return 0
  return shapes.reduce((size: number, shape) => {
    const count = maxCount(shape?.[countKeys[shape?.ty] ?? ''])
    return shape?.ty === 'rp' ? (size + 1) * count : size + count + countShapes(shape?.it) // a repeater repeats all shapes before it
  }, 0)
}

/** The property that contains the number of copies of a repeater, points of a star, or ridges of a zigzag. */
const countKeys: Readonly<Record<string, string>> = { rp: 'c', sr: 'pt', zz: 'r' }

/** Returns the largest keyframe value of an animated property. */
const maxCount = (value: { readonly k?: unknown } | undefined): number =>
  Math.max(1, ...[value?.k].flat().map(key => Number(Object(key).s?.[0] ?? key) || 0))
