import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { SduiComponents } from '../../engine/sdui-components'
import type { WidgetProps } from '../../engine/widget-props'
import { getSduiStyle } from '../tokens/get-sdui-style'
import type { ImageContainerComponent } from './image-container-component'
import styles from './image-container-widget.module.css'

/** An image with other components beside it. */
export function SduiImageContainerWidget({ attributes, content, style }: WidgetProps<ImageContainerComponent>) {
  getSduiStyle(styleVariants, style) // throws if the style is unknown
  const { image_url, image_width, image_height } = attributes

  return (
    <div className={styles.row}>
      <CachedUrlImage url={image_url} width={image_width} height={image_height} />
      <div className={styles.content}>
        <SduiComponents components={content} />
      </div>
    </div>
  )
}

const styleVariants = { leftImageContainer: true }
