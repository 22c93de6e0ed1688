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

/** Returns the URL of an illustration from the asset service, or undefined for an unknown asset key. */
export const pictureFor = (key: string) => assets.get(key)

/** Returns the URL of an image that appears in backend responses. */
export const pictureByName = (name: keyof typeof pictures) => pictures[name]
