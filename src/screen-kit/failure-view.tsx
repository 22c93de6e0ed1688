import type { CopyTexts } from '../copies/keys'
import { useCopy } from '../copies/use-copy'
import { FailureCopies } from './copies'
import styles from './failure-view.module.css'

interface Props {
  /** Where the page has words of its own. */
  readonly texts?: CopyTexts<typeof FailureCopies>
  readonly retry: () => void
  readonly exit?: () => void
}

/** What stands in place of something that can't be shown: plain, so that nothing in it can fail as well. */
export function FailureView({ texts, retry, exit }: Props) {
  const common = useCopy(FailureCopies)
  const copy = texts ?? common
  return (
    <div className={styles.view} role="alert">
      <h1>{copy.title}</h1>
      <p>{copy.subtitle}</p>
      <button type="button" onClick={retry}>
        {copy.retry}
      </button>
      {exit && (
        <button type="button" className={styles.exit} onClick={exit}>
          {copy.exit}
        </button>
      )}
    </div>
  )
}
