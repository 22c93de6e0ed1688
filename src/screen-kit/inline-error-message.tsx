import { useCopy } from '../copies/use-copy'
import { DsButton } from '../design-system/button/ds-button'
import { loadInPlace, type RetryHandler } from '../design-system/press/tap-tracker'
import { PageErrorCopies } from './copies'
import styles from './inline-error-message.module.css'

export interface ErrorTexts {
  readonly title?: string
  readonly subtitle: string
  readonly retry: string
}

/** Shown instead of a section that can't be loaded, while the rest of the page is visible. */
export function InlineErrorMessage({
  texts,
  retry,
  retrying,
}: {
  texts?: ErrorTexts
  retry: RetryHandler
  retrying?: boolean
}) {
  const defaultTexts = useCopy(PageErrorCopies)
  const copy = texts ?? { subtitle: defaultTexts.errorSubtitle, retry: defaultTexts.errorRetry }
  return (
    <div className={styles.error} role="alert">
      {copy.title && <h2>{copy.title}</h2>}
      <p>{copy.subtitle}</p>
      <DsButton variant="secondary" size="small" icon="reload" loading={retrying} onPress={() => loadInPlace(retry)}>
        {copy.retry}
      </DsButton>
    </div>
  )
}
