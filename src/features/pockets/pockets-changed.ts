import { createEmitter } from '../../screen-kit/navigation/emitter'
import { sduiReload } from '../../sdui/engine/sdui-reload'

/** Emitted after a pocket may have changed, so that open pages refetch their data. */
export const pocketsChanged = createEmitter()

// The home page also shows the balances of pockets, so it refetches as well.
pocketsChanged.subscribe(sduiReload.emit)
