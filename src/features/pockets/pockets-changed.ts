import { createEmitter } from '../../screen-kit/navigation/emitter'
import { sduiReload } from '../../sdui/page/sdui-reload'

/** Sent after each mutation that may have created, changed or deleted a pocket. */
export const pocketsChanged = createEmitter()

// Server-driven pages, such as the home, also show pocket balances.
pocketsChanged.subscribe(sduiReload.emit)
