import { type QueryClient, useQuery, useQueryClient } from '@tanstack/react-query'
import { useEffect } from 'react'
import { IdempotencyKeys } from '../../screen-kit/mutations/idempotency-keys'
import { flowState } from '../../screen-kit/navigation/flow-state'
import type { Page } from '../../screen-kit/navigation/page'
import { MissingRouteArgumentError, type RouteParams } from '../../screen-kit/navigation/route'
import { usePage } from '../../screen-kit/navigation/use-page'
import { updateQueryData } from '../../screen-kit/update-query-data'
import type { Pocket } from './records'
import { findPocket } from './requests'

interface SelectedPocketState {
  /** The query client of the pocket's page, shared so that all pages show the same data. */
  queryClient?: QueryClient
  readonly deletion: { readonly keys: IdempotencyKeys; readonly attempts: { count: number } }
}

/** State shared by the page of a pocket and all pages opened from there. */
export const selectedPocketFlow = flowState(
  (): SelectedPocketState => ({ deletion: { keys: new IdempotencyKeys(), attempts: { count: 1 } } }),
)

const queryKey = ['pocket']

export function selectedPocket(_: RouteParams, page: Page): Pocket {
  const pocket = selectedPocketFlow.get(page).queryClient?.getQueryData<Pocket>(queryKey)
  if (!pocket) throw new MissingRouteArgumentError()
  return pocket
}

export const usePocket = (initial: Pocket) =>
  usePocketQuery(useQueryClient(selectedPocketFlow.get(usePage().page).queryClient), initial)

/** Returns the pocket, and shares it with the pages opened from this one. */
export function useSharedPocket(initial: Pocket) {
  const { page } = usePage()
  useEffect(() =>
    page.runOnce('share pocket', () => {
      selectedPocketFlow.get(page).queryClient = page.queryClient
    }),
  )
  return usePocketQuery(page.queryClient, initial)
}

function usePocketQuery(queryClient: QueryClient, initial: Pocket) {
  const query = {
    queryKey,
    initialData: initial,
    // If the pocket has been deleted, the cached data is kept.
    queryFn: async () =>
      (await findPocket(({ id }) => id === initial.id)) ?? queryClient.getQueryData<Pocket>(queryKey) ?? initial,
  }
  return {
    pocket: useQuery(query, queryClient).data,
    refetch: () => queryClient.fetchQuery({ ...query, staleTime: 0 }),
    /** Updates the cached pocket without a request. */
    update: (change: (pocket: Pocket) => Pocket) =>
      updateQueryData(queryClient, query, pocket => pocket && change(pocket)),
  }
}
