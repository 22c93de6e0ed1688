const imageKey = (number: number) => `ZELPY-POCKET-IMAGE-PICKER-ITEM-${number}`

/** The pictures that a pocket can have, by their keys at the asset service. */
export const pocketImages = Array.from({ length: 12 }, (_, number) => imageKey(number))

/** For a pocket without one, in lists and forms. */
export const defaultImage = imageKey(10)
/** The same on pages that show the pocket alone. */
export const defaultLargeImage = imageKey(5)
