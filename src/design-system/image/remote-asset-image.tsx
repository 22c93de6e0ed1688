import { AsyncImage, type ImageProps } from './async-image'

/** Shows an illustration from the asset service, for example "ZELPY-ERROR-IMAGE". */
export const RemoteAssetImage = ({ assetKey, ...imageProps }: ImageProps & { assetKey: string }) => (
  <AsyncImage key={assetKey} load={loadAssetPicture} name={assetKey} {...imageProps} />
)

/** Imports the loader on demand, to keep the initial bundle small. */
async function loadAssetPicture(assetKey: string) {
  if (!assetKey) throw new Error('Missing asset key')
  const asset = await import('../remote-assets/load-asset')
  return asset.loadAssetPicture(assetKey)
}
