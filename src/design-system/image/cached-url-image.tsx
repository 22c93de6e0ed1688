import { openPictureAt } from '../remote-assets/open-picture'
import { AsyncImage, type ImageLook } from './async-image'

/** A picture that backend data names by its address. */
export const CachedUrlImage = ({ url, ...look }: ImageLook & { url: string }) => (
  <AsyncImage key={url} open={openPictureAt} name={url} {...look} />
)
