import { get, sendForText } from '../../host-bridge/backend-request'
import { cacheDirectory } from '../../host-bridge/device'
import { files } from '../../host-bridge/files'
import { treatmentConfig } from '../../host-bridge/treatments'
import { readJson } from '../../records'
import { ComponentConfig } from '../../sdui/component-config'
import type { PayHomeEdition } from './edition'

/** Of the way in which homes are described. A new one starts a new file, so that none is read that was written for another. */
const version = '3.0.2'

/** Asks for the home, and keeps it as it came for the next visit of its owner. */
export async function fetchHome({ api, folder }: PayHomeEdition, owner: string): Promise<ComponentConfig> {
  const request = get(api, 'mobile-api/home/views', ComponentConfig, { headers: { 'Mobile-API-Version': version } })
  const text = await sendForText(request)
  const root = readJson(ComponentConfig, text)
  fileIn(folder)
    .then(file => files.write(file, text, owner))
    .catch(() => undefined) // next time there is just nothing to begin with
  return root
}

/** The home of the owner's last visit, unless the host wants none to be shown. */
export async function readSavedHome({ folder }: PayHomeEdition, owner: string): Promise<SavedHome | null> {
  const [isFlushed, path] = await Promise.all([treatmentConfig('pay_sdui_cache_flush_feature_flag'), fileIn(folder)])
  const file = isFlushed === 'true' ? undefined : await files.read(path)
  if (typeof file?.content !== 'string' || file.note !== owner) return null
  return { root: readJson(ComponentConfig, file.content), updatedAt: file.modifiedAt }
}

export interface SavedHome {
  readonly root: ComponentConfig
  readonly updatedAt: number
}

const fileIn = async (folder: string) => `${await cacheDirectory()}/${folder}/home_${version}`
