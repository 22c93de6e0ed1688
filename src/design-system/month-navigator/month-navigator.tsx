import { DsIcon } from '../icons/ds-icon'
import { type PressHandler, usePress } from '../press/use-press'
import { SkeletonBox, SkeletonPanel } from '../skeleton/skeleton'
import styles from './month-navigator.module.css'

interface MonthNavigatorProps {
  title: string
  titleColor?: string
  previous?: MonthButtonProps
  next?: MonthButtonProps
}

/** A button without a label is hidden. A button without `onPress` is disabled. */
interface MonthButtonProps {
  label: string | undefined
  onPress?: PressHandler
}

export const MonthNavigator = ({ title, titleColor, previous, next }: MonthNavigatorProps) => (
  <div className={styles.navigator}>
    <MonthButton {...previous} />
    <p id={titleId} className={styles.title} style={{ color: titleColor }}>
      {title}
    </p>
    <MonthButton {...next} forward />
  </div>
)

function MonthButton({ label, onPress, forward = false }: Partial<MonthButtonProps> & { forward?: boolean }) {
  const press = usePress(onPress)
  if (!label) return <span className={styles.hidden} />

  return (
    <button type="button" className={styles.button} disabled={!onPress} aria-controls={titleId} onClick={press}>
      {!forward && <DsIcon name="filledChevronLeft" size={16} />}
      {label}
      {forward && <DsIcon name="filledChevronRight" size={16} />}
    </button>
  )
}

/** The title gets the focus after a press, because the buttons of the new month are different elements. */
const titleId = 'month'

export const MonthNavigatorSkeleton = () => (
  <SkeletonPanel className={styles.skeleton}>
    <SkeletonBox width={70} height={32} />
    <SkeletonBox width={139} height={16} />
    <SkeletonBox width={70} height={32} />
  </SkeletonPanel>
)
