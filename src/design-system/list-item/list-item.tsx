import { Children, type ReactNode } from 'react'
import { DsIcon } from '../icons/ds-icon'
import { type Press, usePress } from '../press/use-press'
import { SkeletonBox, SkeletonList } from '../skeleton/skeleton'
import styles from './list-item.module.css'

export type ListItemSize = 'large' | 'regular' | 'small' | 'xSmall'

export interface ListItemProps {
  /** `ListItemText` lines, or any other content for the middle. */
  children?: ReactNode
  leading?: ReactNode
  /** By default what the row's size gives. */
  leadingSize?: number
  /** None gives a circle. */
  leadingRadius?: number
  leadingBackground?: string
  /** At the end of the row: an amount, a switch, a button. A control there works by itself, also if the row can be pressed. */
  trailing?: ReactNode
  chevron?: boolean
  divider?: boolean
  size?: ListItemSize
  skeleton?: boolean
  background?: string
  /** One or two CSS lengths: "24px", "0 16px". */
  paddingInline?: string
  paddingBlock?: string
  onPress?: Press
}

export function ListItem({
  children,
  leading,
  leadingSize,
  leadingRadius,
  leadingBackground,
  trailing,
  chevron = false,
  divider = true,
  size = 'regular',
  skeleton = false,
  background,
  paddingInline,
  paddingBlock,
  onPress,
}: ListItemProps) {
  const press = usePress(onPress)

  if (skeleton) {
    return (
      <SkeletonListItem
        leading={Boolean(leading)}
        leadingRadius={leadingRadius}
        lines={Children.toArray(children).length || 2}
      />
    )
  }

  // Most rows have none of their own, and long lists are quicker without.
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
      <span className={styles.middle}>{children}</span>
    </>
  )

  const ownStyle = background || paddingInline || paddingBlock || leadingSize

  return (
    <div
      className={styles.item}
      data-size={size}
      data-leading={leading ? true : undefined}
      data-divider={divider || undefined}
      style={
        ownStyle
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
        <button type="button" className={styles.button} onClick={press}>
          {main}
        </button>
      ) : (
        <div className={styles.main}>{main}</div>
      )}
      {(trailing || chevron) && (
        <div className={styles.end}>
          {trailing && <div className={styles.trailing}>{trailing}</div>}
          {chevron && <DsIcon name="filledChevronRight" size={24} color="var(--coreGraysContentA)" />}
        </div>
      )}
    </div>
  )
}

interface ListItemTextProps {
  children: ReactNode
  kind?: 'lineOne' | 'lineTwo' | 'lineThree'
  /** What is longer ends in an ellipsis. */
  maxLines?: number
  color?: string
  /** A text style, `var(--text14Bold)`. */
  font?: string
  align?: 'start' | 'center' | 'end'
  /** It heads what follows. */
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
  /** How many such rows are to come. */
  count?: number
  leading?: boolean
  leadingRadius?: number
  lines?: number
  /** Like that of the row that it stands for. */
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
