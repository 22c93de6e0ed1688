import { AsyncImage, type ImageProps } from './async-image'

/** An illustration of the asset service, "ZELPY-ERROR-IMAGE". */
export const RemoteAssetImage = ({ assetKey, ...look }: ImageProps & { assetKey: string }) => (
  <AsyncImage key={assetKey} open={openAssetPicture} name={assetKey} {...look} />
)

/** Nobody waits for an illustration, so what fetches it comes with the first. */
async function openAssetPicture(assetKey: string) {
  const asset = await import('../remote-assets/open-asset')
  return asset.openAssetPicture(assetKey)
}
