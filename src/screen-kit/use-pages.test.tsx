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

test('Where no page has rows and none is the last, a list gives up asking', async () => {
  await showOnPage(<EmptyList />)
  await expect.poll(() => fetch.mock.calls.length).toBeGreaterThan(1)
  await after(300)
  expect(fetch.mock.calls.length).toBeLessThan(5)
})
