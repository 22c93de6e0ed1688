import { strFromU8, unzipSync } from 'fflate'
import lottie from 'lottie-web/build/player/lottie_light'
import type { RemoteFile } from './remote-asset-loader'

/** Plays in an element, while that is in view, until the returned function is called. */
export type PlayAnimation = (stage: Element) => () => void

/** Reads an animation document, or an archive that holds one and its pictures. */
export async function openAnimation({ bytes }: RemoteFile): Promise<PlayAnimation> {
  if (!bytes) throw new Error('An animation plays from its bytes')
  const file = new Uint8Array(await bytes.arrayBuffer())
  const animation = isArchive(file) ? unpacked(unzipSync(file)) : read(file)
  if (!Array.isArray(animation.layers)) throw new Error('Not an animation')
  return stage => play(stage, animation)
}

function play(stage: Element, animation: AnimationDocument) {
  const player = lottie.loadAnimation({
    container: stage,
    renderer: 'svg',
    autoplay: false,
    animationData: structuredClone(animation), // the player writes into what it plays
  })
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

interface AnimationDocument {
  layers?: unknown
  /** Pictures: the folder, the file's name, and whether that name is an address by itself. */
  assets?: { u?: string; p?: string; e?: number }[]
}

const read = (file: Uint8Array): AnimationDocument => JSON.parse(strFromU8(file))

const isArchive = ([first, second]: Uint8Array) => first === 0x50 && second === 0x4b

function unpacked(archive: Readonly<Record<string, Uint8Array<ArrayBuffer>>>) {
  const files = Object.entries(archive)
  const document = files.find(([path]) => path.endsWith('.json') && !path.endsWith('manifest.json'))
  if (!document) throw new Error('An archive without an animation')

  const animation = read(document[1])
  for (const asset of animation.assets ?? []) {
    const picture = files.find(([path]) => asset.p && path.endsWith(`/${asset.p}`))
    if (picture) Object.assign(asset, { u: '', p: URL.createObjectURL(new Blob([picture[1]])), e: 1 })
  }
  return animation
}
