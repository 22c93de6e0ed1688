import { Chip, type ChipAppearance, type ChipSize } from '../../../design-system/chip/chip'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { textLine } from '../parts/text-line'
import { sduiColor } from '../tokens/sdui-color'
import { sduiTextStyle } from '../tokens/sdui-text-style'
import type { ChipGroupComponentAttributes, ChipItem } from './chip-group-component'
import styles from './chip-group-widget.module.css'

interface Props {
  readonly chip: ChipItem
  readonly colors: ChipGroupComponentAttributes
  readonly selected: boolean
  readonly onPress: () => unknown
}

export function SduiChip({ chip, colors, selected, onPress }: Props) {
  return (
    <div className={styles.chip} style={{ '--space': `${chip.view_padding}px` }}>
      <Chip
        {...(chip.icon ? iconChipProps(chip.icon) : textChipProps(chip))}
        selected={selected}
        disabled={!chip.selectable}
        appearance={getStyle(chip, colors, selected)}
        onPress={onPress}
      >
        {chip.text}
      </Chip>
    </div>
  )
}

/** The props of a chip with an icon, which has a fixed size and no subtitle. */
const iconChipProps = (icon: string) =>
  ({ variant: 'colored', icon: <CachedUrlImage url={icon} width={10} height={10} /> }) as const

function textChipProps(chip: ChipItem) {
  const { top_padding = 0, right_padding = 0, bottom_padding = 0, left_padding = 0 } = chip
  return {
    size: sizes.find(size => size === chip.size),
    radius: 100,
    padding: `${top_padding}px ${right_padding}px ${bottom_padding}px ${left_padding}px`,
    secondaryText: subtitle(chip),
  }
}

const subtitle = textLine('subtitle_text', { style: 'caption2' })

const sizes: readonly ChipSize[] = ['small', 'medium', 'large', 'xlarge']

function getStyle({ gradient }: ChipItem, colors: ChipGroupComponentAttributes, selected: boolean): ChipAppearance {
  const isHighlighted = selected || gradient !== undefined
  const text = (isHighlighted ? undefined : colors.unselected_text_color) || colors.selected_text_color
  const style = (isHighlighted ? undefined : colors.unselected_text_style) || colors.selected_text_style
  return {
    textColor: text && sduiColor(text),
    font: style && sduiTextStyle(style),
    borderColor: selected && !gradient && colors.border_color ? sduiColor(colors.border_color) : undefined,
    gradient: gradient && 'var(--gradientPay)',
  }
}
