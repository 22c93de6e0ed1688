import { signal } from '../../screen-kit/navigation/signal'
import { sduiReload } from '../../sdui/page/sdui-reload'

/** Sent after each mutation that may have created, changed or deleted a pocket. */
export const pocketsChanged = signal()

// Server-driven pages, such as the home, also show pocket balances.
pocketsChanged.listen(sduiReload.send)
