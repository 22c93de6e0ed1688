import './design-system/tokens/base.css'
import { fetchScreensAhead } from './app/fetch-screens-ahead'
import { startModule } from './app/start-module'
import { currentCopyLanguage } from './copies/language'
import { findHostPort } from './host-bridge/port'

document.documentElement.lang = currentCopyLanguage
const styled = Promise.all([...document.querySelectorAll<HTMLLinkElement>('link[media=print]')].map(showStyles))
const element = document.getElementById('pay') ?? document.body

const sayNeedsHost = () => element.replaceChildren('Pay is shown by its host app and needs it.')
// A page around the module that isn't its host never answers.
const noAnswer = setTimeout(sayNeedsHost, 3000)
const port = await findHostPort()
clearTimeout(noAnswer)

if (port) {
  await styled
  await startModule(port, element)
  fetchScreensAhead().catch(() => undefined) // what hasn't come is fetched when it is opened
} else sayNeedsHost()

/** The first view was drawn without them. */
async function showStyles(link: HTMLLinkElement) {
  if (!link.sheet) {
    await new Promise(resolve => {
      link.onload = link.onerror = resolve
    })
  }
  link.media = 'all'
}
