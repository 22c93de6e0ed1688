import '../../src/design-system/tokens/base.css'
import { drawPage } from './server-driven-page'

/** What scripts/bench.mjs runs in the browser. */
Object.assign(window, { benchmarks: { drawPage } })
