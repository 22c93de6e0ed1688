const imageKey = (number: number) => `ZELPY-POCKET-IMAGE-PICKER-ITEM-${number}`

/** Asset keys of the images that the user can select for a pocket. */
export const pocketImages = Array.from({ length: 12 }, (_, number) => imageKey(number))

/** Default image of pockets in lists and forms. */
export const defaultImage = imageKey(10)

/** Default image on the pages of a single pocket. */
export const defaultLargeImage = imageKey(5)
