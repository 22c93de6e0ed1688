import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { ImageContent, ImageFrame, type ImageProps } from './async-image'

/** Shows the image at a URL. The browser caches the image. */
export const CachedUrlImage = ({ url, ...imageProps }: ImageProps & { url: string }) => (
  <UrlImage key={url} url={url} {...imageProps} />
)

function UrlImage({ url, ...imageProps }: ImageProps & { url: string }) {
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>(url ? 'loading' : 'failed')
  const [fadesIn, setFadesIn] = useState(false)
  const canLoad = useDelayedLoad(url)
  const isColored = Boolean(imageProps.color ?? imageProps.multiplyColor)
  /** True if the image's server doesn't allow CORS requests. The image then can't be recolored. */
  const [withoutCors, setWithoutCors] = useState(false)
  const image = useRef<HTMLImageElement>(null)

  // Show images from the browser cache at once, without a skeleton.
  useLayoutEffect(() => {
    if (image.current?.complete && image.current.naturalWidth > 0) setState('loaded')
  }, [])

  return (
    <ImageFrame state={state} fadesIn={fadesIn} withoutCors={withoutCors} imageProps={imageProps}>
      {state !== 'failed' && canLoad && (
        <ImageContent
          {...imageProps}
          src={url}
          withoutCors={withoutCors}
          image={{
            ref: image,
            crossOrigin: isColored && !withoutCors ? 'anonymous' : undefined,
            loading: 'lazy',
            onLoad: () => {
              loadedUrls.add(url)
              setFadesIn(state === 'loading')
              setState('loaded')
            },
            onError: () => (isColored && !withoutCors ? setWithoutCors(true) : setState('failed')),
          }}
        />
      )}
    </ImageFrame>
  )
}

/** Delays new images until the page has been painted, because decoding them would block the first paint on slow phones. */
function useDelayedLoad(url: string) {
  const [canLoad, setCanLoad] = useState(() => loadedUrls.has(url))
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined
    const frame = requestAnimationFrame(() => {
      timer = setTimeout(() => setCanLoad(true))
    })
    return () => {
      cancelAnimationFrame(frame)
      clearTimeout(timer)
    }
  }, [])
  return canLoad
}
const loadedUrls = new Set<string>()
