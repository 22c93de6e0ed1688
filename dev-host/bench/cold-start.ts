import { DevelopmentHost } from '../host/development-host'
import { translate } from '../host/texts'

/**
 * Opens a page in a frame, as a host does, until its heading stands. Gives the milliseconds since its navigation, and the
 * scripts that were loaded by then.
 */
export async function coldStart(address: string) {
  const frame = document.createElement('iframe')
  frame.src = address
  frame.width = '360'
  frame.height = '740'
  const host = new DevelopmentHost()
  window.addEventListener('message', ({ source, data }) => {
    if (source !== frame.contentWindow || data?.payModule !== 'hello') return
    const { port1, port2 } = new MessageChannel()
    host.connect(port1)
    frame.contentWindow?.postMessage({ payModule: 'port' }, location.origin, [port2])
  })
  await translate([], 'es') // a host has its texts at hand
  document.body.append(frame)

  const page = await documentOf(frame)
  await new Promise<void>((resolve, reject) => {
    setTimeout(() => reject(new Error(`Nothing stands at ${address}`)), 60_000)
    const look = () => page.querySelector('h1') && resolve()
    new MutationObserver(look).observe(page, { childList: true, subtree: true })
    look()
  })
  page.body.getBoundingClientRect() // its layout counts too
  const { performance } = page.defaultView ?? window
  const loaded = performance.getEntriesByType('resource').map(({ name }) => name)
  return { time: performance.now(), scripts: loaded.filter(name => name.endsWith('.js')) }
}

/** The frame's own, which takes the place of an empty one. */
async function documentOf(frame: HTMLIFrameElement): Promise<Document> {
  while (!frame.contentDocument || frame.contentDocument.URL === 'about:blank')
    await new Promise(resolve => setTimeout(resolve, 1))
  return frame.contentDocument
}
