import { prefetchScreens } from './app/prefetch-screens'
import { startModule } from './app/start-module'
import { currentCopyLanguage } from './copies/language'
import { followTextZoom } from './design-system/tokens/text-zoom'
import { findHostPort } from './host-bridge/port'

document.getElementById('no-script')?.remove()
document.documentElement.lang = currentCopyLanguage
followTextZoom()
// No `await` at the top: what is loaded from here on uses this file, and would wait for its end.
start(document.getElementById('pay') ?? document.body)

async function start(element: HTMLElement) {
  const sayNeedsHost = () => element.replaceChildren('Pay is shown by its host app and needs it.')
  // A page around the module that isn't its host never answers.
  const noAnswer = setTimeout(sayNeedsHost, 3000)
  const port = await findHostPort()
  clearTimeout(noAnswer)
  if (!port) return sayNeedsHost()

  await startModule(port, element)
  prefetchScreens()
}
