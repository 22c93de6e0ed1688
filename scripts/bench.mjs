// Measures production builds in Chromium. Times differ from machine to machine, so each stands beside its yardstick, taken in
// turns with it.
import { mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { gzipSync } from 'node:zlib'
import { chromium } from 'playwright'
import { build, preview } from 'vite'
import { findChromium } from './chromium.mjs'

/** Each is built by itself, as the module is for its host. */
const pages = { module: 'index.html', bare: 'dev-host/bench/bare-page.html', benchmarks: 'dev-host/bench/index.html' }

async function coldStart() {
  const starts = { bare: [], module: [] }
  for (let round = 0; round < 15; round++)
    for (const name of ['bare', 'module'])
      starts[name].push(
        await onNewPage(page => page.evaluate(address => benchmarks.coldStart(address), addressOf(name))),
      )

  title('Cold start, from navigation until the pay home stands, beside a bare React page')
  const [bare, module] = [starts.bare, starts.module].map(starts =>
    starts.map(({ time }) => time).toSorted((a, b) => a - b),
  )
  compare('median', module[7], bare[7])
  compare('best', module[0], bare[0])
  const sizes = starts.module[0].scripts.map(
    address => gzipSync(readFileSync(join(outDir, new URL(address).pathname))).length,
  )
  console.log(
    `  script      ${(sizes.reduce((sum, size) => sum + size) / 1000).toFixed(1)} KB gzip of at most 150, React included`,
  )
}

async function serverDrivenPages() {
  title('A server-driven page, from its JSON text until it is laid out, beside plain DOM calls for the same page')
  for (const cells of [100, 1000, 3000]) {
    const { engine, plain } = await onNewPage(page => page.evaluate(cells => benchmarks.drawPage(cells), cells))
    compare(`${cells} cells`, engine, plain)
  }
}

async function typing() {
  title('A key in a server-driven form with 200 fields, beside one in a page with a single plain input')
  const { form, plain, drawn } = await onNewPage(page => page.evaluate(() => benchmarks.typeKey(200)))
  compare('a key', form, plain)
  console.log(`  drawn again: ${drawn.length} of 202 components (${drawn.join(', ')})`)
}

/** In a context of its own, which has nothing cached. */
async function onNewPage(run) {
  const context = await browser.newContext({ viewport: { width: 360, height: 740 }, locale: 'es-MX' })
  const page = await context.newPage()
  await page.goto(addressOf('benchmarks'))
  await page.waitForFunction(() => window.benchmarks)
  const result = await run(page)
  await context.close()
  return result
}

const addressOf = name => `${server.resolvedUrls.local[0]}${name}/${pages[name]}`
const title = text => console.log(`\n${text}`)

function compare(what, ours, yardstick) {
  const times = [ours, yardstick].map(time => `${time.toFixed(1)} ms`.padStart(10)).join('')
  console.log(`  ${what.padEnd(12)}${times}${(ours / yardstick).toFixed(2).padStart(8)} ×`)
}

const outDir = mkdtempSync(join(tmpdir(), 'bench-'))
for (const [name, input] of Object.entries(pages))
  await build({
    logLevel: 'error',
    build: { outDir: join(outDir, name), emptyOutDir: true, rolldownOptions: { input } },
  })
const server = await preview({ logLevel: 'error', build: { outDir }, preview: { port: 0 } })
const browser = await chromium.launch({ executablePath: findChromium() || undefined })
try {
  await coldStart()
  await serverDrivenPages()
  await typing()
} finally {
  await browser.close()
  await server.close()
  rmSync(outDir, { recursive: true })
}
