import { type ComponentProps, type ReactNode, useState } from 'react'
import { DsIcon } from '../icons/ds-icon'
import type { IconName } from '../icons/icon-names'
import type { Picture } from '../remote-assets/open-picture'
import { useRemoteFile } from '../remote-assets/use-remote-file'
import { SkeletonBox } from '../skeleton/skeleton'
import styles from './async-image.module.css'

export interface ImageProps {
  /** What the picture shows, when no text beside it says so. */
  alt?: string
  /** Without it, as wide as there is room. */
  width?: number
  height?: number
  /** Width by height. */
  aspectRatio?: number
  fit?: 'contain' | 'cover' | 'fill' | 'none' | 'scale-down'
  /** Where it stands in a frame that it doesn't fill: "top right". */
  position?: string
  radius?: number
  /** Draws the picture's shape in this colour alone. */
  color?: string
  /** Multiplies the picture's colours with this one. */
  modulate?: string
  opacity?: number
  /** Stands for a picture that can't be loaded, small; with null its place stays empty. */
  placeholderIcon?: IconName | null
  placeholderColor?: string
  /** Lies behind all that its positioned, isolated parent holds. Until it is there, and without it, there is nothing. */
  backdrop?: boolean
  /** What the user came for: until it is there, no picture is taken of the view that holds it. */
  vital?: boolean
}

interface AsyncImageProps extends ImageProps {
  open: (name: string) => Promise<Picture>
  name: string
  /** In place of one that can't be opened. */
  otherwise?: ReactNode
}

/** A picture that is on its way: a skeleton, and then the picture fades in, or an icon when there is none. */
export function AsyncImage({ open, name, otherwise, ...look }: AsyncImageProps) {
  const picture = useRemoteFile(open, name, isOurs)
  // Not where it is at hand.
  const [fades] = useState(picture.state === 'loading')
  const file = picture.state === 'open' ? picture.file : undefined
  if (picture.state === 'failed' && otherwise) return otherwise

  return (
    <ImageFrame state={picture.state} fadesIn={fades} foreign={file?.foreign} imageProps={look}>
      {file && <ImageContent {...file} {...look} />}
    </ImageFrame>
  )
}

interface ImageFrameProps {
  readonly state: 'loading' | 'open' | 'failed'
  readonly fadesIn: boolean
  readonly foreign?: boolean
  readonly imageProps: ImageProps
  readonly children: ReactNode
}

/** The place of a picture, with what stands there until it has come, or in its stead. */
export function ImageFrame({ state, fadesIn: fades, foreign, imageProps: look, children }: ImageFrameProps) {
  const [hasFaded, setFaded] = useState(false) // once, not again when its page is uncovered
  const { width, height, aspectRatio, radius, backdrop, vital } = look

  return (
    <div
      className={backdrop ? styles.backdrop : styles.frame}
      data-missing={(vital && state !== 'open') || undefined}
      style={{ inlineSize: width, blockSize: height, aspectRatio, borderRadius: radius }}
    >
      {state === 'loading' && !backdrop && <SkeletonBox height="100%" />}
      {state === 'failed' && !backdrop && <Placeholder {...look} />}
      {state !== 'failed' && (
        <div
          className={styles.picture}
          style={{ opacity: look.opacity }}
          data-arriving={state === 'loading' || undefined}
          data-fades={(fades && !hasFaded) || undefined}
          data-foreign={foreign || undefined}
          onAnimationEnd={() => setFaded(true)}
        >
          {children}
        </div>
      )}
    </div>
  )
}

const isOurs = ({ foreign }: Picture) => !foreign

interface ImageContentProps extends Picture, ImageProps {
  readonly image?: ComponentProps<'img'>
}

export function ImageContent({
  src,
  foreign,
  image,
  alt = '',
  fit = 'contain',
  position,
  color,
  modulate,
}: ImageContentProps) {
  const ink = foreign ? undefined : (color ?? modulate)

  return (
    <>
      <img
        {...image}
        src={src}
        alt={alt}
        style={{ objectFit: fit, objectPosition: position, opacity: ink && ink === color ? 0 : undefined }}
      />
      {ink && (
        <div
          className={styles.ink}
          data-fit={fit}
          data-modulate={ink === modulate || undefined}
          style={{ backgroundColor: ink, '--picture': `url(${JSON.stringify(src)})` }}
        />
      )}
    </>
  )
}

function Placeholder({ alt, width, height, radius = 0, placeholderIcon = 'noimage', placeholderColor }: ImageProps) {
  if (!placeholderIcon) return null
  const room = Math.min(width ?? Infinity, height ?? Infinity, 64)
  const size = radius * 2 < room ? room : room * 0.6 // a round frame would cut its corners
  return (
    <div className={styles.placeholder}>
      <DsIcon name={placeholderIcon} size={`min(100cqi, ${size}px)`} color={placeholderColor} label={alt} />
    </div>
  )
}
