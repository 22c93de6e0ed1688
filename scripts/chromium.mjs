import { existsSync, readdirSync } from 'node:fs'
import { homedir } from 'node:os'
import { delimiter, join } from 'node:path'

/**
 * Returns the path of the browser for tests: the environment variable CHROMIUM, or a browser on the PATH. Returns an empty string if
 * Playwright should use the browser that it has downloaded, and undefined if no browser is installed.
 */
export function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM
  const names = ['chromium', 'chromium-browser', 'google-chrome-stable', 'google-chrome']
  const onPath = (process.env.PATH ?? '').split(delimiter).flatMap(folder => names.map(name => join(folder, name)))
  return onPath.find(existsSync) ?? downloadedByPlaywright()
}

const downloadFolders = {
  linux: join(homedir(), '.cache/ms-playwright'),
  darwin: join(homedir(), 'Library/Caches/ms-playwright'),
  win32: join(process.env.LOCALAPPDATA ?? '', 'ms-playwright'),
}

/** Returns an empty string instead of a path, because Playwright finds its own browser without one. */
function downloadedByPlaywright() {
  const folder = process.env.PLAYWRIGHT_BROWSERS_PATH ?? downloadFolders[process.platform]
  return folder && existsSync(folder) && readdirSync(folder).some(name => name.startsWith('chromium')) ? '' : undefined
}
