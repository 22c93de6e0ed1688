// Installs missing or outdated npm packages and, with --browser, Chromium for the tests. This script must not import npm packages at its top,
// because it runs before they are installed.
import { existsSync, readFileSync } from 'node:fs'
import { findChromium } from './chromium.mjs'
import { run } from './run.mjs'

if (!areInstalled(readPackages('package-lock.json'), readPackages('node_modules/.package-lock.json'))) {
  console.log('Installing the packages …')
  run('npm', ['ci', '--include=dev', '--no-audit', '--no-fund'])
}

if (process.argv.includes('--browser') && !findChromium()) await installChromium()

async function installChromium() {
  const { chromium } = await import('playwright')
  if (process.getuid?.() === 0 && existsSync('/usr/bin/apt-get') && !existsSync(chromium.executablePath())) {
    console.log('Installing Chromium …')
    run('apt-get', ['update', '-q'])
    run('apt-get', ['install', '-y', '-q', 'chromium'])
  } else {
    run('npx', ['playwright', 'install', 'chromium']) // does nothing if the right version is already there
  }
}

/** Reads the list of packages from a lock file. npm also writes one into `node_modules`, with the packages that it has installed. */
function readPackages(path) {
  return existsSync(path) ? JSON.parse(readFileSync(path, 'utf8')).packages : {}
}

/** Ignores optional packages, because most of them are for other operating systems. */
function areInstalled(required, installed) {
  return Object.entries(required).every(
    ([path, { version, optional }]) => path === '' || optional || installed[path]?.version === version,
  )
}
