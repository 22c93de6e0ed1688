import type { ComponentProps } from 'react'
import { useCopy } from '../../copies/use-copy'
import type { Press } from '../../design-system/press/use-press'
import { AsyncView } from '../../screen-kit/async-view'
import { FailureView } from '../../screen-kit/failure-view'
import { usePage } from '../../screen-kit/navigation/use-page'
import { MissionsCopies } from './copies'

/** What a page of missions or promotions has loaded. */
export const OffersView = <T,>(view: Omit<ComponentProps<typeof AsyncView<T>>, 'failed'>) => (
  <AsyncView {...view} failed={retry => <OffersFailure retry={retry} />} />
)

/** Their own words for that something has failed. */
export function OffersFailure({ retry }: { retry: Press }) {
  const { exit } = usePage()
  const { errorTitle, errorSubtitle, errorRetry, errorExit } = useCopy(MissionsCopies)
  const texts = { title: errorTitle, subtitle: errorSubtitle, retry: errorRetry, exit: errorExit }
  return <FailureView texts={texts} retry={retry} exit={() => exit('error')} />
}
