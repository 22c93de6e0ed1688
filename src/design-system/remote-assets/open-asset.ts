import { decodeImage, type Picture } from './open-picture'
import { fetchAsset, openRemoteFile, type RemoteFile } from './remote-asset-loader'

/** An illustration of the asset service, from its file. */
export const openAssetPicture = (assetKey: string): Promise<Picture> =>
  openRemoteFile(() => fetchAsset(assetKey), openFile)

async function openFile({ src, bytes }: RemoteFile) {
  await decodeImage(src)
  return { src, foreign: !bytes }
}
