import type { ReactNode } from 'react'
import { CollapsibleHeader } from '../../design-system/shrinking-header/collapsible-header'
import { Toolbar } from '../../design-system/toolbar/toolbar'
import { usePage } from '../navigation/use-page'
import { PullToRefresh } from './pull-to-refresh'
import styles from './screen.module.css'
import { useEndReached } from './use-end-reached'

interface ScreenProps {
  readonly title?: ReactNode
  readonly subtitle?: ReactNode
  /** Title and subtitle still load. */
  readonly skeleton?: boolean
  /** The title stands small in the bar. */
  readonly compact?: boolean
  /** The title stands large, and shrinks into the bar while the content scrolls. */
  readonly shrinking?: boolean
  /** At the end of the bar. */
  readonly trailing?: ReactNode
  /** How far a flow has come, of `steps`; by default, of two. */
  readonly step?: number
  readonly steps?: number
  /** In place of the toolbar; null for none. */
  readonly header?: ReactNode
  /** The bar stays at the top while the content scrolls. */
  readonly pinned?: boolean
  /** Stays at the bottom while the content scrolls. */
  readonly footer?: ReactNode
  /** The content brings its own side margins. */
  readonly fullWidth?: boolean
  /** What was entered is on its way: until that has ended, it can't be changed, nor anything else be ordered. */
  readonly submitting?: boolean
  /** The content can't be scrolled. */
  readonly scrollDisabled?: boolean
  /** The content is scrolled to its end, or doesn't fill the screen: `onEnd={movements.atEnd}` asks for more. */
  readonly onEndReached?: (byScrolling: boolean) => void
  /** Called when the content is pulled down. */
  readonly onRefresh?: () => Promise<unknown>
  readonly children?: ReactNode
}

/** What a page is laid out in: a bar with the way back, content that scrolls, and what stays below it. */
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
  fullWidth = false,
  submitting = false,
  scrollDisabled = false,
  onEndReached,
  onRefresh,
  children,
}: ScreenProps) {
  const { exit } = usePage()
  const scrolled = useEndReached<HTMLDivElement>(onEndReached)
  const back = () => exit()
  const ownBar = shrinking ? (
    <CollapsibleHeader title={title} subtitle={subtitle} onBack={back} />
  ) : (
    <Toolbar
      title={title}
      description={subtitle}
      skeleton={skeleton}
      compact={compact}
      trailing={trailing}
      step={step}
      steps={steps}
      onBack={back}
    />
  )
  const bar = header === undefined ? ownBar : header
  const content = (
    <>
      {!pinned && bar}
      <main className={styles.content} data-wide={fullWidth || undefined} inert={submitting}>
        {children}
      </main>
    </>
  )

  return (
    <div className={styles.screen}>
      {pinned && bar}
      <div className={styles.scroll} data-still={scrollDisabled || undefined} {...scrolled}>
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
