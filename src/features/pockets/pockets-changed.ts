import { createEmitter } from '../../screen-kit/navigation/emitter'
import { sduiReload } from '../../sdui/page/sdui-reload'

/** Emitted after a pocket may have changed, so that open pages refetch their data. */
export const pocketsChanged = createEmitter()

// Refetches the home page too, because it shows the balances of pockets.
pocketsChanged.subscribe(sduiReload.emit)
