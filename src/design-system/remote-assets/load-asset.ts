import { type Picture, preloadImage } from './load-picture'
import { fetchAsset, loadRemoteFile, type RemoteFile } from './remote-asset-loader'

/** Loads an illustration from the asset service. */
export const loadAssetPicture = (assetKey: string): Promise<Picture> =>
  loadRemoteFile(() => fetchAsset(assetKey), loadImage)

async function loadImage({ src, bytes }: RemoteFile): Promise<Picture> {
  await preloadImage(src)
  return { src, withoutCors: !bytes }
}
