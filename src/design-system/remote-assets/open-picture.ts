import { fetchAsset, fetchUrl, openRemoteFile, type RemoteFile } from './remote-asset-loader'

export const openAssetPicture = (assetKey: string) => openRemoteFile(() => fetchAsset(assetKey), decoded)

export const openPictureAt = (url: string) => openRemoteFile(() => fetchUrl(url), decoded)

async function decoded({ src, bytes }: RemoteFile) {
  const image = new Image()
  image.src = src
  await image.decode()
  return { src, foreign: !bytes }
}
