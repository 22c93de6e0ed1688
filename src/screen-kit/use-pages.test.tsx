import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { showOnPage } from '../../dev-host/testing/show-on-page'
import { delay } from '../host-bridge/call-host'
import { PagedList } from './paged-list'
import { newQueries } from './queries'
import { Screen } from './screen/screen'
import { contentPages, usePages } from './use-pages'

const fetch = vi.fn(async () => ({ content: [], last: false }))
const queries = newQueries()

function EmptyList() {
  const pages = usePages(contentPages({ key: ['rows'], firstPage: 1, fetch }), queries)
  return <Screen title="Movimientos" onEnd={pages.atEnd} />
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
const movements = contentPages({
  key: ['movements'],
  firstPage: 1,
  fetch: async page => ({
    content: page === 1 ? [payment, fee] : [{ ...payment }, { ...fee }, earlier],
    last: page === 2,
  }),
})

function Movements() {
  const pages = usePages(movements, queries)
  return (
    <Screen title="Movimientos" onEnd={pages.atEnd}>
      <PagedList pages={pages} keyOf={({ id }) => id} row={({ title }) => title} loading={null} />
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
