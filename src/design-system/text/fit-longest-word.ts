import type { ReactNode } from 'react'

/** Returns a style with `--letters`, the length of the longest word. Stylesheets use it to reduce the font size until the word fits. */
export const fitLongestWord = (text: ReactNode) => ({
  '--letters': typeof text === 'string' ? Math.max(1, ...text.split(/[\s-]+/).map(word => word.length)) : undefined,
})
