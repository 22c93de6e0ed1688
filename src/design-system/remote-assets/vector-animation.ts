import { strFromU8, unzipSync } from 'fflate'
import lottie from 'lottie-web/build/player/lottie_light'
import { type AnimationData, type AnimationFile, countElements, type Layer, sanitizeAnimation } from './animation-data'
import { fetchAsset, loadRemoteFile, type RemoteFile } from './remote-asset-loader'

/** Plays an animation in the container, and returns a cleanup function. */
export type AnimationPlayer = (container: Element) => () => void

export const loadAssetAnimation = (assetKey: string) => loadRemoteFile(() => fetchAsset(assetKey), readAnimation)

/** Reads an animation from a JSON file, or from a ZIP file with its images. */
export async function readAnimation({ bytes }: RemoteFile): Promise<AnimationPlayer> {
  if (!bytes) throw new Error('The server of the animation does not allow CORS requests')
  const file = new Uint8Array(await bytes.arrayBuffer())
  const animation = replaceInvalidLayers(
    sanitizeAnimation(isArchive(file) ? readArchive(unzipSync(file)) : parseFile(file)),
  )
  return container => play(container, animation)
}

/** Replaces invalid layers by empty ones, because a single invalid layer would stop the animation. */
function replaceInvalidLayers(animation: AnimationData): AnimationData {
  if (isPlayable(animation)) return animation
  const assets = animation.assets.map(asset => ({ ...asset, p: '', layers: asset.layers && [] }))
  // Test each layer without its parent and its mask, because these may be invalid, too.
  const isValidLayer = (layer: unknown) =>
    layer instanceof Object &&
    isPlayable({ ...animation, assets, layers: [{ ...layer, parent: undefined, tt: undefined }] })
  const withValidLayers = <Part extends { layers?: readonly Layer[] }>(part: Part): Part =>
    part.layers
      ? { ...part, layers: part.layers.map(layer => (isValidLayer(layer) ? layer : emptyLayer(layer))) }
      : part

  const repaired = { ...withValidLayers(animation), assets: animation.assets.map(withValidLayers) }
  if (!isPlayable(repaired)) throw new Error('Not an animation')
  return repaired
}

/** An empty layer with the same index, because other layers may refer to it. */
const emptyLayer = (layer: Layer | null): Layer => ({ ty: 4, ks: {}, shapes: [], ind: layer?.ind })

function isPlayable(animation: AnimationData) {
  if (countElements(animation) > 20_000) return false
  let isValid = true
  try {
    const player = load(document.createElement('div'), animation)
    player.addEventListener('error', () => {
      isValid = false
    })
    for (const frame of [player.totalFrames / 2, 0]) player.goToAndStop(frame, true)
    player.destroy()
    return isValid && player.isLoaded
  } catch {
    return false
  }
}

function load(container: Element, animation: AnimationData) {
  const player = lottie.loadAnimation({
    container,
    renderer: 'svg',
    autoplay: false,
    animationData: structuredClone(animation), // the player modifies this object
  })
  // Remove the hidden texts with which the player measures fonts.
  for (const sample of document.querySelectorAll('body > span[aria-hidden]')) sample.remove()
  return player
}

function play(container: Element, animation: AnimationData) {
  const player = load(container, animation)
  if (matchMedia('(prefers-reduced-motion: reduce)').matches) {
    player.goToAndStop(player.totalFrames / 2, true) // the first frame may be empty
    return () => player.destroy()
  }

  const observer = new IntersectionObserver(([entry]) => (entry?.isIntersecting ? player.play() : player.pause()))
  observer.observe(container)
  return () => {
    observer.disconnect()
    player.destroy()
  }
}

const parseFile = (file: Uint8Array): AnimationFile => JSON.parse(strFromU8(file))

const isArchive = ([first, second]: Uint8Array) => first === 0x50 && second === 0x4b

function readArchive(archive: Readonly<Record<string, Uint8Array<ArrayBuffer>>>) {
  const files = Object.entries(archive)
  const document = files.find(([path]) => path.endsWith('.json') && !path.endsWith('manifest.json'))
  if (!document) throw new Error('Received an archive without an animation')

  const animation = parseFile(document[1])
  for (const asset of animation.assets ?? []) {
    const imageFile = files.find(([path]) => asset.p && path.endsWith(`/${asset.p}`))
    if (imageFile) asset.p = URL.createObjectURL(new Blob([imageFile[1]]))
  }
  return animation
}
