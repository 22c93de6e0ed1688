import type { KeyboardEvent } from 'react'

/** Enter, the keyboard's own button, puts the keyboard away, which makes room for what stands below the field. */
export const blurOnEnter = ({ key, currentTarget }: KeyboardEvent<HTMLInputElement>) =>
  key === 'Enter' && currentTarget.blur()
