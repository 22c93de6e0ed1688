import { type HTMLAttributes, type ReactNode, type SyntheticEvent, useId, useRef } from 'react'
import { usePress } from '../design-system/press/use-press'
import styles from './pressable.module.css'

interface Props {
  /** Without it, the content stands alone. */
  readonly onPress: (() => unknown) | undefined
  readonly children: ReactNode
}

/**
 * Makes a whole card one button, though it may hold others, or strips to swipe: what can be used by itself is, and every
 * other press on the card is the card's. The card is positioned and isolated.
 */
export function Pressable({ onPress, children }: Props) {
  const id = useId()
  const cover = useRef<HTMLButtonElement>(null)
  const pressOnce = usePress(onPress)
  if (!onPress) return children

  const pressCard = () => {
    const card = cover.current?.parentElement
    if (card) pressOnce({ currentTarget: card })
  }

  const press = (event: SyntheticEvent) => {
    if (isTaken(event)) return
    event.stopPropagation() // a card in a card is pressed alone
    pressCard()
  }
  const feel = (event: SyntheticEvent) => {
    const isPressed = event.type === 'pointerdown' && !isTaken(event)
    if (isPressed) event.stopPropagation()
    cover.current?.toggleAttribute('data-pressed', isPressed)
  }

  return (
    <>
      <button ref={cover} type="button" className={styles.cover} aria-labelledby={id} onClick={pressCard} />
      {/* biome-ignore lint/a11y/noStaticElementInteractions: the button is there for keys and screen readers */}
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: see above */}
      <div
        id={id}
        className={styles.content}
        data-card
        onClick={press}
        onPointerDown={feel}
        onPointerUp={feel}
        onPointerLeave={feel}
        onPointerCancel={feel}
      >
        {children}
      </div>
    </>
  )
}

/** A card that holds nothing to be used by itself: one button, where it leads anywhere. */
export function WholeCard({ onPress, className = '', ...card }: HTMLAttributes<HTMLElement> & Pick<Props, 'onPress'>) {
  const press = usePress(onPress)
  if (!onPress) return <div className={className} {...card} />
  return <button type="button" className={`${styles.whole} ${className}`} onClick={press} {...card} />
}

/**
 * On its way to the card, the event has met something that a key can reach too, or its label, or a sheet over the page. While taps are
 * held, nothing is pressed, though strips can be swiped.
 */
function isTaken({ target, currentTarget, nativeEvent }: SyntheticEvent) {
  if (currentTarget.closest('[data-taps-suppressed]')) return true
  const way = nativeEvent.composedPath()
  return way
    .slice(way.indexOf(target), way.indexOf(currentTarget))
    .some(
      element =>
        element instanceof HTMLElement &&
        (element.tabIndex >= 0 || element instanceof HTMLLabelElement || element.matches(':modal')),
    )
}
