import type { ReactNode } from 'react'

/** Sets `--letters` to the length of the longest word. Stylesheets use it to reduce the font size until that word fits on a line. */
export const fitLongestWord = (text: ReactNode) => ({
  '--letters': typeof text === 'string' ? Math.max(1, ...text.split(/[\s-]+/).map(word => word.length)) : undefined,
})
