import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Page } from './page'

const wanted = { name: 'pockets/wall', argument: '{"id":"7"}' }
const page = { isCurrent: true, options: { name: wanted.name, params: wanted } } as unknown as Page

const reload = vi.fn()
const server = vi.fn<(address: string) => Promise<Response>>()
/** What a document knows when it is loaded. */
async function loadDocument() {
  vi.resetModules()
  const { ChunkLoadError } = await import('../../code-loading/import-with-preload')
  return {
    ...(await import('./reload-document')),
    lost: new ChunkLoadError('HTTP 404: https://pay.example/assets/pockets-a1.js'),
  }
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

const found = async () => new Response('')
const unreachable = () => Promise.reject(new TypeError('Failed to fetch'))

test('for a file that is lost the module loads itself anew, once, and knows which page was wanted', async () => {
  server.mockImplementation(found)
  const { reloadDocumentFor, lost } = await loadDocument()
  void reloadDocumentFor(page, lost)
  await vi.waitFor(() => expect(reload).toHaveBeenCalledOnce())

  const next = await loadDocument()
  expect([next.takePageToRestore(), next.takePageToRestore()]).toEqual([wanted, undefined])
  await next.reloadDocumentFor(page, next.lost)
  expect(reload).toHaveBeenCalledOnce()
})

test('the module stays as it is while an order is under way below', async () => {
  server.mockImplementation(found)
  const { reloadDocumentFor, lost } = await loadDocument()
  const { reloadBlockers } = await import('../mutations/reload-blockers')
  reloadBlockers.add({})
  await reloadDocumentFor(page, lost)
  expect(reload).not.toHaveBeenCalled()
})

test.each([
  ['the connection is broken', unreachable, undefined, page],
  ['the server has failed', async () => new Response('', { status: 503 }), undefined, page],
  ['the file may still come', found, new TypeError('Failed to fetch'), page],
  ['the page was left', found, undefined, { ...page, isCurrent: false } as Page],
])('the module stays as it is when %s', async (_, answer, error, page) => {
  server.mockImplementation(answer)
  const { reloadDocumentFor, lost } = await loadDocument()
  await reloadDocumentFor(page, error ?? lost)
  expect(reload).not.toHaveBeenCalled()
})
