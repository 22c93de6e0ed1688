import { useEffect, useEffectEvent } from 'react'
import { useCopy } from '../../copies/use-copy'
import { FeedbackView } from '../../design-system/feedback/feedback-view'
import type { Press } from '../../design-system/press/use-press'
import { usePage } from '../../screen-kit/navigation/use-page'
import { RewardsCommonErrorCopies } from './copies'
import { RewardsCommonErrorCopiesMx } from './copies-mx'
import { useEdition } from './edition'

const copies = { generic: RewardsCommonErrorCopies, mexican: RewardsCommonErrorCopiesMx }

/** Stands in place of a rewards page whose data couldn't be loaded, and reports it where the page's row says how. */
export function RewardsErrorView({ retry, exit }: { retry: Press; exit: () => void }) {
  const { page } = usePage()
  const copy = useCopy(copies[useEdition().name])
  const report = useEffectEvent(() => page.route.onFailure?.(page))
  useEffect(() => void report(), [])

  return (
    <FeedbackView
      title={copy.errorTitle}
      subtitle={copy.errorSubtitle}
      primaryLabel={copy.errorRetry}
      primaryAction={retry}
      secondaryLabel={copy.errorExit}
      secondaryAction={exit}
      onBack={exit}
    />
  )
}
