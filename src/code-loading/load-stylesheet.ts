import { withTimeout } from '../host-bridge/call-host'

/** Adds a stylesheet to the document once. After a failure, the next call tries again. */
export function loadStylesheet(file: string) {
  const loading = stylesheets.get(file) ?? addStylesheet(file)
  stylesheets.set(file, loading)
  loading.catch(() => stylesheets.delete(file))
  return loading
}
const stylesheets = new Map<string, Promise<void>>()

async function addStylesheet(file: string) {
  const link = Object.assign(document.createElement('link'), { rel: 'stylesheet', crossOrigin: '', href: file })
  const loaded = new Promise((resolve, reject) => Object.assign(link, { onload: resolve, onerror: reject }))
  const failedLink = document.querySelector(`link[rel=stylesheet][href="${file}"]`)
  // Replace a failed link in the same position, because later stylesheets override earlier ones.
  if (failedLink) failedLink.replaceWith(link)
  else document.head.append(link)
  await withTimeout(15_000, loaded)
  if (!link.sheet?.cssRules.length) throw new Error(`Empty stylesheet: ${file}`)
}
