import type { ReactNode } from 'react'
import { PageLoader } from '../design-system/loader/page-loader'
import { after } from '../host-bridge/call-host'
import { connect } from '../host-bridge/connection'
import { answerHost, leaveToHost, reportChannelIsReady } from '../host-bridge/host-messages'
import type { HostPort } from '../host-bridge/port'
import { startSession } from '../host-bridge/session'
import { answerBack } from '../host-bridge/system-back'
import { FailureView } from '../screen-kit/failure-view'
import { exitPage } from '../screen-kit/navigation/exit'
import { mountNavigator, navigation, openFromHost, topPage, unmountNavigator } from '../screen-kit/navigation/navigator'
import { Pages } from '../screen-kit/navigation/pages'
import { behindFirstView } from './first-view'
import { modules, placeholderRoute } from './routes'

/** Starts the module on a host's port: somebody must be signed in and the country known before a screen is shown. */
export async function startModule(port: HostPort, element: HTMLElement) {
  const { root, show } = behindFirstView(element)
  connect(port)
  answerHost(({ path, replace, clearStack, args }) => openFromHost(path, { replace, clearStack, argument: args }))
  // Below everything else that answers the system's back, such as an open sheet.
  const stopAnswering = answerBack(() => {
    const page = topPage()
    if (page) exitPage(page)
    else leaveToHost() // it is still starting
  })
  await start()
  return () => {
    unmountNavigator()
    stopAnswering()
    root.unmount()
  }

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
    const late = after(600)
    await Promise.race([nextOpened(), late])
    // What the device has kept comes at once, and needs no loader before it.
    await Promise.race([topPageLoaded(), after(50)])
    root.render(<Pages />)
    await Promise.race([topPageLoaded(), late])
    show()
  }

  function restart() {
    showAlone(<PageLoader />)
    return start()
  }

  function showAlone(view: ReactNode) {
    show()
    root.render(
      <div data-palette="light" style={{ blockSize: '100dvh' }}>
        {view}
      </div>,
    )
  }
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
