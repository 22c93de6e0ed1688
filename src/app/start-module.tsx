import type { ReactNode } from 'react'
import { createRoot } from 'react-dom/client'
import { PageLoader } from '../design-system/loader/page-loader'
import { connect } from '../host-bridge/connection'
import { answerHost, leaveToHost } from '../host-bridge/host-messages'
import type { HostPort } from '../host-bridge/port'
import { startSession } from '../host-bridge/session'
import { answerBack } from '../host-bridge/system-back'
import { FailureView } from '../screen-kit/failure-view'
import { exitPage } from '../screen-kit/navigation/exit'
import { mountNavigator, openFromHost, topPage, unmountNavigator } from '../screen-kit/navigation/navigator'
import { RootApp } from './root-app'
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

  async function start() {
    showAlone(<PageLoader />)
    try {
      await startSession()
    } catch {
      // Logged already.
      showAlone(<FailureView retry={start} exit={leaveToHost} />)
      return
    }
    mountNavigator(modules, placeholderRoute)
    root.render(<RootApp />)
  }

  function showAlone(view: ReactNode) {
    root.render(
      <div data-palette="light" style={{ blockSize: '100dvh' }}>
        {view}
      </div>,
    )
  }
}
