import { type ReactNode, useLayoutEffect } from 'react'
import { CollapsibleHeader } from '../../design-system/shrinking-header/collapsible-header'
import { Toolbar } from '../../design-system/toolbar/toolbar'
import { usePage } from '../navigation/use-page'
import { PullToRefresh } from './pull-to-refresh'
import styles from './screen.module.css'
import { useEndReached } from './use-end-reached'

interface ScreenProps {
  readonly title?: ReactNode
  readonly subtitle?: ReactNode
  /** Shows placeholders for the title and the subtitle while they load. */
  readonly skeleton?: boolean
  /** Shows a small title inside the toolbar instead of a large one below. */
  readonly compact?: boolean
  /** Shows a large title that shrinks into the toolbar while the user scrolls. */
  readonly shrinking?: boolean
  /** Shown at the end of the toolbar. */
  readonly trailing?: ReactNode
  /** The current step of a flow, out of `steps`. */
  readonly step?: number
  readonly steps?: number
  /** Replaces the toolbar. Null removes it. */
  readonly header?: ReactNode
  /** Keeps the toolbar at the top while the user scrolls. */
  readonly pinned?: boolean
  /** Shown at the bottom of the screen. It doesn't scroll. */
  readonly footer?: ReactNode
  /** Shown above the footer. If the content doesn't fit on the screen, it scrolls below the content. */
  readonly note?: ReactNode
  /** Removes the horizontal padding of the content. */
  readonly fullWidth?: boolean
  /** Disables the content and the footer while a form is being submitted. */
  readonly submitting?: boolean
  readonly scrollDisabled?: boolean
  /** Called when the user has scrolled to the end, or if the content doesn't fill the screen. Used to load the next page of a list. */
  readonly onEndReached?: (byScrolling: boolean) => void
  readonly onRefresh?: () => Promise<unknown>
  readonly children?: ReactNode
}

/** The layout of a page: a toolbar with a back button, scrollable content, and a fixed footer. */
export function Screen({
  title,
  subtitle,
  skeleton,
  compact,
  shrinking = false,
  trailing,
  step,
  steps,
  header,
  pinned = false,
  footer,
  note,
  fullWidth = false,
  submitting = false,
  scrollDisabled = false,
  onEndReached,
  onRefresh,
  children,
}: ScreenProps) {
  const { page } = usePage()
  const { ref, onScroll } = useEndReached<HTMLDivElement>(onEndReached)
  useLayoutEffect(() => {
    page.runOnce('restore scroll position', () => page.scrollTop > 0 && ref.current?.scrollTo(0, page.scrollTop))
  }, [page, ref])
  const onBack = () => page.goBack()
  const defaultToolbar = shrinking ? (
    <CollapsibleHeader title={title} subtitle={subtitle} onBack={onBack} />
  ) : (
    <Toolbar
      title={title}
      description={subtitle}
      skeleton={skeleton}
      compact={compact}
      trailing={trailing}
      step={step}
      steps={steps}
      onBack={onBack}
    />
  )
  const toolbar = header === undefined ? defaultToolbar : header
  const content = (
    <>
      {!pinned && toolbar}
      <main className={styles.content} data-full-width={fullWidth || undefined} inert={submitting}>
        {children}
      </main>
      {note && <div className={styles.note}>{note}</div>}
    </>
  )

  return (
    <div className={styles.screen}>
      {pinned && toolbar}
      <div
        ref={ref}
        className={styles.scroll}
        data-scroll-disabled={scrollDisabled || undefined}
        onScroll={event => {
          page.scrollTop = event.currentTarget.scrollTop
          onScroll()
        }}
      >
        {onRefresh ? <PullToRefresh onRefresh={onRefresh}>{content}</PullToRefresh> : content}
      </div>
      {footer && (
        <footer className={styles.footer} inert={submitting}>
          {footer}
        </footer>
      )}
    </div>
  )
}
