import { existsSync, readdirSync } from 'node:fs'
import { homedir } from 'node:os'
import { delimiter, join } from 'node:path'

/** The browser for tests: the setting CHROMIUM, one on the PATH, or the one that Playwright has downloaded. */
export function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM
  const names = ['chromium', 'chromium-browser', 'google-chrome-stable', 'google-chrome']
  const onPath = (process.env.PATH ?? '').split(delimiter).flatMap(folder => names.map(name => join(folder, name)))
  return onPath.find(existsSync) ?? downloaded()
}

const downloadFolders = {
  linux: join(homedir(), '.cache/ms-playwright'),
  darwin: join(homedir(), 'Library/Caches/ms-playwright'),
  win32: join(process.env.LOCALAPPDATA ?? '', 'ms-playwright'),
}

/** Playwright finds its own download by itself; here it only counts that there is one. */
function downloaded() {
  const folder = process.env.PLAYWRIGHT_BROWSERS_PATH ?? downloadFolders[process.platform]
  return folder && existsSync(folder) && readdirSync(folder).some(name => name.startsWith('chromium')) ? '' : undefined
}
