import { type AnimationEvent, memo, type ReactNode, useEffect, useId, useLayoutEffect, useRef, useState } from 'react'
import { CloseButton } from '../icon-button/close-button'
import { RemoteAssetImage } from '../image/remote-asset-image'
import { SkeletonListItem } from '../list-item/list-item'
import { suppressTaps } from '../press/tap-tracker'
import { SkeletonBox, SkeletonPanel } from '../skeleton/skeleton'
import styles from './sheet-container.module.css'
import { useDragDown } from './use-drag-down'
import { useModal } from './use-modal'

interface SheetContainerProps {
  /** Set it to false to close the sheet with an animation. */
  open?: boolean
  /** Called when the user closes the sheet, for example by tapping outside or dragging it down. */
  onClose: () => void
  title?: ReactNode
  overline?: ReactNode
  /** Shown at the end of the header. */
  headerIcon?: ReactNode
  closeButton?: boolean
  /** Key of an illustration that overlaps the upper edge of the sheet. */
  imageKey?: string
  showHandle?: boolean
  floating?: boolean
  /** Shows placeholders for the header, and for the content if there are no children yet. */
  skeleton?: boolean
  /** Accessible name of a sheet without a title. */
  label?: string
  /** Disables the sheet while the user's input is being sent. */
  submitting?: boolean
  horizontalMargin?: number
  horizontalPadding?: number
  verticalPadding?: number
  children?: ReactNode
}

export function SheetContainer({ open = true, ...sheet }: SheetContainerProps) {
  const [isMounted, setMounted] = useState(open)
  if (open && !isMounted) setMounted(true)
  // If the page is hidden while the sheet is closing, this cleanup prevents the sheet from reappearing with the page.
  useEffect(() => (open ? undefined : () => setMounted(false)), [open])

  return isMounted && <Sheet {...sheet} closing={!open} onClosed={() => setMounted(false)} />
}

interface SheetProps extends Omit<SheetContainerProps, 'open'> {
  closing: boolean
  onClosed: () => void
}

function Sheet({
  closing,
  onClosed,
  onClose: onCloseRequest,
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
  const onClose = () => submitting || onCloseRequest()
  const [isOpened, setOpened] = useState(false)
  const modal = useModal(closing, onClose)
  const dragDown = useDragDown(onClose)
  const openedAt = useRef(0)
  useLayoutEffect(() => {
    openedAt.current = performance.now()
    suppressTaps()
    return () => suppressTaps(0)
  }, [])

  /** Ignores taps during the first second, because the user may have double-tapped the button that opened the sheet. */
  const closeFromOutside = () => performance.now() > openedAt.current + 1000 && onClose()
  const onAnimationEnd = (event: AnimationEvent) => {
    if (event.target !== event.currentTarget) return
    if (closing) onClosed()
    else setOpened(true)
  }

  return (
    <dialog
      {...modal}
      className={styles.dialog}
      data-motion={closing ? 'closing' : isOpened ? undefined : 'opening'}
      aria-label={label}
      aria-labelledby={title ? titleId : undefined}
    >
      <div
        ref={dragDown}
        className={styles.sheet}
        data-floating={floating || undefined}
        tabIndex={-1}
        // A closing sheet must ignore the second tap of a double tap.
        inert={closing || submitting}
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
          <FreezeWhileClosing closing={closing}>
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
          </FreezeWhileClosing>
        </div>
      </div>
      {/* The last element, so that screen readers read the content first. */}
      <button
        type="button"
        className={styles.scrim}
        tabIndex={-1}
        aria-label="Close Bottom Sheet"
        disabled={closing}
        onClick={closeFromOutside}
      />
    </dialog>
  )
}

/** Stops updating the content while the sheet closes, because the parent may have already removed its data. */
const FreezeWhileClosing = memo(
  ({ children }: { closing: boolean; children: ReactNode }) => children,
  (_, { closing }) => closing,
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
