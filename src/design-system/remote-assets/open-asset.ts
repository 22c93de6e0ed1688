import { decodeImage, type Picture } from './open-picture'
import { fetchAsset, openRemoteFile, type RemoteFile } from './remote-asset-loader'

/** Loads an illustration of the asset service. */
export const openAssetPicture = (assetKey: string): Promise<Picture> =>
  openRemoteFile(() => fetchAsset(assetKey), openImage)

async function openImage({ src, bytes }: RemoteFile): Promise<Picture> {
  await decodeImage(src)
  return { src, withoutCors: !bytes }
}
