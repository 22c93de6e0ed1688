import type { ReactNode } from 'react'
import { createRoot } from 'react-dom/client'
import { PageLoader } from '../design-system/loader/page-loader'
import { connect } from '../host-bridge/connection'
import { answerHost, leaveToHost, reportChannelIsReady } from '../host-bridge/host-messages'
import type { HostPort } from '../host-bridge/port'
import { startSession } from '../host-bridge/session'
import { answerBack } from '../host-bridge/system-back'
import { FailureView } from '../screen-kit/failure-view'
import { exitPage } from '../screen-kit/navigation/exit'
import { mountNavigator, navigation, openFromHost, topPage, unmountNavigator } from '../screen-kit/navigation/navigator'
import { Pages } from '../screen-kit/navigation/pages'
import { modules, placeholderRoute } from './routes'

/** Starts the module on a host's port: somebody must be signed in and the country known before a screen is shown. */
export async function startModule(port: HostPort, element: HTMLElement) {
  const root = createRoot(element)
  connect(port)
  answerHost(({ path, replace, clearStack, args }) => openFromHost(path, { replace, clearStack, argument: args }))
  // Below everything else that answers the system's back, such as an open sheet.
  const stopAnswering = answerBack(() => {
    const page = topPage()
    if (page) exitPage(page, 'system')
    else leaveToHost() // it is still starting
  })
  await start()
  return () => {
    unmountNavigator()
    stopAnswering()
    root.unmount()
  }

  /** What stands in the element until something is drawn there is the page's own first view. */
  async function start() {
    try {
      await startSession()
    } catch {
      // Logged already.
      showAlone(<FailureView retry={restart} exit={leaveToHost} />)
      return
    }
    mountNavigator(modules, placeholderRoute)
    reportChannelIsReady()
    await firstScreen()
    root.render(<Pages />)
  }

  function restart() {
    showAlone(<PageLoader />)
    return start()
  }

  function showAlone(view: ReactNode) {
    root.render(
      <div data-palette="light" style={{ blockSize: '100dvh' }}>
        {view}
      </div>,
    )
  }
}

/** Until the page that the host opens first has its screen, or is late. */
function firstScreen() {
  return new Promise<void>(resolve => {
    const stop = navigation.subscribe(async ({ pages }) => {
      await pages.at(-1)?.loading
      end()
    })
    const late = setTimeout(end, 600)
    function end() {
      stop()
      clearTimeout(late)
      resolve()
    }
  })
}
