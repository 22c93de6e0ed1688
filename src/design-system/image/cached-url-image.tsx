import { useLayoutEffect, useRef, useState } from 'react'
import { openPictureToColor } from '../remote-assets/open-picture'
import { AsyncImage, ImageFrame, type ImageLook } from './async-image'

/** A picture that backend data names by its address. The browser shows it from there, and keeps it. */
export const CachedUrlImage = ({ url, ...look }: ImageLook & { url: string }) =>
  look.color || look.modulate ? (
    <AsyncImage key={url} open={openPictureToColor} name={url} {...look} />
  ) : (
    <AddressedImage key={url} url={url} {...look} />
  )

function AddressedImage({ url, ...look }: ImageLook & { url: string }) {
  const [state, setState] = useState<'loading' | 'open' | 'failed'>(url ? 'loading' : 'failed')
  const [fades, setFades] = useState(false)
  const image = useRef<HTMLImageElement>(null)

  // What the browser has at hand is there with all that stands around it.
  useLayoutEffect(() => {
    if (image.current?.complete && image.current.naturalWidth > 0) setState('open')
  }, [])

  return (
    <ImageFrame state={state} fades={fades} look={look}>
      {state !== 'failed' && (
        <img
          ref={image}
          src={url}
          alt={look.alt ?? ''}
          style={{ objectFit: look.fit ?? 'contain', objectPosition: look.position }}
          onLoad={() => {
            setFades(state === 'loading')
            setState('open')
          }}
          onError={() => setState('failed')}
        />
      )}
    </ImageFrame>
  )
}
