// Installs missing or outdated npm packages and, with --browser, Chromium for the tests. This script itself must not import npm packages,
// because it runs before they are installed.
import { createHash } from 'node:crypto'
import { existsSync, readFileSync, writeFileSync } from 'node:fs'
import { findChromium } from './chromium.mjs'
import { run } from './run.mjs'

const lockHash = createHash('sha256').update(readFileSync('package-lock.json')).digest('hex')
const installedHashFile = 'node_modules/.installed'
if (!existsSync(installedHashFile) || readFileSync(installedHashFile, 'utf8') !== lockHash) {
  console.log('Installing the packages …')
  run('npm', ['ci', '--include=dev', '--no-audit', '--no-fund'])
  writeFileSync(installedHashFile, lockHash)
}

if (process.argv.includes('--browser') && findChromium() === undefined) {
  console.log('Installing Chromium …')
  if (process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    run('apt-get', ['update', '-q'])
    run('apt-get', ['install', '-y', '-q', 'chromium'])
  } else {
    run('npx', ['playwright', 'install', 'chromium'])
  }
}
