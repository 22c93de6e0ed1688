import type { KeyboardEvent } from 'react'

/** Closes the on-screen keyboard when the user presses Enter, so that the content below the field becomes visible. */
export const blurOnEnter = ({ key, currentTarget }: KeyboardEvent<HTMLInputElement>) =>
  key === 'Enter' && currentTarget.blur()
