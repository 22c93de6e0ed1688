import { prefetchScreens } from './app/prefetch-screens'
import { startModule } from './app/start-module'
import { currentCopyLanguage } from './copies/language'
import { applyTextZoom } from './design-system/tokens/text-zoom'
import { findHostPort } from './host-bridge/port'

document.getElementById('no-script')?.remove()
document.documentElement.lang = currentCopyLanguage
applyTextZoom()
// Not awaited, because chunks that are loaded later import this file and would wait for it.
start(document.getElementById('pay') ?? document.body)

async function start(element: HTMLElement) {
  const showMissingHost = () => element.replaceChildren('Pay is shown by its host app and needs it.')
  // If another website embeds the module, it never replies to the search for a host.
  const timer = setTimeout(showMissingHost, 3000)
  const port = await findHostPort()
  clearTimeout(timer)
  if (!port) return showMissingHost()

  await startModule(port, element)
  prefetchScreens()
}
