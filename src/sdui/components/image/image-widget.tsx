import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { RemoteAssetImage } from '../../../design-system/image/remote-asset-image'
import { usePress } from '../../../design-system/press/use-press'
import { insets } from '../../tokens/insets'
import { sduiStyleOf } from '../../tokens/sdui-style-of'
import { useSdui } from '../../use-sdui'
import type { WidgetProps } from '../../widget-props'
import type { ImageComponent } from './image-component'
import styles from './image-widget.module.css'

type Props = WidgetProps<ImageComponent>

/**
 * A picture by its address or its key. What it opens may not be available yet, and a tag may say so. The backend gives it no
 * text, so its id is its name.
 */
export function ImageWidget({ id, attributes, events, style }: Props) {
  const handler = useSdui().handlerOf(events, id)
  const press = usePress(handler)
  const { alignment, is_enabled, tag_text } = attributes

  return (
    <div className={styles.line} data-align={alignment} style={insets('margin', attributes)}>
      {handler && is_enabled ? (
        <button type="button" className={styles.button} onClick={press}>
          {picture(attributes, style, id)}
        </button>
      ) : (
        <div className={styles.picture}>
          {picture(attributes, style)}
          {!is_enabled && (
            <div className={styles.veil}>{tag_text && <span className={styles.tag}>{tag_text}</span>}</div>
          )}
        </div>
      )}
    </div>
  )
}

function picture({ url, image_id, width, height }: Props['attributes'], style: Props['style'], alt?: string) {
  const size = sduiStyleOf(sizes, style, 'defaultStyle')
  const look = { width: width ?? size.width, height: height ?? size.height, fit: 'cover', alt } as const
  if (url && image_id) throw new Error('ImageComponent: url and imageId cannot be provided at the same time')
  if (url) return <CachedUrlImage url={url} {...look} />
  if (image_id) return <RemoteAssetImage assetKey={image_id} {...look} />
  throw new Error('ImageComponent: url or imageId must be provided')
}

const sizes = { defaultStyle: { width: 328, height: 164 }, cardImage: { width: 151, height: 92 } }
