import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { chromium } from 'playwright'
import { build, preview } from 'vite'
import { expect, onTestFinished, test, vi } from 'vitest'
import { hostInPage } from '../dev-host/bench/host-in-page.js'
import { home } from '../dev-host/bench/pages.js'
import { findChromium } from './chromium.mjs'

const sample = (name: string) => JSON.parse(readFileSync(`dev-host/backend/server-driven/${name}.json`, 'utf8'))

test('The built page runs all its own files, takes its pictures and shows its last look, but no script or style from elsewhere', async () => {
  const { address, files } = await serveBuiltPage()
  const browser = await chromium.launch({ executablePath: findChromium() || undefined })
  onTestFinished(() => browser.close())
  const page = await browser.newPage()
  const faults: string[] = []
  page.on('pageerror', error => faults.push(String(error)))
  page.on('console', message => /Security Policy/.test(message.text()) && faults.push(message.text()))

  const reply = home(JSON.stringify({ ...sample('pay-home/generic'), content: sample('gallery/screenshot') }))
  await page.addInitScript(hostInPage, { reply, backendTime: 0, marker: 'Compartir' })
  await page.goto(address)
  for (const file of files) await page.evaluate(`import('${address}assets/${file}')`)
  await page.evaluate(() => {
    const { postMessage } = window.payHost
    window.shared = new Promise(resolve => {
      window.payHost.postMessage = (text: string) => (text.includes('shareImage') ? resolve(text) : postMessage(text))
    })
  })
  await page.getByRole('button', { name: 'Compartir' }).click()
  await page.evaluate(() => window.shared)
  await page.waitForTimeout(1000) // the home is kept
  await page.reload()
  await page.getByRole('button', { name: 'Compartir' }).click()
  expect(faults).toEqual([])

  const hostile = `
    <img src="data:," onerror="payHost.stolen = true">
    <style>body { visibility: hidden }</style>
    <link rel="stylesheet" href="data:text/css,body { visibility: hidden }">`
  await page.evaluate(html => document.body.insertAdjacentHTML('beforeend', html), hostile)
  await expect.poll(() => faults).toHaveLength(3)
  expect(await page.evaluate(() => window.payHost.stolen)).toBeUndefined()
  expect(await page.getByRole('button', { name: 'Compartir' }).isVisible()).toBe(true)
}, 60_000)

async function serveBuiltPage() {
  const outDir = mkdtempSync(join(tmpdir(), 'built-'))
  onTestFinished(() => rmSync(outDir, { recursive: true }))
  vi.stubEnv('NODE_ENV', 'production')
  await build({ logLevel: 'error', build: { outDir } })
  vi.unstubAllEnvs()
  const server = await preview({ build: { outDir }, preview: { port: 0 } })
  onTestFinished(() => server.close())
  const files = readdirSync(join(outDir, 'assets')).filter(name => name.endsWith('.js'))
  return { address: server.resolvedUrls?.local[0] ?? '', files }
}
