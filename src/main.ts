import { prefetchScreens } from './app/prefetch-screens'
import { startModule } from './app/start-module'
import { currentCopyLanguage } from './copies/language'
import { applyTextZoom } from './design-system/tokens/text-zoom'
import { findHostPort } from './host-bridge/port'

document.getElementById('no-script')?.remove()
document.documentElement.lang = currentCopyLanguage
applyTextZoom()
// A top-level `await` would block the other chunks, because they import this file.
start(document.getElementById('pay') ?? document.body)

async function start(element: HTMLElement) {
  const showMissingHost = () => element.replaceChildren('Pay is shown by its host app and needs it.')
  // `findHostPort` never resolves if another website embeds the module in an iframe.
  const timer = setTimeout(showMissingHost, 3000)
  const port = await findHostPort()
  clearTimeout(timer)
  if (!port) return showMissingHost()

  await startModule(port, element)
  prefetchScreens()
}
