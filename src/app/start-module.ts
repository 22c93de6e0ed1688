import { limitUndo } from '../design-system/fields/limit-undo'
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
import { loadWithRetry } from './load-with-retry'
import type { Renderer } from './renderer'
import { fallbackRoute, routeModules } from './routes'
import { showSnapshot } from './snapshot'

/** Starts the module in the given element. Returns a function that unmounts it. */
export async function startModule(port: HostPort, element: HTMLElement) {
  const pageToRestore = takePageToRestore()
  let loadingRenderer: Promise<Renderer> | undefined
  connect(port)
  handleHostCalls(({ path, replace, clearStack, args }) => {
    const isFirstPage = topPage()?.route === fallbackRoute
    // Retry calls that have timed out before: the host is responsive again if it opens another page.
    if (clearStack && !isFirstPage) resetCircuitBreakers()
    openFromHost(path, { replace, clearStack, argument: args })
  })
  const removeBackHandler = addBackHandler(goBack)
  const stopTracking = trackUserInput()
  await start()
  const renderer = await loadRenderer()
  return () => {
    unmountNavigator()
    removeBackHandler()
    stopTracking()
    renderer.close()
  }

  async function start() {
    // 1. Load the user and the country.
    resetCircuitBreakers()
    try {
      await startSession()
    } catch {
      return showStartError() // `startSession` has logged the error
    }
    // 2. Let the host open the first page, which immediately requests its data.
    const { pageOpened, pageOpenedLate, timeout } = openFirstPage(pageToRestore)
    // 3. Show a snapshot (saved HTML) of the page while React loads. On a retry, React has already loaded.
    const snapshot = loadingRenderer ? undefined : showSnapshot(element, pageOpened, timeout)
    const renderer = await loadRendererAfter(snapshot ?? pageOpened)
    // 4. Render the page invisibly.
    await pageOpened
    await waitBrieflyForData()
    await renderer.renderPages()
    // 5. Show the page when its data has loaded, or after a timeout.
    const visibleSnapshot = await snapshot
    await pageOpenedLate
    await Promise.race([topPageLoaded(), visibleSnapshot ? snapshotTimeout(visibleSnapshot) : timeout])
    renderer.show()
  }

  async function showStartError() {
    const renderer = await loadRenderer()
    renderer.showError(restart, () => returnToHost())
  }

  async function restart() {
    const renderer = await loadRenderer()
    renderer.showLoader()
    return start()
  }

  /** Loads React when the snapshot is visible, because a slow phone can't update the screen while React starts. */
  function loadRendererAfter(snapshotShown: Promise<unknown>) {
    rendering.mayStart = snapshotShown
    rendering.codeLoaded = loadRenderer().then(() => {
      rendering.codeLoaded = undefined
    })
    return loadRenderer()
  }

  function loadRenderer() {
    loadingRenderer ??= rendering.mayStart
      .then(() => loadWithRetry(() => import('./renderer'), element))
      .then(({ Renderer }) => new Renderer(element))
    return loadingRenderer
  }
}

/**
 * Tells the host that it can open the first page. `pageOpened` resolves when the page is open, or after a timeout. React then starts to
 * load, but the skeleton stays until `pageOpenedLate`, because the host may only be slow.
 */
function openFirstPage(pageToRestore: ReturnType<typeof takePageToRestore>) {
  mountNavigator(routeModules, fallbackRoute)
  reportChannelIsReady()
  const timeout = delay(600)
  const openedByHost = nextNavigation()
  const pageOpened = Promise.race([openedByHost, timeout])
  // After a reload, open the page that the user was on.
  pageOpened.then(() => {
    if (pageToRestore && pageToRestore.name !== topPage()?.options.name)
      openFromHost(pageToRestore.name, { argument: pageToRestore.argument })
  })
  return { pageOpened, pageOpenedLate: Promise.race([openedByHost, delay(1900)]), timeout }
}

/** Waits up to 50 ms for cached data, so that the first render shows it instead of a loading view. */
const waitBrieflyForData = () => Promise.race([topPageLoaded(), delay(50)])

/** Resolves when the snapshot must be replaced, even if the page is still loading: after 3 seconds, or when another page opens. */
const snapshotTimeout = ({ pageHidden }: { pageHidden: Promise<void> }) => Promise.race([pageHidden, delay(3000)])

/** Listens to taps and key presses before the pressed element does. Returns a function that removes the listeners. */
function trackUserInput() {
  const controller = new AbortController()
  const options = { capture: true, passive: true, signal: controller.signal }
  for (const event of ['pointerdown', 'keydown', 'click']) document.addEventListener(event, handleUserInput, options)
  document.addEventListener('pointerdown', tapTracker.handlePointerDown, options)
  document.addEventListener('click', tapTracker.handleClick, options)
  for (const event of ['pointercancel', 'input']) document.addEventListener(event, tapTracker.endSeries, options)
  document.addEventListener('visibilitychange', handleVisibilityChange, options)
  document.addEventListener('beforeinput', limitUndo, { signal: controller.signal })
  return () => controller.abort()
}

const nextNavigation = () =>
  new Promise<void>(resolve => {
    const unsubscribe = navigation.subscribe(() => {
      unsubscribe()
      resolve()
    })
  })

/** Resolves when the top page has loaded. If another page opens in the meantime, waits for that one instead. */
async function topPageLoaded() {
  const page = topPage()
  await Promise.race([page?.loading, nextNavigation()])
  if (page !== topPage()) await topPageLoaded()
}
