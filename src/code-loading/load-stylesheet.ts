import { withTimeout } from '../host-bridge/call-host'

/** Adds a stylesheet to the document, unless an earlier call has already added it. After a failure, the next call tries again. */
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
  // A retry must not change the order of the stylesheets, because later ones override earlier ones.
  if (failedLink) failedLink.replaceWith(link)
  else document.head.append(link)
  await withTimeout(15_000, loaded)
  if (!link.sheet?.cssRules.length) throw new Error(`Empty stylesheet: ${file}`)
}
