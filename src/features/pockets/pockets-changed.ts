import { createEmitter } from '../../screen-kit/navigation/emitter'
import { sduiReload } from '../../sdui/page/sdui-reload'

/** Emits after each mutation that may have created, changed or deleted a pocket, so that open pages refetch their data. */
export const pocketsChanged = createEmitter()

// Server-driven pages, such as the home page, also show pocket balances, so they must refetch too.
pocketsChanged.subscribe(sduiReload.emit)
