// Runs all checks and tests of the project, the fast ones first.
import { findOldestChromium } from './oldest-chromium.mjs'
import { run } from './run.mjs'

run('npx', ['tsc'])
run('npx', ['biome', 'check', '--error-on-warnings'])
run('node', ['scripts/check-imports.mjs'])
run('npx', ['vitest', 'run', ...process.argv.slice(2)], {
  OLDEST_CHROMIUM: findOldestChromium(),
})
