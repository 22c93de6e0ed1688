import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { textLine } from '../parts/text-line'
import type { CellMiddleTextAttributes } from './cell-component'
import styles from './cell-widget.module.css'

/** The large title and subtitle in the middle of a list row. */
export const CellMiddle = ({ attributes }: { attributes: CellMiddleTextAttributes }) => (
  <span className={styles.middle}>
    <span className={styles.middleTitle}>
      {title(attributes)}
      {attributes.middle_icon && (
        <CachedUrlImage
          url={attributes.middle_icon}
          width={attributes.middle_icon_size}
          height={attributes.middle_icon_size}
        />
      )}
    </span>
    {subtitle(attributes)}
  </span>
)

const title = textLine('middle_title')
const subtitle = textLine('middle_subtitle')
