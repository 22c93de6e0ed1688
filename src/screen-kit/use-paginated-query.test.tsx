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

const responses: ((title: string) => void)[] = []
const bills = paginatedRequest({
  key: ['bills'],
  firstPageNumber: 1,
  fetch: () =>
    new Promise<{ content: readonly string[]; last: boolean }>(resolve =>
      responses.push(title => resolve({ content: [title], last: true })),
    ),
})

function Bills() {
  const { items, updatePages } = usePaginatedQuery(bills, queryClient)
  const rename = () => updatePages(page => ({ ...page, content: ['Casa'] }))
  return (
    <button type="button" onClick={rename}>
      {items}
    </button>
  )
}

test('shows a changed row immediately, and keeps it when an earlier request returns the old one', async () => {
  await showOnPage(<Bills />)
  await expect.poll(() => responses.length).toBe(1)
  responses[0]?.('Luz')
  await expect.element(page.getByText('Luz')).toBeVisible()

  void queryClient.invalidateQueries({ queryKey: bills.key })
  await page.getByRole('button').click()
  expect(responses).toHaveLength(3)
  responses[1]?.('Luz')
  await delay(100)
  await expect.element(page.getByText('Casa')).toBeVisible()
  responses[2]?.('Casa nueva')
  await expect.element(page.getByText('Casa nueva')).toBeVisible()
})
