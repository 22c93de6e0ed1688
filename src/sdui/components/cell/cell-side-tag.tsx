import { DsCard } from '../../../design-system/card/ds-card'
import { leftIcon } from '../parts/left-icon'
import { textLine } from '../parts/text-line'
import { sduiColor } from '../tokens/sdui-color'
import { spacingStyle } from '../tokens/spacing-style'
import type { IconTextContainerAttributes } from './cell-component'
import styles from './cell-widget.module.css'

/** A small colored tag at the end of a list row, with an icon and a text. */
export function SduiCellSideTagView({ attributes: tag }: { attributes: IconTextContainerAttributes | undefined }) {
  if (!tag) return null
  return (
    <DsCard color={sduiColor(tag.background_color, 'grayContentA')} radius={tag.border_radius}>
      <span className={styles.tag} style={spacingStyle('padding', tag)}>
        {leftIcon(tag)}
        {title(tag)}
      </span>
    </DsCard>
  )
}

const title = textLine('title_text', { style: 'caption2Regular' })
