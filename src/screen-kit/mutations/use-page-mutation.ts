import { useEffect } from 'react'
import { createStore, useStore } from 'zustand'
import type { RetryHandler } from '../../design-system/press/tap-tracker'
import { blockPressUntil } from '../../design-system/press/use-press'
import { suppressBack } from '../../host-bridge/system-back'
import { equals } from '../../records'
import { usePage, useUniqueOnPage } from '../navigation/use-page'
import { type Mutation, type MutationOptions, type MutationResult, runMutation } from './mutation'
import { NotSentError } from './mutation-errors'
import { paymentPages } from './payment-pages'

/**
 * Returns the state of a mutation, and a function `mutate` that runs it. The pressed button is disabled until the user sees the result:
 *
 *     const save = usePageMutation((mutation, code: string) => mutation.send(changeReferralCode(market, code)), {
 *       invalidates: codeChanged,
 *     })
 *     const press = async () => {
 *       const result = await save.mutate(code)
 *       if (result.state === 'succeeded') page.close()
 *       else showErrorAlert(failureMessage(result, copy.failed))
 *     }
 */
export function usePageMutation<T, Input = void>(
  run: Run<T, Input>,
  { name = 'default', ...options }: Options<T> = {},
): PageMutation<T, Input> {
  const { page } = usePage()
  const shared = page.getOrCreate(`mutation ${name}`, () => ({
    store: createStore<MutationState<T>>(() => ({ state: 'idle' })),
    running: undefined as { readonly input: Input; readonly result: Promise<MutationResult<T>> } | undefined,
    latestMutation: undefined as Mutation<T> | undefined,
  }))
  useUniqueOnPage(`mutations called "${name}". Give one of them another \`name\`.`)

  function mutate(input: Input): Promise<MutationResult<T>> {
    if (shared.running && !equals(shared.running.input, input))
      return Promise.resolve({ state: 'rejected', error: new NotSentError(), canRetry: true })
    shared.running ??= { input, result: start(input) }
    return blockPressUntil(shared.running.result)
  }
  async function start(input: Input) {
    shared.store.setState({ state: 'running' }, true)
    const runOnPage = async (mutation: Mutation<T>) => {
      shared.latestMutation = mutation
      // A late result of an earlier mutation must not replace the state of the latest one.
      mutation.onResult(result => mutation === shared.latestMutation && shared.store.setState(result, true))
      if (!page.isVisible) throw new NotSentError()
      return run(mutation, input)
    }
    const result = await runMutation(page, runOnPage, options)
    await page.untilVisible()
    shared.running = undefined
    return result
  }
  return { ...useStore(shared.store), mutate }
}

type Run<T, Input> = (mutation: Mutation<T>, input: Input) => Promise<T>

interface Options<T> extends MutationOptions<T> {
  /** Required if a page has several mutations. Must be unique on the page, because a component that mounts again continues its mutation. */
  readonly name?: string
}

type PageMutation<T, Input> = MutationState<T> & {
  /** Never rejects: errors are part of the result. While a mutation is running, a call with another input returns the state `rejected`. */
  readonly mutate: (input: Input) => Promise<MutationResult<T>>
}

export type MutationState<T> = MutationResult<T> | { readonly state: 'idle' | 'running' }

/**
 * Runs a mutation once when the page opens, such as a payment that the user has just confirmed. If another page covers this one first, the
 * user has to confirm again. `paymentPages` declares what happens after a failure.
 */
export function useMutationOnOpen<T>(
  name: keyof typeof paymentPages,
  run: Run<T, void>,
  { confirmed, ...options }: OnOpenOptions<T>,
): MutationOnOpen<T> {
  const { page } = usePage()
  const { retry, idempotent } = paymentPages[name]
  const runAndKeepResult: typeof run = mutation => {
    keepResultVisible(mutation)
    return run(mutation)
  }
  const mutation = usePageMutation(runAndKeepResult, { ...options, name, idempotent })
  const start = async () => {
    if (page.wasHidden) {
      await page.untilVisible()
      if (!confirmed) page.close()
    }
    // The last page can't close. It shows an error instead, because `mutate` fails after the user has left the module.
    if (!page.closed) mutation.mutate()
  }
  useEffect(() => page.runOnce(`start ${name}`, start))
  const canRetry = retry && 'canRetry' in mutation && mutation.canRetry
  return { ...mutation, retry: canRetry ? () => retry({ page, mutate: mutation.mutate }) : undefined }
}

/** Ignores the back button for the first second of a result, so that the user reads it. Call it if the result replaces the whole page. */
export function keepResultVisible<T>(mutation: Mutation<T>) {
  mutation.onResult(result => {
    const isPending = result.state === 'unknown' && result.data !== undefined
    if (!isPending) mutation.page.untilVisible().then(suppressBack)
  })
}

interface OnOpenOptions<T> extends Omit<MutationOptions<T>, 'idempotent'> {
  readonly subject: string
  readonly onSuccessAfterClose: (data: T) => unknown
  /** Runs the mutation even if this page is no longer on top, because the user has already confirmed the payment in the host. */
  readonly confirmed?: boolean
}

type MutationOnOpen<T> = MutationState<T> & {
  /** For the retry button. Undefined if the user must not retry. */
  readonly retry: RetryHandler | undefined
}
