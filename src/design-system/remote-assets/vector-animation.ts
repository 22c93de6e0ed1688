import { strFromU8, unzipSync } from 'fflate'
import lottie from 'lottie-web/build/player/lottie_light'
import { type AnimationData, type AnimationFile, countElements, type Layer, sanitizeAnimation } from './animation-data'
import { fetchAsset, openRemoteFile, type RemoteFile } from './remote-asset-loader'

/** Plays in an element, while that is in view, until the returned function is called. */
export type PlayAnimation = (stage: Element) => () => void

/** An animation of the asset service, from its file. */
export const openAssetAnimation = (assetKey: string) => openRemoteFile(() => fetchAsset(assetKey), openAnimation)

/** Reads an animation document, or an archive that holds one and its pictures. */
export async function openAnimation({ bytes }: RemoteFile): Promise<PlayAnimation> {
  if (!bytes) throw new Error('An animation plays from its bytes')
  const file = new Uint8Array(await bytes.arrayBuffer())
  const drawing = withoutFaults(sanitizeAnimation(isArchive(file) ? unpacked(unzipSync(file)) : read(file)))
  return stage => play(stage, drawing)
}

/** A layer that the player can't read would take all others with it. */
function withoutFaults(drawing: AnimationData): AnimationData {
  if (isPlayable(drawing)) return drawing
  const assets = drawing.assets.map(asset => ({ ...asset, p: '', layers: asset.layers && [] }))
  // Alone, since what it hangs on may be at fault.
  const isSound = (layer: unknown) =>
    layer instanceof Object &&
    isPlayable({ ...drawing, assets, layers: [{ ...layer, parent: undefined, tt: undefined }] })
  const sound = <Part extends { layers?: readonly Layer[] }>(part: Part): Part =>
    part.layers ? { ...part, layers: part.layers.map(layer => (isSound(layer) ? layer : inPlaceOf(layer))) } : part

  const rest = { ...sound(drawing), assets: drawing.assets.map(sound) }
  if (!isPlayable(rest)) throw new Error('Not an animation')
  return rest
}

/** Draws nothing. Other layers may hang on it. */
const inPlaceOf = (layer: Layer | null): Layer => ({ ty: 4, ks: {}, shapes: [], ind: layer?.ind })

function isPlayable(drawing: AnimationData) {
  if (countElements(drawing) > 20_000) return false
  let isDrawn = true
  try {
    const player = load(document.createElement('div'), drawing)
    player.addEventListener('error', () => {
      isDrawn = false
    })
    for (const frame of [player.totalFrames / 2, 0]) player.goToAndStop(frame, true)
    player.destroy()
    return isDrawn && player.isLoaded
  } catch {
    return false
  }
}

function load(container: Element, drawing: AnimationData) {
  const player = lottie.loadAnimation({
    container,
    renderer: 'svg',
    autoplay: false,
    animationData: structuredClone(drawing), // the player writes into what it plays
  })
  // The player has measured fonts with them, and would leave them on the page.
  for (const sample of document.querySelectorAll('body > span[aria-hidden]')) sample.remove()
  return player
}

function play(stage: Element, drawing: AnimationData) {
  const player = load(stage, drawing)
  if (matchMedia('(prefers-reduced-motion: reduce)').matches) {
    player.goToAndStop(player.totalFrames / 2, true) // the first frame may be empty
    return () => player.destroy()
  }

  const view = new IntersectionObserver(([entry]) => (entry?.isIntersecting ? player.play() : player.pause()))
  view.observe(stage)
  return () => {
    view.disconnect()
    player.destroy()
  }
}

const read = (file: Uint8Array): AnimationFile => JSON.parse(strFromU8(file))

const isArchive = ([first, second]: Uint8Array) => first === 0x50 && second === 0x4b

function unpacked(archive: Readonly<Record<string, Uint8Array<ArrayBuffer>>>) {
  const files = Object.entries(archive)
  const document = files.find(([path]) => path.endsWith('.json') && !path.endsWith('manifest.json'))
  if (!document) throw new Error('An archive without an animation')

  const animation = read(document[1])
  for (const asset of animation.assets ?? []) {
    const picture = files.find(([path]) => asset.p && path.endsWith(`/${asset.p}`))
    if (picture) asset.p = URL.createObjectURL(new Blob([picture[1]]))
  }
  return animation
}
