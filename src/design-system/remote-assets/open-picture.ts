import type { RemoteFile } from './remote-asset-loader'

const loader = () => import('./remote-asset-loader')

export async function openAssetPicture(assetKey: string) {
  const { fetchAsset, openRemoteFile } = await loader()
  return openRemoteFile(() => fetchAsset(assetKey), decoded)
}

export async function openPictureAt(url: string) {
  const { fetchUrl, openRemoteFile } = await loader()
  return openRemoteFile(() => fetchUrl(url), decoded)
}

async function decoded({ src, bytes }: RemoteFile) {
  const image = new Image()
  image.src = src
  await image.decode()
  return { src, foreign: !bytes }
}
