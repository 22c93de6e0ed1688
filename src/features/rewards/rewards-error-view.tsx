import { useEffect, useId } from 'react'
import { useCopy } from '../../copies/use-copy'
import type { Press } from '../../design-system/press/use-press'
import { PageFailure } from '../../screen-kit/failure-view'
import { usePage } from '../../screen-kit/navigation/use-page'
import { RewardsCommonErrorCopies } from './copies'
import { RewardsCommonErrorCopiesMx } from './copies-mx'
import { useEdition } from './edition'

const copies = { generic: RewardsCommonErrorCopies, mexican: RewardsCommonErrorCopiesMx }

/** Stands in place of a rewards page whose data couldn't be loaded, and reports it where the page's row says how. */
export function RewardsErrorView({ retry }: { retry: Press }) {
  const { page } = usePage()
  const failure = useId()
  useEffect(() => page.once(failure, () => page.route.onFailure?.(page)))

  return <PageFailure texts={useCopy(copies[useEdition().name])} retry={retry} />
}
