import { Children, type ReactNode, useId } from 'react'
import { DsIcon } from '../icons/ds-icon'
import { type PressHandler, usePress } from '../press/use-press'
import { SkeletonBox, SkeletonList } from '../skeleton/skeleton'
import styles from './list-item.module.css'

export type ListItemSize = 'large' | 'regular' | 'small' | 'xSmall'

export interface ListItemProps {
  /** Usually `ListItemText` elements. */
  children?: ReactNode
  leading?: ReactNode
  /** Width and height in pixels. The default depends on `size`. */
  leadingSize?: number
  /** In pixels. By default, the leading element is a circle. */
  leadingRadius?: number
  leadingBackground?: string
  /** Texts at the end of the row, such as an amount. Screen readers read the whole row at once. */
  value?: ReactNode
  /** Shown at the end of a row without a `value`, for example a switch or an icon. */
  trailing?: ReactNode
  chevron?: boolean
  divider?: boolean
  size?: ListItemSize
  skeleton?: boolean
  background?: string
  /** One or two CSS lengths, such as "24px" or "0 16px". */
  paddingInline?: string
  paddingBlock?: string
  /** ID of the texts if they label a control in `trailing`. Screen readers then only read them together with the control. */
  labelId?: string
  onPress?: PressHandler
}

export function ListItem({
  children,
  leading,
  leadingSize,
  leadingRadius,
  leadingBackground,
  value,
  trailing = value,
  chevron = false,
  divider = true,
  size = 'regular',
  skeleton = false,
  background,
  paddingInline,
  paddingBlock,
  labelId,
  onPress,
}: ListItemProps) {
  const press = usePress(onPress)
  const id = useId()
  const textId = value ? `${id}text` : labelId
  const valueId = value ? `${id}value` : undefined
  const rowLabel = value ? `${textId} ${valueId}` : undefined

  if (skeleton) {
    return (
      <SkeletonListItem
        leading={Boolean(leading)}
        leadingRadius={leadingRadius}
        lines={Children.toArray(children).length || 2}
      />
    )
  }

  // Long lists render faster if rows without custom colors have no style object.
  const leadingStyle =
    leadingRadius === undefined && !leadingBackground
      ? undefined
      : { borderRadius: leadingRadius, background: leadingBackground }
  const main = (
    <>
      {leading && (
        <span className={styles.leading} style={leadingStyle}>
          {leading}
        </span>
      )}
      <span id={textId} className={styles.middle} aria-hidden={labelId ? true : undefined}>
        {children}
      </span>
    </>
  )

  const hasCustomStyle = background || paddingInline || paddingBlock || leadingSize

  return (
    <div
      className={styles.item}
      // If the user touches the texts, a screen reader reads the whole row, or only the control that they label.
      {...(value && !onPress ? { role: 'group', 'aria-labelledby': rowLabel } : labelId && { role: 'group' })}
      data-size={size}
      data-leading={leading ? true : undefined}
      data-divider={divider || undefined}
      style={
        hasCustomStyle
          ? {
              background,
              '--inline': paddingInline,
              '--block': paddingBlock,
              '--leading': leadingSize && `${leadingSize}px`,
            }
          : undefined
      }
    >
      {onPress ? (
        <button type="button" className={styles.button} aria-labelledby={rowLabel} onClick={press}>
          {main}
        </button>
      ) : (
        <div className={styles.main} aria-hidden={value ? true : undefined}>
          {main}
        </div>
      )}
      {(trailing || chevron) && (
        <div className={styles.end}>
          {trailing && (
            <div id={valueId} className={styles.trailing} aria-hidden={value ? true : undefined}>
              {trailing}
            </div>
          )}
          {chevron && <DsIcon name="filledChevronRight" size={24} color="var(--coreGraysContentA)" />}
        </div>
      )}
    </div>
  )
}

interface ListItemTextProps {
  children: ReactNode
  kind?: 'lineOne' | 'lineTwo' | 'lineThree'
  /** Longer texts end with an ellipsis. */
  maxLines?: number
  color?: string
  /** A font token, such as `var(--text14Bold)`. */
  font?: string
  align?: 'start' | 'center' | 'end'
  /** Marks the text as a heading for screen readers. */
  heading?: boolean
}

export function ListItemText({ children, kind = 'lineOne', maxLines, color, font, align, heading }: ListItemTextProps) {
  return (
    <span
      className={styles.text}
      {...(heading && { role: 'heading', 'aria-level': 2 })}
      data-kind={kind}
      data-clamped={maxLines}
      style={{ color, font, textAlign: align, WebkitLineClamp: maxLines }}
    >
      {children}
    </span>
  )
}

interface SkeletonListItemProps {
  count?: number
  leading?: boolean
  leadingRadius?: number
  lines?: number
  padding?: string
}

export const SkeletonListItem = ({
  count = 1,
  leading = false,
  leadingRadius = 48,
  lines = 2,
  padding,
}: SkeletonListItemProps) => (
  <SkeletonList count={count}>
    <div className={styles.skeleton} style={{ padding }}>
      {leading && <SkeletonBox width={48} height={48} radius={leadingRadius} />}
      <div className={styles.bars}>
        {Array.from(Array(lines).keys(), index => (
          <SkeletonBox key={index} height={16} />
        ))}
      </div>
    </div>
  </SkeletonList>
)
