const imageKey = (number: number) => `ZELPY-POCKET-IMAGE-PICKER-ITEM-${number}`

/** Asset keys of the images that a user can choose. */
export const pocketImages = Array.from({ length: 12 }, (_, number) => imageKey(number))

/** For pockets without an image, in lists and forms. */
export const defaultImage = imageKey(10)
/** For pockets without an image, on their own pages. */
export const defaultLargeImage = imageKey(5)
