import { actions } from './actions'
import { banners } from './banners'
import { brands } from './brands'
import { cards } from './cards'
import { illustrations } from './illustrations'
import { people } from './people'
import { pockets } from './pockets'

const pictures = { ...actions, ...banners, ...brands, ...cards, ...people, ...pockets }
const assets = new Map<string, string>(Object.entries(illustrations))

/** Returns the URL of an illustration of the asset service, or undefined if the key is unknown. External checks import this function. */
export const pictureFor = (key: string) => assets.get(key)

/** Returns the URL of an image for a response of the mock backend. */
export const pictureUrl = (name: keyof typeof pictures) => pictures[name]
