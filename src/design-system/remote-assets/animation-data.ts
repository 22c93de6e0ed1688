/** A Lottie animation, with the properties that this module reads. */
export interface AnimationData {
  readonly layers: readonly Layer[]
  /** Images, with their URL in `p`, and lists of layers. Layers refer to them by id. */
  readonly assets: readonly { readonly id: string; readonly p?: string; readonly layers?: readonly Layer[] }[]
}

export type Layer = Readonly<Record<string, unknown>>

export interface AnimationFile {
  readonly assets?: { p?: string }[]
  readonly [part: string]: unknown
}

/**
 * Keeps only the data of an animation that is needed for drawing. A manipulated file could otherwise load content from any URL, or clash
 * with ids and class names of the page.
 */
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
  // `t` is the type of an asset. Without it, the player treats the asset as an image and doesn't download data files.
  const images = assets.map(asset => ({ ...asset, t: undefined, p: embeddedImage.test(asset.p ?? '') ? asset.p : '' }))
  return JSON.parse(JSON.stringify({ v, fr, ip, op, w, h, layers, assets: images, chars, fonts, slots }, allowedValue))
}

const allowedValue = (key: string, value: unknown) =>
  typeof value !== 'string' || allowedStrings[key]?.test(value) ? value : undefined

const embeddedImage = /^(data|blob):|^$/
const any = /^/

/** The strings that an animation may contain, as patterns by property name. `sanitizeAnimation` removes all others. */
const allowedStrings: Readonly<Record<string, RegExp>> = {
  ...{ v: any, id: any, refId: any, sid: any, ty: any, mode: any, n: any },
  ...{ t: any, f: any, ch: any, style: any, fName: any, fFamily: any, fStyle: any, fWeight: any },
  ...{ sc: /^#?\w+$/, p: embeddedImage },
}

/**
 * Counts the SVG elements that an animation renders. A small file can contain billions, because layers can contain each other and shapes
 * can be repeated.
 */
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

/** By shape type, the property with the number of copies (repeater), points (star) or ridges (zigzag). */
const countKeys: Readonly<Record<string, string>> = { rp: 'c', sr: 'pt', zz: 'r' }

/** Returns the largest value of a property, which can be a number or a list of keyframes. */
const maxCount = (value: { readonly k?: unknown } | undefined): number =>
  Math.max(1, ...[value?.k].flat().map(key => Number(Object(key).s?.[0] ?? key) || 0))
