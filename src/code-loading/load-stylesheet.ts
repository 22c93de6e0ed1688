import { withTimeout } from '../host-bridge/call-host'

/** Puts a file of styles onto the page, once. One that hasn't come, or came as something else, is asked for again. */
export function loadStylesheet(file: string) {
  const running = applied.get(file) ?? addStyles(file)
  applied.set(file, running)
  running.catch(() => applied.delete(file))
  return running
}
const applied = new Map<string, Promise<void>>()

async function addStyles(file: string) {
  const styles = Object.assign(document.createElement('link'), { rel: 'stylesheet', crossOrigin: '', href: file })
  const loaded = new Promise((resolve, reject) => Object.assign(styles, { onload: resolve, onerror: reject }))
  const failed = document.querySelector(`link[rel=stylesheet][href="${file}"]`)
  // Later ones change what earlier ones say, so each keeps its place.
  if (failed) failed.replaceWith(styles)
  else document.head.append(styles)
  await withTimeout(15_000, loaded)
  if (!styles.sheet?.cssRules.length) throw new Error(`No styles: ${file}`)
}
