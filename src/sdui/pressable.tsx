import { type ReactNode, useId } from 'react'
import styles from './pressable.module.css'

interface Props {
  /** Without it, the content stands alone. */
  readonly onPress: (() => unknown) | undefined
  readonly children: ReactNode
}

/**
 * Makes a whole card one button, though it may hold others: those work by themselves, everything else presses the card.
 * The card is positioned and isolated.
 */
export function Pressable({ onPress, children }: Props) {
  const id = useId()
  if (!onPress) return children

  return (
    <>
      <button type="button" className={styles.cover} aria-labelledby={id} onClick={onPress} />
      <div id={id} className={styles.content}>
        {children}
      </div>
    </>
  )
}
