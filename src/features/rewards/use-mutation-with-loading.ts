import { hideLoading, showLoading } from '../../host-bridge/alerts'
import { withTimeout } from '../../host-bridge/call-host'
import type { Mutation, MutationResult } from '../../screen-kit/mutations/mutation'
import { usePageMutation } from '../../screen-kit/mutations/use-page-mutation'
import { useBackHandler, usePage } from '../../screen-kit/navigation/use-page'
import { rewardsChanged } from './rewards-changed'

/**
 * Like `usePageMutation`, but shows the host's loading indicator while the mutation is running. The screen must disable its form
 * itself, with the `submitting` prop of `Screen`.
 */
export function useMutationWithLoading<T, Input = void>(
  run: (mutation: Mutation<T>, input: Input) => Promise<T>,
  invalidates = rewardsChanged,
) {
  const { page } = usePage()
  const lastMutation = page.getOrCreate<{ input?: Input; result?: MutationResult<T>; hasIndicator?: boolean }>(
    'last mutation',
    () => ({}),
  )
  const hideIndicator = () => {
    if (lastMutation.hasIndicator) hideLoading()
    lastMutation.hasIndicator = false
  }
  const mutation = usePageMutation<T, Input>(
    (mutation, input) => {
      showLoading()
      lastMutation.hasIndicator = true
      page.untilHidden().then(hideIndicator)
      return withTimeout(30_000, run(mutation, input))
    },
    { idempotent: true, invalidates },
  )
  useBackHandler(mutation.state === 'running' ? 'disabled' : undefined)

  /** Prevents a second request if the user presses the button again while the host opens the next screen. */
  async function mutate(input: Input) {
    if (lastMutation.result && lastMutation.input === input) return lastMutation.result
    lastMutation.result = undefined // outdated, because the new mutation may change the same data
    const result = await mutation.mutate(input)
    if (result.state === 'succeeded') Object.assign(lastMutation, { input, result })
    setTimeout(hideIndicator) // the caller handles the result first, and may return to the host
    return result
  }
  return { mutate, hideIndicator, isRunning: mutation.state === 'running' }
}
