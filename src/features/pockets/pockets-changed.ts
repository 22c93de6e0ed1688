import { signal } from '../../screen-kit/navigation/signal'
import { sduiReload } from '../../sdui/page/sdui-reload'

/** Sent after all that may have changed a pocket, or made or deleted one. */
export const pocketsChanged = signal()

// The backend's own pages, such as the home, show balances as well.
pocketsChanged.listen(sduiReload.send)
