import { useEffect, useId } from 'react'
import { useCopy } from '../../copies/use-copy'
import type { RetryHandler } from '../../design-system/press/tap-tracker'
import { errorMessage } from '../../host-bridge/request-errors'
import { PageErrorView } from '../../screen-kit/error-view'
import type { FailedMutation } from '../../screen-kit/mutations/mutation'
import { MutationFailureView } from '../../screen-kit/mutations/mutation-failure-view'
import { usePage } from '../../screen-kit/navigation/use-page'
import { RewardsCommonErrorCopies } from './copies'
import { RewardsCommonErrorCopiesMx } from './copies-mx'
import { useMarket } from './market'

const copies = { otherMarkets: RewardsCommonErrorCopies, mexico: RewardsCommonErrorCopiesMx }

/** Shown instead of a page that can't be loaded. */
export const RewardsErrorView = ({ retry }: { retry: RetryHandler }) => (
  <PageErrorView texts={useErrorTexts()} retry={retry} />
)

interface FailureProps {
  readonly failure: FailedMutation
  readonly retry: RetryHandler | undefined
}

/** Shown after a failed redemption. */
export function RewardsFailureView({ failure, retry }: FailureProps) {
  const texts = useErrorTexts()
  const rejectedMessage = errorMessage(failure.error, texts.errorSubtitle)
  return <MutationFailureView failure={failure} texts={texts} rejectedMessage={rejectedMessage} retry={retry} />
}

/** Returns the texts of an error, and calls the route's `onLoadError` once, which sends an analytics event. */
function useErrorTexts() {
  const { page } = usePage()
  const mountId = useId()
  useEffect(() => page.runOnce(mountId, () => page.route.onLoadError?.(page)))
  return useCopy(copies[useMarket().name])
}
