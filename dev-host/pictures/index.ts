import { actions } from './actions'
import { banners } from './banners'
import { brands } from './brands'
import { cards } from './cards'
import { illustrations } from './illustrations'
import { people } from './people'
import { pockets } from './pockets'

export { homeRefreshArchive } from './home-refresh'

const pictures = { ...actions, ...banners, ...brands, ...cards, ...people, ...pockets }
const assets = new Map<string, string>(Object.entries(illustrations))

/** The address that the asset service gives for a key, or none for a key that it doesn't know. */
export const pictureFor = (key: string) => assets.get(key)

/** The address of a picture that the backend's answers name themselves. */
export const pictureByName = (name: keyof typeof pictures) => pictures[name]
