// Measures how fast the built module starts, shows long lists and reacts to input, with a slow CPU and network as on a cheap phone. The
// times depend on this machine, so they are compared with those of a simple page.
import { existsSync, mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { createServer } from 'node:http'
import { tmpdir } from 'node:os'
import { extname, join } from 'node:path'
import { gzipSync } from 'node:zlib'
import { chromium } from 'playwright'
import { build } from 'vite'
import { hostInPage } from '../dev-host/bench/host-in-page.js'
import { fields, home, rows } from '../dev-host/bench/pages.js'
import { findChromium } from './chromium.mjs'

const cpuThrottlingRate = 4
const network = { offline: false, latency: 40, downloadThroughput: 10e6 / 8, uploadThroughput: 10e6 / 8 }
const backendTime = 150
const rounds = Number(process.argv[2] ?? 5)

const outDir = mkdtempSync(join(tmpdir(), 'bench-'))
/** The module is compared with two simple pages: `bare` uses React, and `plain` only uses the DOM. */
const pages = { module: 'module/index.html', bare: 'bare/dev-host/bench/bare-page.html', plain: 'plain' }
const plainPage = 'dev-host/bench/plain-page.html'

async function measureStart() {
  const reply = home(readFileSync('dev-host/backend/server-driven/pay-home/generic.json', 'utf8'))
  const times = { bare: [[], []], module: [[], []] }
  const firstPaints = []
  for (let round = 0; round < rounds; round++)
    for (const name of ['bare', 'module']) {
      const profile = mkdtempSync(join(tmpdir(), 'profile-'))
      for (const starts of times[name])
        await runInBrowser(name, { reply, backendTime, marker: 'Hola' }, { profile }, async page => {
          starts.push(await page.evaluate(() => window.shown))
          const [paint] = await page.evaluate(() => performance.getEntriesByName('first-contentful-paint'))
          if (name === 'module' && paint) firstPaints.push(paint.startTime)
          await page.waitForTimeout(1000) // the browser writes its cache to the profile
        })
      rmSync(profile, { recursive: true, force: true })
    }

  title(`Start of the pay home, compared with a minimal React page plus ${backendTime} ms for the backend`)
  compare('first start', median(times.module[0]), median(times.bare[0]), backendTime)
  compare('next start', median(times.module[1]), median(times.bare[1]), backendTime)
  console.log(`  first paint ${milliseconds(median(firstPaints))}`)
  const html = readFileSync(join(outDir, pages.module), 'utf8')
  const scripts = [...html.matchAll(/="\.\/(.*?\.js)"/g)].map(([, file]) => readFileSync(join(outDir, 'module', file)))
  const size = scripts.reduce((sum, script) => sum + gzipSync(script).length, 0)
  console.log(`  script      ${(size / 1000).toFixed(1)} KB gzip of at most 150, React included`)
}

async function measureLists() {
  title('A server-driven list, from the response until it is painted, compared with plain DOM')
  for (const count of [20, 100, 1000, 3000]) {
    const marker = `Compra ${count} en`
    // The mock backend responds late, so that the module has started before the measurement begins.
    const host = { reply: rows(count), backendTime: 500, marker, since: 'reply' }
    const [module, plain] = await measureBoth(host, page => page.evaluate(() => window.shown))
    compare(`${count} rows`, module, plain)
  }
}

async function measureScrolling() {
  title('Frame time while scrolling fast through 3,000 rows')
  const [module, plain] = await measureBoth(
    { reply: rows(3000), backendTime: 0, marker: 'Compra 3000 en' },
    async page => {
      await page.evaluate(() => window.shown)
      return page.evaluate(async () => {
        let list = document.elementFromPoint(180, 400)
        while (list.clientHeight < 400 || list.scrollHeight < 50 * list.clientHeight) list = list.parentElement
        const frame = () => new Promise(requestAnimationFrame)
        const times = []
        let last = await frame()
        for (let count = 0; count < 31; count++) {
          list.scrollTop += 900
          const now = await frame()
          times.push(now - last)
          last = now
        }
        return times.sort((a, b) => a - b)[15]
      })
    },
  )
  compare('median', module, plain)
}

async function measureTyping() {
  title('Time from a key press until it is painted, with 200 text fields')
  const [module, plain] = await measureBoth({ reply: fields(200), backendTime: 0, marker: 'Total' }, async page => {
    await page.evaluate(() => window.shown)
    await page.locator('input').first().focus()
    const times = []
    for (let key = 0; key < 9; key++) {
      const painted = page.evaluate(
        () =>
          new Promise(resolve => {
            const timed = ({ timeStamp }) => window.painted().then(end => resolve(end - timeStamp))
            document.addEventListener('keydown', timed, { once: true, capture: true })
          }),
      )
      await page.evaluate(() => undefined) // waits until the listener is added
      await page.keyboard.press(String(key + 1))
      times.push(await painted)
    }
    return median(times)
  })
  compare('key press', module, plain)
}

/** Measures the module and the plain page alternately, and returns the median time of each. */
async function measureBoth(host, measure) {
  const times = { module: [], plain: [] }
  for (let round = 0; round < rounds; round++)
    for (const name of ['module', 'plain'])
      await runInBrowser(name, host, {}, async page => times[name].push(await measure(page)))
  return [median(times.module), median(times.plain)]
}

/** Opens a page in a new browser. Its cache is empty, unless `profile` is a browser profile that was used before. */
async function runInBrowser(name, host, { profile = '' }, measure) {
  const context = await chromium.launchPersistentContext(profile, {
    executablePath: findChromium(),
    viewport: { width: 360, height: 740 },
    locale: 'es-CO',
  })
  const [page] = context.pages()
  await page.waitForTimeout(500) // waits until the browser itself has started
  const session = await context.newCDPSession(page)
  await session.send('Network.enable')
  await session.send('Network.emulateNetworkConditions', network)
  await session.send('Emulation.setCPUThrottlingRate', { rate: cpuThrottlingRate })
  await page.addInitScript(hostInPage, host)
  await page.goto(server + pages[name], { waitUntil: 'commit' })
  await measure(page)
  await context.close()
}

const milliseconds = time => `${time.toFixed(0)} ms`.padStart(9)
const median = times => times.toSorted((a, b) => a - b)[times.length >> 1]
const title = text => console.log(`\n${text}`)

/** Prints two times and their ratio. The ratio ignores `fixedTime`, such as the response time of the backend. */
function compare(label, moduleTime, baseline, fixedTime = 0) {
  const ratio = ((moduleTime - fixedTime) / baseline).toFixed(2)
  console.log(`  ${label.padEnd(12)}${milliseconds(moduleTime)}${milliseconds(baseline)}${ratio.padStart(8)} ×`)
}

const mimeTypes = { '.html': 'text/html', '.js': 'text/javascript', '.css': 'text/css', '.svg': 'image/svg+xml' }
const icon =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24"><circle cx="12" cy="12" r="9" fill="teal"/></svg>'
const files = createServer(({ url }, response) => {
  const type = mimeTypes[extname(url)] ?? 'text/html'
  const file = url === '/plain' ? plainPage : join(outDir, url)
  const body = type === mimeTypes['.svg'] ? icon : existsSync(file) ? readFileSync(file) : ''
  const headers = { 'Content-Type': type, 'Content-Encoding': 'gzip', 'Cache-Control': 'max-age=86400' }
  response.writeHead(body ? 200 : 404, headers).end(gzipSync(body))
})
await new Promise(resolve => files.listen(0, '127.0.0.1', resolve))
const server = `http://127.0.0.1:${files.address().port}/`

try {
  for (const [name, input] of [
    ['module', 'index.html'],
    ['bare', 'dev-host/bench/bare-page.html'],
  ])
    await build({ logLevel: 'error', build: { outDir: join(outDir, name), rolldownOptions: { input } } })
  await measureStart()
  await measureLists()
  await measureScrolling()
  await measureTyping()
} finally {
  files.close()
  rmSync(outDir, { recursive: true })
}
