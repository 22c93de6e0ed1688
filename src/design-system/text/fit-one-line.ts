import type { ReactNode } from 'react'

/** Passes the number of characters to the stylesheet, which reduces the font size until the text fits on one line. */
export const fitOneLine = (text: ReactNode) => ({ '--length': typeof text === 'string' ? text.length : undefined })
