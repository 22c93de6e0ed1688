import { AsyncImage, type ImageProps } from './async-image'

/** Shows an illustration of the asset service by its key, such as "ZELPY-ERROR-IMAGE". */
export const RemoteAssetImage = ({ assetKey, ...imageProps }: ImageProps & { assetKey: string }) => (
  <AsyncImage key={assetKey} open={openAssetPicture} name={assetKey} {...imageProps} />
)

/** Imports the code on demand, because pages are shown before their illustrations have loaded. */
async function openAssetPicture(assetKey: string) {
  const asset = await import('../remote-assets/open-asset')
  return asset.openAssetPicture(assetKey)
}
