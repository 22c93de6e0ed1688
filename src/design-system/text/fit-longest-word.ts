import type { ReactNode } from 'react'

/** Passes the length of the longest word to the stylesheet, which reduces the font size until the word fits. */
export const fitLongestWord = (text: ReactNode) => ({
  '--letters': typeof text === 'string' ? Math.max(1, ...text.split(/[\s-]+/).map(word => word.length)) : undefined,
})
