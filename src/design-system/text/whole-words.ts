import type { ReactNode } from 'react'

/** Tells a style how many letters the longest word has, `--letters`: where that is too many, it writes them smaller than to break it. */
export const wholeWords = (text: ReactNode) => ({
  '--letters': typeof text === 'string' ? Math.max(1, ...text.split(/[\s-]+/).map(word => word.length)) : undefined,
})
