import { DsCard } from '../../../design-system/card/ds-card'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { textLine } from '../../text-line'
import { insets } from '../../tokens/insets'
import { sduiColor } from '../../tokens/sdui-color'
import type { IconTextContainerAttributes } from './cell-component'
import styles from './cell-widget.module.css'

/** A small coloured tag at the end of a cell: an icon and a text. */
export function SduiCellSideTagView({ attributes: tag }: { attributes: IconTextContainerAttributes | undefined }) {
  if (!tag) return null
  const { left_icon, left_icon_size, left_icon_style, left_icon_tint_color, background_color, border_radius } = tag

  return (
    <DsCard color={sduiColor(background_color, 'grayContentA')} radius={border_radius}>
      <span className={styles.tag} style={insets('padding', tag)}>
        {left_icon && (
          <CachedUrlImage
            url={left_icon}
            width={left_icon_size}
            height={left_icon_size}
            color={left_icon_style === 'icon' ? sduiColor(left_icon_tint_color, 'grayContentA') : undefined}
          />
        )}
        {title(tag)}
      </span>
    </DsCard>
  )
}

const title = textLine('title_text', { style: 'caption2Regular' })
