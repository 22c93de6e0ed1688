import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { RemoteAssetImage } from '../../../design-system/image/remote-asset-image'
import { insets } from '../../tokens/insets'
import { sduiStyleOf } from '../../tokens/sdui-style-of'
import { useSdui } from '../../use-sdui'
import type { WidgetProps } from '../../widget-props'
import type { ImageComponent, ImageComponentAttributes } from './image-component'
import styles from './image-widget.module.css'

/** A picture by its address or its key. One that isn't available yet can't be pressed, and a tag on it says so. */
export function ImageWidget({ id, attributes, events, style }: WidgetProps<ImageComponent>) {
  const press = useSdui().handlerOf(events, id)
  const { alignment, is_enabled, tag_text } = attributes
  const size = sduiStyleOf(sizes, style, 'defaultStyle')
  const look = { width: attributes.width ?? size.width, height: attributes.height ?? size.height, fit: 'cover' } as const
  const picture = pictureOf(attributes, look)

  return (
    <div className={styles.line} data-align={alignment} style={insets('margin', attributes)}>
      {press && is_enabled ? (
        <button type="button" className={styles.button} onClick={press}>
          {picture}
        </button>
      ) : (
        <div className={styles.picture}>
          {picture}
          {!is_enabled && <div className={styles.veil}>{tag_text && <span className={styles.tag}>{tag_text}</span>}</div>}
        </div>
      )}
    </div>
  )
}
