import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { showOnPage } from '../../dev-host/testing/show-on-page'
import { delay } from '../host-bridge/call-host'
import { PaginatedList } from './paginated-list'
import { createQueryClient } from './query-client'
import { Screen } from './screen/screen'
import { paginatedRequest, usePaginatedQuery } from './use-paginated-query'

const fetch = vi.fn(async () => ({ content: [], last: false }))
const queryClient = createQueryClient()

function EmptyList() {
  const query = usePaginatedQuery(paginatedRequest({ key: ['rows'], firstPageNumber: 1, fetch }), queryClient)
  return <Screen title="Movimientos" onEndReached={query.onEndReached} />
}

test('doesn’t load the page after an empty page until the user scrolls', async () => {
  await showOnPage(<EmptyList />)
  await expect.poll(() => fetch.mock.calls.length).toBe(1)
  await delay(300)
  expect(fetch).toHaveBeenCalledTimes(1)
})

const [payment, fee, earlier] = [
  { id: 2, title: 'Pago' },
  { id: 2, title: 'Comisión' },
  { id: 1, title: 'Depósito' },
]
const movements = paginatedRequest({
  key: ['movements'],
  firstPageNumber: 1,
  fetch: async page => ({
    content: page === 1 ? [payment, fee] : [{ ...payment }, { ...fee }, earlier],
    last: page === 2,
  }),
})

function Movements() {
  const query = usePaginatedQuery(movements, queryClient)
  return (
    <Screen title="Movimientos" onEndReached={query.onEndReached}>
      <PaginatedList query={query} keyExtractor={({ id }) => id} renderItem={({ title }) => title} loading={null} />
    </Screen>
  )
}

test('shows an item only once if the next page repeats it, and shows different items with the same id', async () => {
  await showOnPage(<Movements />)
  const rows = () =>
    page
      .getByRole('listitem')
      .elements()
      .map(row => row.textContent)
  await expect.poll(rows).toEqual(['Pago', 'Comisión', 'Depósito'])
})
