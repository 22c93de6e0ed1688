/** Removes accents and converts to lower case: "Bogotá" becomes "bogota". */
export const normalizeText = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase()
