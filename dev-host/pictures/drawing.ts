/** Returns the data URL of an SVG image. Each shape is a string of SVG elements. Later shapes cover earlier ones. */
export const picture = (width: number, height: number, ...shapes: string[]) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${shapes.join('')}</svg>`,
  )}`

/** Moves the center of a motif to the given position. `turn` rotates the motif by an angle in degrees. */
export const at = (x: number, y: number, motif: string, scale = 1, turn = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${motif}</g>`

export const box = (x: number, y: number, width: number, height: number, radius: number, fill: string) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`

export const disc = (x: number, y: number, radius: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}"/>`

/** A filled path. Its corners are rounded by a stroke in the same color. */
export const shape = (path: string, fill: string, corner = 8) =>
  `<path d="${path}" fill="${fill}" stroke="${fill}" stroke-width="${corner}" stroke-linejoin="round"/>`

export const line = (path: string, color: string, width = 7) =>
  `<path d="${path}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`

/** Clips the shapes to a rectangle with rounded corners. Its size must be that of the image. */
export const clip = (width: number, height: number, radius: number, ...shapes: string[]) =>
  `<clipPath id="edge"><rect width="${width}" height="${height}" rx="${radius}"/></clipPath><g clip-path="url(#edge)">${shapes.join('')}</g>`

export const white = '#FFFFFF'
export const ink = '#171A1E'
export const ash = '#919AAA'
export const violet = '#6168DB'
export const lilac = '#A8ACEB'
export const mist = '#D0D2F5'
export const haze = '#E8E2FB'
export const ember = '#FF441F'
export const leaf = '#29D884'
export const sun = '#FFBA42'

// Lighter colors for backgrounds and details.
export const honey = '#FFD07F'
export const cream = '#FFE9C2'
export const mint = '#C9F5DF'
export const blush = '#FFDCD3'
export const clay = '#C46833'
export const grape = '#4D2FAE'
