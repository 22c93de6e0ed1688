import { tapTracker } from '../design-system/press/tap-tracker'
import { delay, resetCircuitBreakers } from '../host-bridge/call-host'
import { connect } from '../host-bridge/connection'
import { handleHostCalls, reportChannelIsReady, returnToHost } from '../host-bridge/host-messages'
import { handleUserInput, handleVisibilityChange } from '../host-bridge/module-state'
import type { HostPort } from '../host-bridge/port'
import { startSession } from '../host-bridge/session'
import { addBackHandler } from '../host-bridge/system-back'
import {
  goBack,
  mountNavigator,
  navigation,
  openFromHost,
  topPage,
  unmountNavigator,
} from '../screen-kit/navigation/navigator'
import { takePageToRestore } from '../screen-kit/navigation/reload-document'
import { rendering } from '../screen-kit/navigation/rendering'
import { loadOrOfferRetry } from './load-or-offer-retry'
import type { Renderer } from './renderer'
import { modules, placeholderRoute } from './routes'
import { showSnapshot } from './snapshot'

/**
 * Starts the module on a host's port: somebody must be signed in and the country known before a screen is shown. What the first
 * screen asks for is under way before there is anything to draw it with: that is most of the code, and still loading.
 */
export async function startModule(port: HostPort, element: HTMLElement) {
  let loading: Promise<Renderer> | undefined
  const wanted = takePageToRestore()
  connect(port)
  handleHostCalls(({ path, replace, clearStack, args }) => {
    if (clearStack && topPage()?.route !== placeholderRoute) resetCircuitBreakers() // the first page belongs to the start
    openFromHost(path, { replace, clearStack, argument: args })
  })
  // Below everything else that answers the system's back, such as an open sheet.
  const stopAnswering = addBackHandler(goBack)
  const stopFeeling = trackUserInput()
  await start()
  const renderer = await loadRenderer()
  return () => {
    unmountNavigator()
    stopAnswering()
    stopFeeling()
    renderer.close()
  }

  async function start() {
    resetCircuitBreakers()
    try {
      await startSession()
    } catch {
      // Logged already.
      const renderer = await loadRenderer()
      renderer.showError(restart, returnToHost)
      return
    }
    mountNavigator(modules, placeholderRoute)
    reportChannelIsReady()
    const late = delay(600)
    const opened = Promise.race([nextOpened(), late])
    // Above what the host opens by itself.
    opened.then(() => {
      if (wanted && wanted.name !== topPage()?.options.name) openFromHost(wanted.name, { argument: wanted.argument })
    })
    const look = loading ? undefined : showSnapshot(element, opened, late)
    rendering.mayStart = look ?? opened
    rendering.codeLoaded = loadRenderer().then(() => {
      rendering.codeLoaded = undefined
    })
    const renderer = await loadRenderer()
    await opened
    // What the device has kept comes at once, and needs no loader before it. Else there is time to draw the
    // loader out of sight: whatever is drawn first takes the phone long.
    await Promise.race([topPageLoaded(), delay(50)])
    await renderer.renderPages()
    const shown = await look
    await Promise.race([topPageLoaded(), shown ? Promise.race([shown.gone, delay(3000)]) : late])
    renderer.show()
  }

  async function restart() {
    const renderer = await loadRenderer()
    renderer.showLoader()
    return start()
  }

  function loadRenderer() {
    loading ??= rendering.mayStart
      .then(() => loadOrOfferRetry(() => import('./renderer'), element))
      .then(({ Renderer }) => new Renderer(element))
    return loading
  }
}

/** Presses are felt before what is pressed hears of them. */
function trackUserInput() {
  const listening = new AbortController()
  const options = { capture: true, passive: true, signal: listening.signal }
  for (const event of ['pointerdown', 'keydown', 'click']) document.addEventListener(event, handleUserInput, options)
  document.addEventListener('pointerdown', tapTracker.handlePointerDown, options)
  document.addEventListener('click', tapTracker.handleClick, options)
  for (const event of ['pointercancel', 'input']) document.addEventListener(event, tapTracker.endSequence, options)
  document.addEventListener('visibilitychange', handleVisibilityChange, options)
  return () => listening.abort()
}

const nextOpened = () =>
  new Promise<void>(resolve => {
    const stop = navigation.subscribe(() => {
      stop()
      resolve()
    })
  })

/** Another page may take its place meanwhile. */
async function topPageLoaded() {
  const page = topPage()
  await Promise.race([page?.loading, nextOpened()])
  if (page !== topPage()) await topPageLoaded()
}
