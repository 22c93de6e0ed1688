import type { ReactNode } from 'react'
import { currentCopyLanguage } from '../../copies/language'
import { DsDivider } from '../divider/ds-divider'
import { BackButton } from '../icon-button/back-button'
import type { PressHandler } from '../press/use-press'
import { SkeletonBox, SkeletonPanel } from '../skeleton/skeleton'
import { StepProgress } from '../step-progress/step-progress'
import { fitLongestWord } from '../text/fit-longest-word'
import { fitOneLine } from '../text/fit-one-line'
import styles from './toolbar.module.css'

interface ToolbarProps {
  title?: ReactNode
  description?: ReactNode
  /** Shows placeholders for the title and the description. */
  skeleton?: boolean
  /** Shows a small title in the bar instead of a large one below it. */
  compact?: boolean
  onBack?: PressHandler
  trailing?: ReactNode
  /** Replaces the compact title. */
  center?: ReactNode
  /** The current step of a flow with several pages. */
  step?: number
  steps?: number
  divider?: boolean
  horizontalPadding?: number
  background?: string
  titleColor?: string
  descriptionColor?: string
  titleAlign?: 'start' | 'center' | 'end'
  descriptionAlign?: 'start' | 'center' | 'end'
  className?: string
}

export function Toolbar({
  title,
  description,
  skeleton = false,
  compact = false,
  onBack,
  trailing,
  center,
  step,
  steps = 2,
  divider = false,
  horizontalPadding,
  background,
  titleColor,
  descriptionColor,
  titleAlign,
  descriptionAlign,
  className = '',
}: ToolbarProps) {
  return (
    <header
      className={`${styles.toolbar} ${className}`}
      style={{
        background,
        paddingInline: horizontalPadding,
        '--titleColor': titleColor,
        '--descriptionColor': descriptionColor,
      }}
    >
      <div className={styles.bar}>
        {onBack && <BackButton className={styles.back} onPress={onBack} />}
        {center ? (
          <div className={styles.center}>{center}</div>
        ) : (
          compact &&
          title && (
            <h1 className={styles.compactTitle} style={fitOneLine(title)}>
              {title}
            </h1>
          )
        )}
        {trailing && (
          <div className={styles.trailing}>
            {trailing}
            {step !== undefined && (
              <span className={styles.step} role="img" aria-label={stepLabels[currentCopyLanguage](step, steps)}>
                {step}
                <span className={styles.steps}>/{steps}</span>
              </span>
            )}
          </div>
        )}
      </div>
      {/* By design, the progress bar is always full after two steps. The counter above shows the real total. */}
      {step !== undefined && <StepProgress current={step} total={2} />}
      {skeleton && (
        <SkeletonPanel className={styles.skeleton}>
          <SkeletonBox height="2.25rem" />
          <SkeletonBox height="1rem" width="60%" />
        </SkeletonPanel>
      )}
      {!compact && title && (
        <h1 className={styles.title} style={{ textAlign: titleAlign, ...fitLongestWord(title) }}>
          {title}
        </h1>
      )}
      {!compact && description && (
        <p className={styles.description} style={{ textAlign: descriptionAlign }}>
          {description}
        </p>
      )}
      {divider && <DsDivider className={styles.divider} />}
    </header>
  )
}

const stepLabels = {
  es: (step: number, steps: number) => `Paso ${step} de ${steps}`,
  en: (step: number, steps: number) => `Step ${step} of ${steps}`,
  pt: (step: number, steps: number) => `Passo ${step} de ${steps}`,
}
