import { hideLoading, showLoading } from '../../host-bridge/alerts'
import { withTimeout } from '../../host-bridge/call-host'
import type { Mutation, MutationResult } from '../../screen-kit/mutations/mutation'
import { usePageMutation } from '../../screen-kit/mutations/use-page-mutation'
import { blockExit } from '../../screen-kit/navigation/exit'
import { useExitHandler, usePage } from '../../screen-kit/navigation/use-page'
import { rewardsChanged } from './rewards-changed'

/**
 * Like `useMutation`, but covers the page with the host's loading indicator and keeps the user on it until the mutation has ended.
 * Screens pass `isRunning` to `sending`, because the indicator may appear late. After a success, an equal input returns the same result
 * without another request, because the page stays open until the host opens the next screen.
 */
export function useMutationWithLoading<T, Input = void>(
  run: (mutation: Mutation<T>, input: Input) => Promise<T>,
  invalidates = rewardsChanged,
) {
  const { page } = usePage()
  const last = page.getOrCreate<{ input?: Input; done?: MutationResult<T>; hasIndicator?: boolean }>(
    'last mutation',
    () => ({}),
  )
  const hideIndicator = () => {
    if (last.hasIndicator) hideLoading()
    last.hasIndicator = false
  }
  const mutation = usePageMutation<T, Input>(
    (mutation, input) => {
      showLoading()
      last.hasIndicator = true
      page.untilHidden().then(hideIndicator)
      return withTimeout(30_000, run(mutation, input))
    },
    { idempotent: true, invalidates },
  )
  useExitHandler(mutation.state === 'running' ? blockExit : undefined)

  async function mutate(input: Input) {
    if (last.done && last.input === input) return last.done
    last.done = undefined // a mutation with an unknown result may have changed the same data
    const result = await mutation.mutate(input)
    if (result.state === 'succeeded') Object.assign(last, { input, done: result })
    setTimeout(hideIndicator)
    return result
  }
  return { mutate, hideIndicator, isRunning: mutation.state === 'running' }
}
