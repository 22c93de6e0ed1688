import type { ComponentProps } from 'react'
import type { Press } from '../../design-system/press/use-press'
import { AsyncView } from '../../screen-kit/async-view'
import { RewardsErrorView } from './rewards-error-view'

interface Props<T> extends Omit<ComponentProps<typeof AsyncView<T>>, 'failed'> {
  /** By default, it is loaded anew. */
  readonly onRetry?: Press
}

/** What is loaded; in place of what isn't, the rewards' own error page with a retry and the page's way out. */
export const RewardsView = <T,>({ onRetry: retry, ...view }: Props<T>) => (
  <AsyncView {...view} renderError={reload => <RewardsErrorView retry={retry ?? reload} />} />
)
