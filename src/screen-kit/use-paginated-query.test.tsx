import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { showOnPage } from '../../dev-host/testing/show-on-page'
import { delay } from '../host-bridge/call-host'
import { PaginatedList } from './paginated-list'
import { createQueryClient } from './query-client'
import { Screen } from './screen/screen'
import { paginatedRequest, usePaginatedQuery } from './use-paginated-query'

const fetch = vi.fn(async () => ({ content: [], last: false }))
const queries = createQueryClient()

function EmptyList() {
  const pages = usePaginatedQuery(paginatedRequest({ key: ['rows'], firstPage: 1, fetch }), queries)
  return <Screen title="Movimientos" onEndReached={pages.onEndReached} />
}

test('A list whose page has no rows doesn’t ask for more by itself, also where that page isn’t the last', async () => {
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
  firstPage: 1,
  fetch: async page => ({
    content: page === 1 ? [payment, fee] : [{ ...payment }, { ...fee }, earlier],
    last: page === 2,
  }),
})

function Movements() {
  const pages = usePaginatedQuery(movements, queries)
  return (
    <Screen title="Movimientos" onEndReached={pages.onEndReached}>
      <PaginatedList query={pages} keyExtractor={({ id }) => id} renderItem={({ title }) => title} loading={null} />
    </Screen>
  )
}

test('A row that comes again with the next page is shown once, and one that only shares its id beside it', async () => {
  await showOnPage(<Movements />)
  const rows = () =>
    page
      .getByRole('listitem')
      .elements()
      .map(row => row.textContent)
  await expect.poll(rows).toEqual(['Pago', 'Comisión', 'Depósito'])
})
