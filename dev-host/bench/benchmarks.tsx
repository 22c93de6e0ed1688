import '../../src/design-system/tokens/base.css'
import { coldStart } from './cold-start'
import { drawPage } from './server-driven-page'
import { typeKey } from './typing'

/** What scripts/bench.mjs runs in the browser. */
Object.assign(window, { benchmarks: { coldStart, drawPage, typeKey } })
