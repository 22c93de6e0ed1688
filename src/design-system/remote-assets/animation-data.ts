/** An animation as the player reads it, as far as we look into it. */
export interface AnimationData {
  readonly layers: readonly Layer[]
  /** What layers refer to: pictures, and further lists of layers. */
  readonly assets: readonly { readonly id: string; readonly p?: string; readonly layers?: readonly Layer[] }[]
}

export type Layer = Readonly<Record<string, unknown>>

export interface AnimationFile {
  readonly assets?: { p?: string }[]
  readonly [part: string]: unknown
}

/**
 * Takes what is drawn out of a file. For the rest, the player would load styles, fonts, pictures and data from wherever the file
 * says, and give its shapes the names and classes by which the page styles its own.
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
  // Without a kind, they are pictures, and not files of data.
  const parts = assets.map(asset => ({ ...asset, t: undefined, p: ownPicture.test(asset.p ?? '') ? asset.p : '' }))
  return JSON.parse(JSON.stringify({ v, fr, ip, op, w, h, layers, assets: parts, chars, fonts, slots }, drawnValue))
}

const drawnValue = (key: string, value: unknown) =>
  typeof value !== 'string' || drawnTexts[key]?.test(value) ? value : undefined

const ownPicture = /^(data|blob):|^$/
const any = /^/

/** A drawing is made of numbers. These are the texts that it takes besides, by their keys. */
const drawnTexts: Readonly<Record<string, RegExp>> = {
  ...{ v: any, id: any, refId: any, sid: any, ty: any, mode: any, n: any },
  ...{ t: any, f: any, ch: any, style: any, fName: any, fFamily: any, fStyle: any, fWeight: any },
  ...{ sc: /^#?\w+$/, p: ownPicture },
}

/**
 * How much there is to draw. Layers may stand in others many times over, or in themselves, and a shape says how often it is repeated: so
 * a small file could keep the page busy for ever.
 */
export function countElements({ layers, assets }: AnimationData): number {
  const sizes = new Map<unknown, number>()
  const sizeOfAsset = (id: unknown): number => {
    if (!sizes.has(id)) {
      sizes.set(id, Number.POSITIVE_INFINITY) // where it holds itself
      sizes.set(id, sizeOfLayers(assets.find(asset => asset.id === id)?.layers))
    }
    return sizes.get(id) ?? 0
  }
  const sizeOfLayers = (layers: AnimationData['layers'] = []): number =>
    layers.reduce(
      (size, layer) => size + 1 + countShapes(layer?.shapes) + (layer?.refId ? sizeOfAsset(layer.refId) : 0),
      0,
    )
  return sizeOfLayers(layers)
}

function countShapes(shapes: unknown): number {
  if (!Array.isArray(shapes)) return 0
  return shapes.reduce((size: number, shape) => {
    const count = maxCount(shape?.[countKeys[shape?.ty] ?? ''])
    return shape?.ty === 'rp' ? (size + 1) * count : size + count + countShapes(shape?.it) // all before a repeater is repeated
  }, 0)
}

/** Where the shapes that have many parts say how many. */
const countKeys: Readonly<Record<string, string>> = { rp: 'c', sr: 'pt', zz: 'r' }

/** A number, or one that changes. */
const maxCount = (value: { readonly k?: unknown } | undefined): number =>
  Math.max(1, ...[value?.k].flat().map(key => Number(Object(key).s?.[0] ?? key) || 0))
