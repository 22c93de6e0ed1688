import { taps } from '../design-system/press/taps'
import { delay, resetCircuitBreakers } from '../host-bridge/call-host'
import { connect } from '../host-bridge/connection'
import { handleHostCalls, reportChannelIsReady, returnToHost } from '../host-bridge/host-messages'
import { handleUserInput, handleVisibilityChange } from '../host-bridge/module-state'
import type { HostPort } from '../host-bridge/port'
import { startSession } from '../host-bridge/session'
import { addBackHandler } from '../host-bridge/system-back'
import { drawing } from '../screen-kit/navigation/drawing'
import { takeWantedPage } from '../screen-kit/navigation/load-anew'
import {
  goBack,
  mountNavigator,
  navigation,
  openFromHost,
  topPage,
  unmountNavigator,
} from '../screen-kit/navigation/navigator'
import { insist } from './insist'
import { showLastLook } from './last-look'
import { modules, placeholderRoute } from './routes'
import type { Stage } from './stage'

/**
 * Starts the module on a host's port: somebody must be signed in and the country known before a screen is shown. What the first
 * screen asks for is under way before there is anything to draw it with: that is most of the code, and still loading.
 */
export async function startModule(port: HostPort, element: HTMLElement) {
  let loading: Promise<Stage> | undefined
  const wanted = takeWantedPage()
  connect(port)
  handleHostCalls(({ path, replace, clearStack, args }) => {
    if (clearStack && topPage()?.route !== placeholderRoute) resetCircuitBreakers() // the first page belongs to the start
    openFromHost(path, { replace, clearStack, argument: args })
  })
  // Below everything else that answers the system's back, such as an open sheet.
  const stopAnswering = addBackHandler(goBack)
  const stopFeeling = feelUser()
  await start()
  const stage = await loadStage()
  return () => {
    unmountNavigator()
    stopAnswering()
    stopFeeling()
    stage.close()
  }

  async function start() {
    resetCircuitBreakers()
    try {
      await startSession()
    } catch {
      // Logged already.
      const stage = await loadStage()
      stage.showFailure(restart, returnToHost)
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
    const look = loading ? undefined : showLastLook(element, opened, late)
    drawing.isDue = look ?? opened
    drawing.isPossible = loadStage().then(() => {
      drawing.isPossible = undefined
    })
    const stage = await loadStage()
    await opened
    // What the device has kept comes at once, and needs no loader before it. Else there is time to draw the
    // loader out of sight: whatever is drawn first takes the phone long.
    await Promise.race([topPageLoaded(), delay(50)])
    await stage.drawPages()
    const shown = await look
    await Promise.race([topPageLoaded(), shown ? Promise.race([shown.gone, delay(3000)]) : late])
    stage.show()
  }

  async function restart() {
    const stage = await loadStage()
    stage.showLoader()
    return start()
  }

  function loadStage() {
    loading ??= drawing.isDue
      .then(() => insist(() => import('./stage'), element))
      .then(({ Stage }) => new Stage(element))
    return loading
  }
}

/** Presses are felt before what is pressed hears of them. */
function feelUser() {
  const listening = new AbortController()
  const options = { capture: true, passive: true, signal: listening.signal }
  for (const event of ['pointerdown', 'keydown', 'click']) document.addEventListener(event, handleUserInput, options)
  document.addEventListener('pointerdown', taps.note, options)
  document.addEventListener('click', taps.click, options)
  for (const event of ['pointercancel', 'input']) document.addEventListener(event, taps.endRow, options)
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
