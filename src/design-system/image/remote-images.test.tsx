import { clear, keys } from 'idb-keyval'
import type { ReactNode } from 'react'
import { createRoot } from 'react-dom/client'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { connect } from '../../host-bridge/connection'
import { files } from '../../host-bridge/files'
import type { HostPort } from '../../host-bridge/port'
import { remoteAssetCacheKey } from '../remote-assets/remote-asset-cache-key'
import { CachedUrlImage } from './cached-url-image'
import { RemoteAssetImage } from './remote-asset-image'

const svgResponse = () => new Response('<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>', svg)
const svg = { headers: { 'Content-Type': 'image/svg+xml' } }
const fileOf = (name: string) => `/cache/pay_quillmore/assets/${remoteAssetCacheKey(name)}`

const server = vi.fn<typeof fetch>()
let root: ReturnType<typeof createRoot>

beforeEach(async () => {
  await clear()
  connectToHost()
  vi.stubGlobal('fetch', server)
  root = createRoot(document.body.appendChild(document.createElement('div')))
})
afterEach(() => {
  root.unmount()
  server.mockReset()
  vi.unstubAllGlobals()
})

// The first test, because the module remembers the cache directory.
test('shows an illustration without storing it if the host has no cache directory', async () => {
  connectToHost(null)
  server.mockImplementation(async address =>
    String(address).startsWith('/api') ? Response.json({ url: 'https://assets.mx/a.svg' }) : svgResponse(),
  )
  await show(<RemoteAssetImage assetKey="ZELPY-HOMELESS" alt="Casa" width={40} height={40} />, 'Casa')
  expect(await keys()).toEqual([])
})

test('downloads an illustration once for several components, and stores it as a file', async () => {
  server.mockImplementation(async address =>
    address === '/api/ms/core-lottie/name/ZELPY-POCKET-LANDING'
      ? Response.json({ url: 'https://assets.mx/landing.svg' })
      : svgResponse(),
  )
  await show(
    <>
      <RemoteAssetImage assetKey="ZELPY-POCKET-LANDING" alt="Bolsillos" width={40} height={40} />
      <RemoteAssetImage assetKey="ZELPY-POCKET-LANDING" alt="Ahorro" width={40} height={40} />
    </>,
    'Bolsillos',
    'Ahorro',
  )

  expect(server.mock.calls).toEqual([
    [
      '/api/ms/core-lottie/name/ZELPY-POCKET-LANDING',
      {
        headers: {
          'Content-type': 'application/json',
          Accept: 'application/json',
          'Accept-Language': 'ES',
          country: 'CO',
        },
      },
    ],
    ['https://assets.mx/landing.svg'],
  ])
  expect(await keys()).toEqual([fileOf('ZELPY-POCKET-LANDING-CO-ES')])
})

test('shows a stored illustration without a request', async () => {
  await files.write(fileOf('ZELPY-KEPT-CO-ES'), await svgResponse().blob())
  await show(<RemoteAssetImage assetKey="ZELPY-KEPT" alt="Luz" width={40} height={40} />, 'Luz')
  expect(server).not.toHaveBeenCalled()
})

test('downloads an illustration again if the stored file is damaged', async () => {
  const file = fileOf('ZELPY-DAMAGED-CO-ES')
  await files.write(file, new Blob(['<svg'], { type: 'image/svg+xml' }))
  server.mockImplementation(async address =>
    String(address).startsWith('/api') ? Response.json({ url: 'https://assets.mx/a.svg' }) : svgResponse(),
  )
  await show(<RemoteAssetImage assetKey="ZELPY-DAMAGED" alt="Agua" width={40} height={40} />, 'Agua')
  const stored = (await files.read(file))?.content as Blob // images are stored as blobs
  expect(await stored.text()).toBe(await svgResponse().text())
})

test.each([{}, { color: 'red' }])(
  'loads an image from its URL with the props %o, and leaves caching to the browser',
  async imageProps => {
    const url = `data:image/svg+xml,${encodeURIComponent(await svgResponse().text())}`
    await show(<CachedUrlImage url={url} alt="Gas" width={40} height={40} {...imageProps} />, 'Gas')
    const image = page.getByRole('img', { name: 'Gas' })
    await expect.element(image).toBeInTheDocument()
    await expect.element(image).toHaveAttribute('src', url)
    expect(server).not.toHaveBeenCalled()
    expect(await keys()).toEqual([])
  },
)

test.each(['', 'data:image/svg+xml,<svg'])('shows an icon if the image URL "%s" is invalid', async url => {
  root.render(<CachedUrlImage url={url} alt="Nada" width={40} height={40} />)
  await expect.element(page.getByRole('img', { name: 'Nada' })).toBeVisible()
  await expect.element(page.getByRole('img', { name: 'Nada' })).not.toHaveAttribute('src')
})

test.each([
  ['has no such key', () => new Response('', { status: 404 })],
  ['returns no URL', () => Response.json({ url: '' })],
  ['returns an unexpected response', () => Response.json(['https://x.mx/a.svg'])],
  [
    'returns the URL of a missing file',
    (requestCount: number) => (requestCount === 1 ? Response.json({ url: '/a' }) : new Response('', { status: 404 })),
  ],
])('shows an icon instead of the illustration if the service %s', async (_, respond) => {
  server.mockImplementation(async () => respond(server.mock.calls.length))
  root.render(<RemoteAssetImage assetKey="ZELPY-GONE" alt="Nada" width={40} height={40} />)
  await expect.element(page.getByRole('img', { name: 'Nada' })).not.toHaveAttribute('src')
  expect(await keys()).toEqual([])
})

/** Renders images and waits until they have loaded. */
async function show(images: ReactNode, ...names: string[]) {
  root.render(images)
  for (const name of names) await expect.element(page.getByRole('img', { name })).toHaveAttribute('src')
}

/** Connects a host that replies to every call with its cache directory. */
function connectToHost(directory: string | null = '/cache') {
  const port: HostPort = {
    onmessage: null,
    postMessage: text =>
      port.onmessage?.(
        new MessageEvent('message', { data: JSON.stringify({ id: JSON.parse(text).id, result: directory }) }),
      ),
  }
  connect(port)
}
