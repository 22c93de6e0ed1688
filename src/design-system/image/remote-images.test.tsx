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

const picture = () => new Response('<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>', svg)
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

test('An illustration is asked for by its key, downloaded once for all who show it, and kept as a file', async () => {
  server.mockImplementation(async address =>
    address === '/api/ms/core-lottie/name/ZELPY-POCKET-LANDING'
      ? Response.json({ url: 'https://assets.mx/landing.svg' })
      : picture(),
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

test('An illustration is shown, and not kept, where the host has no place for it', async () => {
  connectToHost(null)
  server.mockImplementation(async address =>
    String(address).startsWith('/api') ? Response.json({ url: 'https://assets.mx/a.svg' }) : picture(),
  )
  await show(<RemoteAssetImage assetKey="ZELPY-HOMELESS" alt="Casa" width={40} height={40} />, 'Casa')
  expect(await keys()).toEqual([])
})

test('An illustration that was kept is shown without its service', async () => {
  await files.write(fileOf('ZELPY-KEPT-CO-ES'), await picture().blob())
  await show(<RemoteAssetImage assetKey="ZELPY-KEPT" alt="Luz" width={40} height={40} />, 'Luz')
  expect(server).not.toHaveBeenCalled()
})

test('A kept illustration that is damaged is fetched again', async () => {
  const file = fileOf('ZELPY-DAMAGED-CO-ES')
  await files.write(file, new Blob(['<svg'], { type: 'image/svg+xml' }))
  server.mockImplementation(async address =>
    String(address).startsWith('/api') ? Response.json({ url: 'https://assets.mx/a.svg' }) : picture(),
  )
  await show(<RemoteAssetImage assetKey="ZELPY-DAMAGED" alt="Agua" width={40} height={40} />, 'Agua')
  const kept = (await files.read(file))?.content as Blob // pictures are kept as such
  expect(await kept.text()).toBe(await picture().text())
})

test.each([{}, { color: 'red' }])(
  'A picture of the backend is shown from its address with %o, and left to the browser',
  async look => {
    const url = `data:image/svg+xml,${encodeURIComponent(await picture().text())}`
    await show(<CachedUrlImage url={url} alt="Gas" width={40} height={40} {...look} />, 'Gas')
    const image = page.getByRole('img', { name: 'Gas' })
    await expect.element(image).toBeInTheDocument()
    await expect.element(image).toHaveAttribute('src', url)
    expect(server).not.toHaveBeenCalled()
    expect(await keys()).toEqual([])
  },
)

test.each(['', 'data:image/svg+xml,<svg'])('An icon stands for a picture that isn’t there: "%s"', async url => {
  root.render(<CachedUrlImage url={url} alt="Nada" width={40} height={40} />)
  await expect.element(page.getByRole('img', { name: 'Nada' })).toBeVisible()
  await expect.element(page.getByRole('img', { name: 'Nada' })).not.toHaveAttribute('src')
})

test.each([
  ['has no such key', () => new Response('', { status: 404 })],
  ['gives no address', () => Response.json({ url: '' })],
  ['answers something else', () => Response.json(['https://x.mx/a.svg'])],
  [
    'gives the address of a missing file',
    (asked: number) => (asked === 1 ? Response.json({ url: '/a' }) : new Response('', { status: 404 })),
  ],
])('An icon stands for an illustration when the service %s', async (_, answer) => {
  server.mockImplementation(async () => answer(server.mock.calls.length))
  root.render(<RemoteAssetImage assetKey="ZELPY-GONE" alt="Nada" width={40} height={40} />)
  await expect.element(page.getByRole('img', { name: 'Nada' })).not.toHaveAttribute('src')
  expect(await keys()).toEqual([])
})

/** Draws the pictures and waits until each is there. */
async function show(pictures: ReactNode, ...names: string[]) {
  root.render(pictures)
  for (const name of names) await expect.element(page.getByRole('img', { name })).toHaveAttribute('src')
}

/** A host that says where files are kept, and nothing else. */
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
