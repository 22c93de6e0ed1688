import type { ComponentProps } from 'react'
import { AsyncView } from '../../screen-kit/async-view'
import { usePage } from '../../screen-kit/navigation/use-page'
import { RewardsErrorView } from './rewards-error-view'

/** What is loaded; in place of what isn't, the rewards' own error page with a retry and the page's way out. */
export function RewardsView<T>(view: Omit<ComponentProps<typeof AsyncView<T>>, 'failed'>) {
  const { exit } = usePage()
  return <AsyncView {...view} failed={retry => <RewardsErrorView retry={retry} exit={() => exit('error')} />} />
}
