import { type ComponentProps, useEffect, useId } from 'react'
import { useCopy } from '../../copies/use-copy'
import { PageErrorView } from '../../screen-kit/error-view'
import { usePage } from '../../screen-kit/navigation/use-page'
import { RewardsCommonErrorCopies } from './copies'
import { RewardsCommonErrorCopiesMx } from './copies-mx'
import { useMarket } from './market'

const copies = { otherMarkets: RewardsCommonErrorCopies, mexico: RewardsCommonErrorCopiesMx }

/** Shows an error, and calls the route's `onLoadError` once, which sends an analytics event. */
export function RewardsErrorView(props: Pick<ComponentProps<typeof PageErrorView>, 'mutation' | 'retry'>) {
  const { page } = usePage()
  const mountId = useId()
  useEffect(() => page.runOnce(mountId, () => page.route.onLoadError?.(page)))

  return <PageErrorView texts={useCopy(copies[useMarket().name])} {...props} />
}
