import { expect, test, vi } from 'vitest'
import { showOnPage } from '../../dev-host/testing/show-on-page'
import { after } from '../host-bridge/call-host'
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
  await after(300)
  expect(fetch).toHaveBeenCalledTimes(1)
})
