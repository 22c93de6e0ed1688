// Measures the production build in Chromium. Times differ from machine to machine, so each stands beside its yardstick,
// taken in the same run.
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { chromium } from 'playwright'
import { build, preview } from 'vite'
import { findChromium } from './chromium.mjs'

/** Each gives rows of [what, our milliseconds, those of the yardstick]. */
const benchmarks = {
  'A server-driven page, from its JSON text until it is laid out, beside plain DOM calls for the same page':
    async page => {
      const rows = []
      for (const cells of [100, 1000, 3000]) {
        const { engine, plain } = await page.evaluate(cells => window.benchmarks.drawPage(cells), cells)
        rows.push([`${cells} cells`, engine, plain])
      }
      return rows
    },
}

const outDir = mkdtempSync(join(tmpdir(), 'bench-'))
const built = { logLevel: 'error', build: { outDir, rollupOptions: { input: 'dev-host/bench/index.html' } } }
await build(built)
const server = await preview({ ...built, preview: { port: 0 } })
const browser = await chromium.launch({ executablePath: findChromium() || undefined })
try {
  const page = await browser.newPage({ viewport: { width: 360, height: 740 } })
  await page.goto(`${server.resolvedUrls.local[0]}dev-host/bench/`)
  await page.waitForFunction(() => window.benchmarks)
  for (const [title, run] of Object.entries(benchmarks)) {
    console.log(`\n${title}`)
    for (const [what, ours, yardstick] of await run(page)) {
      const times = [ours, yardstick].map(time => `${time.toFixed(1)} ms`.padStart(10)).join('')
      console.log(`  ${what.padEnd(12)}${times}${(ours / yardstick).toFixed(2).padStart(8)} ×`)
    }
  }
} finally {
  await browser.close()
  await server.close()
  rmSync(outDir, { recursive: true })
}
