import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { RemoteAssetImage } from '../../../design-system/image/remote-asset-image'
import { usePress } from '../../../design-system/press/use-press'
import { useSdui } from '../../engine/use-sdui'
import type { WidgetProps } from '../../engine/widget-props'
import { getSduiStyle } from '../tokens/get-sdui-style'
import { spacingStyle } from '../tokens/spacing-style'
import type { ImageComponent } from './image-component'
import styles from './image-widget.module.css'

type Props = WidgetProps<ImageComponent>

/** An image, optionally clickable. The backend sends no label, so the id is the accessible name. */
export function ImageWidget({ id, attributes, events, style }: Props) {
  const handler = useSdui().getHandler({ id, attributes, events })
  const press = usePress(handler)
  const { alignment, is_enabled, tag_text } = attributes

  return (
    <div className={styles.line} data-align={alignment} style={spacingStyle('margin', attributes)}>
      {handler && is_enabled ? (
        <button type="button" className={styles.button} onClick={press}>
          {renderImage(attributes, style, id)}
        </button>
      ) : (
        <div className={styles.picture}>
          {renderImage(attributes, style)}
          {!is_enabled && (
            <div className={styles.overlay}>{tag_text && <span className={styles.tag}>{tag_text}</span>}</div>
          )}
        </div>
      )}
    </div>
  )
}

function renderImage({ url, image_id, width, height }: Props['attributes'], style: Props['style'], alt?: string) {
  const size = getSduiStyle(sizes, style, 'defaultStyle')
  const imageProps = { width: width ?? size.width, height: height ?? size.height, fit: 'cover', alt } as const
  if (url && image_id) throw new Error('ImageComponent: url and imageId cannot be provided at the same time')
  if (url) return <CachedUrlImage url={url} {...imageProps} />
  if (image_id) return <RemoteAssetImage assetKey={image_id} {...imageProps} />
  throw new Error('ImageComponent: url or imageId must be provided')
}

const sizes = { defaultStyle: { width: 328, height: 164 }, cardImage: { width: 151, height: 92 } }
