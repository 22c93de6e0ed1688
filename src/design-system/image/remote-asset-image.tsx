import { openAssetPicture } from '../remote-assets/open-picture'
import { AsyncImage, type ImageLook } from './async-image'

/** An illustration of the asset service, "ZELPY-ERROR-IMAGE". */
export const RemoteAssetImage = ({ assetKey, ...look }: ImageLook & { assetKey: string }) => (
  <AsyncImage key={assetKey} open={openAssetPicture} name={assetKey} {...look} />
)
