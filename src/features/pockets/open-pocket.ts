import { type QueryClient, useQuery, useQueryClient } from '@tanstack/react-query'
import { useEffect } from 'react'
import { flow } from '../../screen-kit/navigation/flow'
import type { Page } from '../../screen-kit/navigation/page'
import { MissingRouteArgumentError, type RouteInput } from '../../screen-kit/navigation/route'
import { usePage } from '../../screen-kit/navigation/use-page'
import { Attempts } from '../../screen-kit/orders/attempts'
import type { Pocket } from './records'
import { findPocket } from './requests'

interface OpenPocket {
  /** It is read with the page that shows it. The pages above read it there, too: what one of them changes is so on all. */
  queries?: QueryClient
  readonly deletions: Attempts
}

/** The pocket that the user has opened. */
export const openPocket = flow((): OpenPocket => ({ deletions: new Attempts() }))

const queryKey = ['pocket']

/** For pages that are opened without one. */
export function knownOpenPocket(_: RouteInput, page: Page): Pocket {
  const pocket = openPocket.of(page).queries?.getQueryData<Pocket>(queryKey)
  if (!pocket) throw new MissingRouteArgumentError()
  return pocket
}

/** The open pocket as it is now, from what the page has been opened with. */
export const usePocket = (known: Pocket) => usePocketIn(useQueryClient(openPocket.of(usePage().page).queries), known)

/** The same for the page that shows it. */
export function useOpenedPocket(known: Pocket) {
  const { page } = usePage()
  useEffect(() =>
    page.once('open pocket', () => {
      openPocket.of(page).queries = page.queries
    }),
  )
  return usePocketIn(page.queries, known)
}

function usePocketIn(queries: QueryClient, known: Pocket) {
  const query = {
    queryKey,
    initialData: known,
    // One that was deleted stays as it was.
    queryFn: async () =>
      (await findPocket(({ id }) => id === known.id)) ?? queries.getQueryData<Pocket>(queryKey) ?? known,
  }
  return {
    pocket: useQuery(query, queries).data,
    readAnew: () => queries.fetchQuery({ ...query, staleTime: 0 }),
    /** Shows it as it has become. */
    change: (change: (pocket: Pocket) => Pocket) =>
      queries.setQueryData<Pocket>(queryKey, pocket => pocket && change(pocket)),
  }
}
