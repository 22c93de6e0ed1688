import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { ImageContent, ImageFrame, type ImageProps } from './async-image'

/** A picture that backend data names by its address. The browser shows it from there, and keeps it. */
export const CachedUrlImage = ({ url, ...look }: ImageProps & { url: string }) => (
  <AddressedImage key={url} url={url} {...look} />
)

function AddressedImage({ url, ...look }: ImageProps & { url: string }) {
  const [state, setState] = useState<'loading' | 'open' | 'failed'>(url ? 'loading' : 'failed')
  const [fades, setFades] = useState(false)
  const isAskedFor = useTurn(url)
  const isColored = Boolean(look.color ?? look.modulate)
  /** Its server has refused the bytes that colouring takes. */
  const [foreign, setForeign] = useState(false)
  const image = useRef<HTMLImageElement>(null)

  // What the browser has at hand is there with all that stands around it.
  useLayoutEffect(() => {
    if (image.current?.complete && image.current.naturalWidth > 0) setState('open')
  }, [])

  return (
    <ImageFrame state={state} fadesIn={fades} foreign={foreign} imageProps={look}>
      {state !== 'failed' && isAskedFor && (
        <ImageContent
          {...look}
          src={url}
          foreign={foreign}
          image={{
            ref: image,
            crossOrigin: isColored && !foreign ? 'anonymous' : undefined,
            loading: 'lazy',
            onLoad: () => {
              shown.add(url)
              setFades(state === 'loading')
              setState('open')
            },
            onError: () => (isColored && !foreign ? setForeign(true) : setState('failed')),
          }}
        />
      )}
    </ImageFrame>
  )
}

/** A new picture comes after the texts around it: decoding a dozen of them would keep a slow phone from painting those. */
function useTurn(url: string) {
  const [isOn, setOn] = useState(() => shown.has(url))
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined
    const frame = requestAnimationFrame(() => {
      timer = setTimeout(() => setOn(true))
    })
    return () => {
      cancelAnimationFrame(frame)
      clearTimeout(timer)
    }
  }, [])
  return isOn
}
const shown = new Set<string>()
