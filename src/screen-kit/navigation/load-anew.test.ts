import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Page } from './page'

const file = 'https://pay.example/assets/pockets-a1.js'
const failure = new TypeError(`Failed to fetch dynamically imported module: ${file}`)
const wanted = { name: 'pockets/wall', argument: '{"id":"7"}' }
const page = { isCurrent: true, options: { name: wanted.name, given: wanted } } as unknown as Page

const reload = vi.fn()
const server = vi.fn<(address: string) => Promise<Response>>()
/** What a document knows when it is loaded. */
async function loadDocument() {
  vi.resetModules()
  return import('./load-anew')
}

beforeEach(() => {
  const history = { state: null, replaceState: (state: null) => Object.assign(history, { state }) }
  vi.stubGlobal('history', history)
  vi.stubGlobal('location', { href: 'https://pay.example/', reload })
  vi.stubGlobal('fetch', server)
})
afterEach(() => {
  vi.unstubAllGlobals()
  vi.resetAllMocks()
})

const found = async () => new Response('', { headers: { 'Content-Type': 'text/html' } })
const missing = async (address: string) => (address === file ? new Response('', { status: 404 }) : found())
const unreachable = () => Promise.reject(new TypeError('Failed to fetch'))

test.each([
  ['a file that is gone', missing],
  ['a server that gives its first page for all that it lacks', found],
])('after %s the module loads itself anew, once, and knows which page was wanted', async (_, answer) => {
  server.mockImplementation(answer)
  const { loadAnewFor } = await loadDocument()
  void loadAnewFor(page, failure)
  await vi.waitFor(() => expect(reload).toHaveBeenCalledOnce())

  const next = await loadDocument()
  expect([next.takeWantedPage(), next.takeWantedPage()]).toEqual([wanted, undefined])
  await next.loadAnewFor(page, failure)
  expect(reload).toHaveBeenCalledOnce()
})

test('the module stays as it is while an order is under way below', async () => {
  server.mockImplementation(missing)
  const { loadAnewFor } = await loadDocument()
  const { unfinished } = await import('../orders/unfinished')
  unfinished.add({})
  await loadAnewFor(page, failure)
  expect(reload).not.toHaveBeenCalled()
})

test.each([
  ['the connection is broken', unreachable, failure, page],
  ['the server has failed', async () => new Response('', { status: 503 }), failure, page],
  ['the code itself fails', missing, new Error('no'), page],
  ['the page was left', missing, failure, { ...page, isCurrent: false } as Page],
])('the module stays as it is when %s', async (_, answer, error, page) => {
  server.mockImplementation(answer)
  const { loadAnewFor } = await loadDocument()
  await loadAnewFor(page, error)
  expect(reload).not.toHaveBeenCalled()
})
