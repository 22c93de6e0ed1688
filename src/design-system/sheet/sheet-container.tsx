import { type AnimationEvent, memo, type ReactNode, useEffect, useId, useLayoutEffect, useState } from 'react'
import { CloseButton } from '../icon-button/close-button'
import { RemoteAssetImage } from '../image/remote-asset-image'
import { SkeletonListItem } from '../list-item/list-item'
import { suppressTaps } from '../press/tap-tracker'
import { SkeletonBox, SkeletonPanel } from '../skeleton/skeleton'
import styles from './sheet-container.module.css'
import { useDragDown } from './use-drag-down'
import { useModal } from './use-modal'

interface SheetContainerProps {
  /** A sheet that is told so, rather than taken away, also slides out. */
  open?: boolean
  /** The user wants it gone: a press beside it or on its close button, a drag down, or the system's back. */
  onClose: () => void
  title?: ReactNode
  overline?: ReactNode
  /** At the end of the header. */
  headerIcon?: ReactNode
  closeButton?: boolean
  /** Looks over the upper edge: the key of an illustration. */
  imageKey?: string
  showHandle?: boolean
  floating?: boolean
  /** The header, and without children also the content, as grey shapes. */
  skeleton?: boolean
  /** For a sheet without a title: its name for screen readers. */
  label?: string
  /** What was entered is on its way: until that has ended, it can't be changed, and the sheet stays. */
  submitting?: boolean
  horizontalMargin?: number
  horizontalPadding?: number
  verticalPadding?: number
  children?: ReactNode
}

export function SheetContainer({ open = true, ...sheet }: SheetContainerProps) {
  const [present, setPresent] = useState(open)
  if (open && !present) setPresent(true)
  // A page that covers it on its way out must not find it there again when it leaves.
  useEffect(() => (open ? undefined : () => setPresent(false)), [open])

  return present && <Sheet {...sheet} leaving={!open} onLeft={() => setPresent(false)} />
}

interface SheetProps extends Omit<SheetContainerProps, 'open'> {
  leaving: boolean
  onLeft: () => void
}

function Sheet({
  leaving,
  onLeft,
  onClose: onWish,
  submitting = false,
  title,
  overline,
  headerIcon,
  closeButton = false,
  imageKey,
  showHandle = true,
  skeleton = false,
  floating = skeleton,
  label,
  horizontalMargin,
  horizontalPadding = 24,
  verticalPadding = 24,
  children,
}: SheetProps) {
  const titleId = useId()
  const onClose = () => submitting || onWish()
  const [arrived, setArrived] = useState(false)
  const modal = useModal(leaving, onClose)
  const dragDown = useDragDown(onClose)
  useLayoutEffect(() => {
    suppressTaps()
    return () => suppressTaps(0)
  }, [])

  const onAnimationEnd = (event: AnimationEvent) => {
    if (event.target !== event.currentTarget) return
    if (leaving) onLeft()
    else setArrived(true)
  }

  return (
    <dialog
      {...modal}
      className={styles.dialog}
      data-motion={leaving ? 'leaving' : arrived ? undefined : 'arriving'}
      aria-label={label}
      aria-labelledby={title ? titleId : undefined}
    >
      <button
        type="button"
        className={styles.barrier}
        tabIndex={-1}
        aria-label="Close Bottom Sheet"
        disabled={leaving}
        onClick={onClose}
      />
      <div
        ref={dragDown}
        className={styles.sheet}
        data-floating={floating || undefined}
        tabIndex={-1}
        // The second tap of a double tap is no second answer.
        inert={leaving || submitting}
        style={{ marginInline: horizontalMargin }}
        onAnimationEnd={onAnimationEnd}
      >
        {showHandle && <div className={styles.handle} />}
        {imageKey && (
          <div className={styles.image}>
            <RemoteAssetImage assetKey={imageKey} width={143} height={143} placeholderIcon={null} />
          </div>
        )}
        <div
          className={styles.surface}
          style={{ paddingInline: horizontalPadding, '--verticalPadding': `${verticalPadding}px` }}
        >
          <Held leaving={leaving}>
            {skeleton ? (
              <HeaderSkeleton />
            ) : (
              (title || headerIcon || closeButton) && (
                <div className={styles.header}>
                  <div className={styles.titles}>
                    {overline && <p className={styles.overline}>{overline}</p>}
                    {title && (
                      <h2 id={titleId} className={styles.title}>
                        {title}
                      </h2>
                    )}
                  </div>
                  {headerIcon}
                  {closeButton && <CloseButton onPress={onClose} />}
                </div>
              )
            )}
            {children ?? (skeleton && <ContentSkeleton />)}
          </Held>
        </div>
      </div>
    </dialog>
  )
}

/** A sheet on its way out shows what it last held, though the choice that it was opened for may be gone. */
const Held = memo(
  ({ children }: { leaving: boolean; children: ReactNode }) => children,
  (_, { leaving }) => leaving,
)

const HeaderSkeleton = () => (
  <SkeletonPanel className={styles.header}>
    <div className={styles.titles}>
      <SkeletonBox height={16} className={styles.overlineBar} />
      <SkeletonBox height={24} />
    </div>
    <SkeletonBox width={24} height={24} />
  </SkeletonPanel>
)

const ContentSkeleton = () => <SkeletonListItem count={3} leading lines={1} />
