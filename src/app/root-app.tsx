import { useEffect } from 'react'
import { reportChannelIsReady } from '../host-bridge/host-messages'
import { Pages } from '../screen-kit/navigation/pages'

/** The module on the screen. The host hears that it may open routes once there is something to show them on. */
export function RootApp() {
  useEffect(() => void reportChannelIsReady(), [])
  return <Pages />
}
