import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Page } from './page'

const pageToRestore = { name: 'pockets/wall', argument: '{"id":"7"}' }
const page = { isVisible: true, options: { name: pageToRestore.name, params: pageToRestore } } as unknown as Page

const reload = vi.fn()
const server = vi.fn<(address: string) => Promise<Response>>()
/** Imports the code with new module state, as after a page load. */
async function loadDocument() {
  vi.resetModules()
  const { ChunkLoadError } = await import('../../code-loading/import-with-preload')
  return {
    ...(await import('./reload-document')),
    missingFile: new ChunkLoadError('HTTP 404: https://pay.example/assets/pockets-a1.js'),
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

const successful = async () => new Response('')
const unreachable = () => Promise.reject(new TypeError('Failed to fetch'))

test('reloads the document once if a file is missing, and restores the page', async () => {
  server.mockImplementation(successful)
  const { reloadOnChunkError, missingFile } = await loadDocument()
  void reloadOnChunkError(page, missingFile)
  await vi.waitFor(() => expect(reload).toHaveBeenCalledOnce())

  const next = await loadDocument()
  expect([next.takePageToRestore(), next.takePageToRestore()]).toEqual([pageToRestore, undefined])
  await next.reloadOnChunkError(page, next.missingFile)
  expect(reload).toHaveBeenCalledOnce()
})

test('doesn’t reload the document while a mutation is running on another page', async () => {
  server.mockImplementation(successful)
  const { reloadOnChunkError, missingFile } = await loadDocument()
  const { reloadBlockers } = await import('./reload-blockers')
  reloadBlockers.add({})
  await reloadOnChunkError(page, missingFile)
  expect(reload).not.toHaveBeenCalled()
})

test.each([
  ['the device is offline', unreachable, undefined, page],
  ['the server responds with an error', async () => new Response('', { status: 503 }), undefined, page],
  ['a retry of the import may succeed', successful, new TypeError('Failed to fetch'), page],
  ['the user has left the page', successful, undefined, { ...page, isVisible: false } as Page],
])('doesn’t reload the document if %s', async (_, respond, error, page) => {
  server.mockImplementation(respond)
  const { reloadOnChunkError, missingFile } = await loadDocument()
  await reloadOnChunkError(page, error ?? missingFile)
  expect(reload).not.toHaveBeenCalled()
})
