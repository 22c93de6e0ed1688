import { type ComponentProps, useEffect, useId } from 'react'
import { useCopy } from '../../copies/use-copy'
import { PageErrorView } from '../../screen-kit/error-view'
import { usePage } from '../../screen-kit/navigation/use-page'
import { RewardsCommonErrorCopies } from './copies'
import { RewardsCommonErrorCopiesMx } from './copies-mx'
import { useEdition } from './edition'

const copies = { generic: RewardsCommonErrorCopies, mexican: RewardsCommonErrorCopiesMx }

/** Stands in place of a rewards page whose data couldn't be loaded, and reports it where the page's row says how. */
export function RewardsErrorView(failure: Pick<ComponentProps<typeof PageErrorView>, 'mutation' | 'retry'>) {
  const { page } = usePage()
  const appearance = useId()
  useEffect(() => page.runOnce(appearance, () => page.route.onLoadError?.(page)))

  return <PageErrorView texts={useCopy(copies[useEdition().name])} {...failure} />
}
