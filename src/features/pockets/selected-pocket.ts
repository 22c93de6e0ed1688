import { type QueryClient, useQuery, useQueryClient } from '@tanstack/react-query'
import { useEffect } from 'react'
import { Attempts } from '../../screen-kit/mutations/attempts'
import { flowState } from '../../screen-kit/navigation/flow-state'
import type { Page } from '../../screen-kit/navigation/page'
import { MissingRouteArgumentError, type RouteParams } from '../../screen-kit/navigation/route'
import { usePage } from '../../screen-kit/navigation/use-page'
import type { Pocket } from './records'
import { findPocket } from './requests'

interface SelectedPocketState {
  /** The query client of the page that shows the pocket. Pages opened from there use it too, so that all show the same data. */
  queries?: QueryClient
  readonly deletionAttempts: Attempts
}

/** State shared by the page that shows a pocket and the pages opened from there. */
export const selectedPocketFlow = flowState((): SelectedPocketState => ({ deletionAttempts: new Attempts() }))

/** Gives each deletion of the selected pocket its idempotency key. */
export const deletionAttempts = (page: Page) => selectedPocketFlow.get(page).deletionAttempts

const queryKey = ['pocket']

/** Route input of pages that get no argument: the pocket that the user has opened. */
export function selectedPocket(_: RouteParams, page: Page): Pocket {
  const pocket = selectedPocketFlow.get(page).queries?.getQueryData<Pocket>(queryKey)
  if (!pocket) throw new MissingRouteArgumentError()
  return pocket
}

export const usePocket = (initial: Pocket) =>
  usePocketQuery(useQueryClient(selectedPocketFlow.get(usePage().page).queries), initial)

/** Like `usePocket`, for the page that the user opens first. It shares its data with the pages that are opened from there. */
export function useAndSharePocket(initial: Pocket) {
  const { page } = usePage()
  useEffect(() =>
    page.runOnce('share pocket', () => {
      selectedPocketFlow.get(page).queries = page.queryClient
    }),
  )
  return usePocketQuery(page.queryClient, initial)
}

function usePocketQuery(queries: QueryClient, initial: Pocket) {
  const query = {
    queryKey,
    initialData: initial,
    // A deleted pocket is no longer in the list. Its page then keeps showing the last data.
    queryFn: async () =>
      (await findPocket(({ id }) => id === initial.id)) ?? queries.getQueryData<Pocket>(queryKey) ?? initial,
  }
  return {
    pocket: useQuery(query, queries).data,
    refetch: () => queries.fetchQuery({ ...query, staleTime: 0 }),
    /** Changes the cached data, without a request. */
    update: (change: (pocket: Pocket) => Pocket) =>
      queries.setQueryData<Pocket>(queryKey, pocket => pocket && change(pocket)),
  }
}
