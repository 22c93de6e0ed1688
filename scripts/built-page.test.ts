/*
 * Builds the app in production mode, serves the result with Vite's preview server and drives it in
 * real browsers through Playwright. The `beforeAll` hook fills `address` and `files`, which the
 * tests read. Each test opens its own browser, registers `hostInPage` and its other hooks, and
 * only then goes to the address, because init scripts take effect at the next navigation.
 */
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { chromium, type Route } from 'playwright'
import { build, preview } from 'vite'
import { beforeAll, describe, expect, onTestFinished, test, vi } from 'vitest'
import { hostInPage } from '../dev-host/bench/host-in-page.js'
import { home, rows } from '../dev-host/bench/pages.js'
import { findChromium } from './chromium.mjs'

const sample = (name: string) => JSON.parse(readFileSync(`dev-host/backend/server-driven/${name}.json`, 'utf8'))
const reply = home(JSON.stringify({ ...sample('pay-home/generic'), content: sample('gallery/screenshot') }))

let address = ''
let files: string[] = []
beforeAll(async () => {
  const outDir = mkdtempSync(join(tmpdir(), 'built-'))
  // Vitest runs with its own NODE_ENV, which Vite's build would adopt. The stub has to be in place
  // before `build` starts.
  vi.stubEnv('NODE_ENV', 'production')
  await build({ logLevel: 'error', build: { outDir } })
  vi.unstubAllEnvs()
  // Port 0 lets the system choose a free port, so the address is known only after the server has
  // started.
  const server = await preview({ build: { outDir }, preview: { port: 0 } })
  address = server.resolvedUrls?.local[0] ?? ''
  files = readdirSync(join(outDir, 'assets')).filter(name => name.endsWith('.js'))
  // Vitest runs the returned function after the last test. The server is closed before the folder
  // that it serves is deleted.
  return async () => {
    await server.close()
    rmSync(outDir, { recursive: true })
  }
}, 60_000)

/** The oldest WebView is only tested if scripts/oldest-chromium.mjs could download it. */
const browsers = { 'current Chromium': findChromium() ?? '', 'Chromium 108': process.env.OLDEST_CHROMIUM }

// Only an undefined path removes a browser. Current Chromium therefore stays in the list even if
// `findChromium` finds nothing, and `openPage` then leaves the choice to Playwright.
describe.each(Object.entries(browsers).filter(([, path]) => path !== undefined))(
  'built page in %s',
  { timeout: 60_000 },
  (_, executablePath) => {
    test('loads all its files, takes screenshots and shows its snapshot, but blocks scripts and styles from other sources', async () => {
      const page = await openPage(executablePath)
      const errors: string[] = []
      // The listeners belong to the Playwright page, not to the loaded document, so they also
      // collect errors after the reload below.
      page.on('pageerror', error => errors.push(String(error)))
      page.on('console', message => /Security Policy/.test(message.text()) && errors.push(message.text()))

      await page.addInitScript(hostInPage, { reply, backendTime: 0, marker: 'Compartir' })
      await page.goto(address)
      // Imports every built script, including those that the home page wouldn't request by itself,
      // so that a file that can't be loaded fails the test.
      for (const file of files) await page.evaluate(`import('${address}assets/${file}')`)
      // Must run before the click. The wrapper keeps the message with the screenshot from the host
      // and resolves `window.shared` with it, while other messages pass through.
      await page.evaluate(() => {
        const { postMessage } = window.payHost
        window.shared = new Promise(resolve => {
          window.payHost.postMessage = (text: string) =>
            text.includes('shareImage') ? resolve(text) : postMessage(text)
        })
      })
      await page.getByRole('button', { name: 'Compartir' }).click()
      await page.evaluate(() => window.shared)
      await page.waitForTimeout(1000) // the module saves the home page for the next start
      await page.reload()
      await page.getByRole('button', { name: 'Compartir' }).click()
      expect(errors).toEqual([])

      // Each of the three elements breaks the policy once: an inline event handler, an inline
      // style and a stylesheet from a data URL. The image can't be decoded, which would trigger
      // its handler. A script element wouldn't prove anything, because browsers don't run scripts
      // that are inserted as HTML.
      const injectedHtml = `
    <img src="data:," onerror="payHost.stolen = true">
    <style>body { visibility: hidden }</style>
    <link rel="stylesheet" href="data:text/css,body { visibility: hidden }">`
      await page.evaluate(html => document.body.insertAdjacentHTML('beforeend', html), injectedHtml)
      await expect.poll(() => errors).toHaveLength(3)
      expect(await page.evaluate(() => window.payHost.stolen)).toBeUndefined()
      expect(await page.getByRole('button', { name: 'Compartir' }).isVisible()).toBe(true)
    })

    test('a page that sends a payment when it opens sends it only once if the WebView crashes and the host reopens the page', async () => {
      const page = await openPage(executablePath)
      const payments: string[] = []
      // The list lives in the test process and the exposed function survives navigation, so
      // payments from before and after the reload are counted together.
      await page.exposeFunction('reportPayment', (message: string) => payments.push(message))

      const pay = { type: 'http-request', data: { path: 'transfers', method: 'POST', params: { amount: 50 } } }
      const reply = JSON.stringify({ ...JSON.parse(rows(1)), events: [{ type: 'show', action: pay }] })
      const path = 'account-basics/version=1&country=CO&flow=any'
      await page.addInitScript(hostInPage, { reply, backendTime: 0, marker: 'Compra', path })
      await page.addInitScript(() => {
        const { postMessage } = window.payHost
        window.payHost.postMessage = (text: string) => {
          // Both conditions are needed to tell the payment from other messages: the method and the
          // path `transfers` from `pay`.
          const isPayment = JSON.parse(text).method === 'makeRequestMethod' && text.includes('transfers')
          return isPayment ? window.reportPayment(text) : postMessage(text) // the response is lost in the crash
        }
      })
      await page.goto(address)
      await expect.poll(() => payments, { timeout: 10_000 }).toHaveLength(1)

      await page.reload()
      await page.getByText('Compra 1').waitFor()
      // Gives a second payment time to arrive. Without the wait, the count could be checked too
      // early and still be 1.
      await page.waitForTimeout(1000)
      expect(payments).toHaveLength(1)
    })

    test.each([
      ['a script that fails to load', '**/sdui-page-*.js', (route: Route) => route.abort()],
      [
        'a stylesheet for which the server returns an HTML page',
        '**/lazy-widgets-*.css',
        (route: Route) => route.fulfill({ body: '<html>', contentType: 'text/html' }),
      ],
    ])('loads %s when the user retries', async (_, file, fail) => {
      const page = await openPage(executablePath)
      const path = 'account-basics/version=1&country=CO&flow=any'
      await page.addInitScript(hostInPage, { reply, backendTime: 0, marker: 'Compartir', path })
      // The route handler reads this variable at each request, so it must change before the click
      // on the retry button.
      let isOffline = true
      await page.route(file, route => (isOffline ? fail(route) : route.continue()))
      await page.goto(address)
      const retry = page.getByRole('button', { name: 'Reintentar' })
      await retry.waitFor()
      isOffline = false
      await retry.click()
      await page.getByRole('button', { name: 'Compartir' }).waitFor()
    })
  },
)

/**
 * A new browser for each test means that no saved home page or pending payment carries over from
 * another test. It is also closed if the test fails.
 */
async function openPage(executablePath?: string) {
  const browser = await chromium.launch({ executablePath: executablePath || undefined, args: ['--disable-gpu'] })
  onTestFinished(() => browser.close())
  return browser.newPage({ locale: 'es-MX' })
}
