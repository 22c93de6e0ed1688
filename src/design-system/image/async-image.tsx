import { type ComponentProps, type ReactNode, useState } from 'react'
import { DsIcon } from '../icons/ds-icon'
import type { IconName } from '../icons/icon-names'
import type { Picture } from '../remote-assets/load-picture'
import { useRemoteFile } from '../remote-assets/use-remote-file'
import { SkeletonBox } from '../skeleton/skeleton'
import styles from './async-image.module.css'

export interface ImageProps {
  /** Alternative text. Omit it for decorative images. */
  alt?: string
  /** Width in pixels. By default, the image fills the available width. */
  width?: number
  height?: number
  /** Width divided by height. */
  aspectRatio?: number
  fit?: 'contain' | 'cover' | 'fill' | 'none' | 'scale-down'
  /** Alignment of an image that is smaller than its frame, such as "top right". */
  position?: string
  radius?: number
  /** Shows only the shape of the image, filled with this color. */
  color?: string
  /** Tints the image: white areas get this color, black areas stay black. */
  multiplyColor?: string
  opacity?: number
  /** Shown if the image can't be loaded. With null, the space stays empty. */
  placeholderIcon?: IconName | null
  placeholderColor?: string
  /** Makes the image the background of its parent, which needs `position: relative` and `isolation: isolate`. */
  backdrop?: boolean
  /** Prevents screenshots of the page until this image has loaded. */
  requiredForScreenshots?: boolean
}

interface AsyncImageProps extends ImageProps {
  load: (name: string) => Promise<Picture>
  name: string
  /** Replaces an image that can't be loaded. */
  fallback?: ReactNode
}

/** Shows a skeleton while the image loads, and then fades it in. If loading fails, shows an icon. */
export function AsyncImage({ load, name, fallback, ...imageProps }: AsyncImageProps) {
  const image = useRemoteFile(load, name, hasCors)
  // Images from the cache appear without an animation.
  const [fadesIn] = useState(image.state === 'loading')
  const file = image.state === 'loaded' ? image.file : undefined
  if (image.state === 'failed' && fallback) return fallback

  return (
    <ImageFrame state={image.state} fadesIn={fadesIn} withoutCors={file?.withoutCors} imageProps={imageProps}>
      {file && <ImageContent {...file} {...imageProps} />}
    </ImageFrame>
  )
}

interface ImageFrameProps {
  readonly state: 'loading' | 'loaded' | 'failed'
  readonly fadesIn: boolean
  readonly withoutCors?: boolean
  readonly imageProps: ImageProps
  readonly children: ReactNode
}

/** Reserves the space of an image. Shows a skeleton until it has loaded, or an icon if loading has failed. */
export function ImageFrame({ state, fadesIn, withoutCors, imageProps, children }: ImageFrameProps) {
  const [hasFadedIn, setFadedIn] = useState(false) // prevents a second animation when a hidden page reappears
  const isFadingIn = fadesIn && !hasFadedIn
  const { width, height, aspectRatio, radius, backdrop, requiredForScreenshots } = imageProps

  return (
    <div
      className={backdrop ? styles.backdrop : styles.frame}
      data-missing={(requiredForScreenshots && state !== 'loaded') || undefined}
      style={{ inlineSize: width, blockSize: height, aspectRatio, borderRadius: radius }}
    >
      {(state === 'loading' || (state === 'loaded' && isFadingIn)) && !backdrop && (
        <SkeletonBox className={state === 'loading' ? '' : styles.fadingOut} height="100%" />
      )}
      {state === 'failed' && !backdrop && <Placeholder {...imageProps} />}
      {state !== 'failed' && (
        <div
          className={styles.picture}
          style={{ opacity: imageProps.opacity }}
          data-loading={state === 'loading' || undefined}
          data-fading-in={isFadingIn || undefined}
          data-without-cors={withoutCors || undefined}
          onAnimationEnd={() => setFadedIn(true)}
        >
          {children}
        </div>
      )}
    </div>
  )
}

/** Whether a cached image can be reused. Images without CORS are loaded again, because the server may allow CORS by then. */
const hasCors = ({ withoutCors }: Picture) => !withoutCors

interface ImageContentProps extends Picture, ImageProps {
  readonly image?: ComponentProps<'img'>
}

export function ImageContent({
  src,
  withoutCors,
  image,
  alt = '',
  fit = 'contain',
  position,
  color,
  multiplyColor,
}: ImageContentProps) {
  const tint = withoutCors ? undefined : (color ?? multiplyColor)

  return (
    <>
      <img
        {...image}
        src={src}
        alt={alt}
        style={{ objectFit: fit, objectPosition: position, opacity: tint && tint === color ? 0 : undefined }}
      />
      {tint && (
        <div
          className={styles.tint}
          data-fit={fit}
          data-multiply={tint === multiplyColor || undefined}
          style={{ backgroundColor: tint, '--picture': `url(${JSON.stringify(src)})` }}
        />
      )}
    </>
  )
}

function Placeholder({ alt, width, height, radius = 0, placeholderIcon = 'noimage', placeholderColor }: ImageProps) {
  if (!placeholderIcon) return null
  const maxSize = Math.min(width ?? Infinity, height ?? Infinity, 64)
  const size = radius * 2 < maxSize ? maxSize : maxSize * 0.6 // in a round frame, the corners of the icon would be cut off
  return (
    <div className={styles.placeholder}>
      <DsIcon name={placeholderIcon} size={`min(100cqi, ${size}px)`} color={placeholderColor} label={alt} />
    </div>
  )
}
