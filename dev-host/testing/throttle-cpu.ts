import { cdp } from 'vitest/browser'

// Slows the browser down, to find tests that depend on the speed of the machine: `VITE_CPU_THROTTLING_RATE=6 npm test`
const rate = Number(import.meta.env.VITE_CPU_THROTTLING_RATE)
if (rate > 1) await cdp().send('Emulation.setCPUThrottlingRate', { rate })
