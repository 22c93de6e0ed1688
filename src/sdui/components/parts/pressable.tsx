import { type HTMLAttributes, type ReactNode, type SyntheticEvent, useId, useRef } from 'react'
import { usePress } from '../../../design-system/press/use-press'
import styles from './pressable.module.css'

interface Props {
  readonly onPress: (() => unknown) | undefined
  readonly children: ReactNode
}

/** Makes a whole card clickable, even if it contains other buttons. The card needs `position: relative` and `isolation: isolate`. */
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
    if (isForOtherControl(event)) return
    event.stopPropagation() // don't press an outer card
    pressCard()
  }
  const updatePressedState = (event: SyntheticEvent) => {
    const isPressed = event.type === 'pointerdown' && !isForOtherControl(event)
    if (isPressed) event.stopPropagation()
    cover.current?.toggleAttribute('data-pressed', isPressed)
  }

  return (
    <>
      <button ref={cover} type="button" className={styles.cover} aria-labelledby={id} onClick={pressCard} />
      {/* biome-ignore lint/a11y/noStaticElementInteractions: the button above is for keyboards and screen readers */}
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: see above */}
      <div
        ref={hideTexts}
        id={id}
        className={styles.content}
        data-card
        onClick={press}
        onPointerDown={updatePressedState}
        onPointerUp={updatePressedState}
        onPointerLeave={updatePressedState}
        onPointerCancel={updatePressedState}
      >
        {children}
      </div>
    </>
  )
}

/**
 * Hides the texts of a card from screen readers, which already read them as the name of the card. If the card contains other controls,
 * everything stays readable.
 */
function hideTexts(content: HTMLElement | null) {
  if (!content) return
  const update = () => {
    content.ariaHidden = content.querySelector('button, a, input, textarea, [tabindex]') ? null : 'true'
  }
  update()
  const observer = new MutationObserver(update)
  observer.observe(content, { childList: true, subtree: true })
  return () => observer.disconnect()
}

/** A clickable card without other buttons inside. */
export function PressableCard({
  onPress,
  className = '',
  ...card
}: HTMLAttributes<HTMLElement> & Pick<Props, 'onPress'>) {
  const press = usePress(onPress)
  if (!onPress) return <div className={className} {...card} />
  return <button type="button" className={`${styles.cardButton} ${className}`} onClick={press} {...card} />
}

/** Returns true if the user has pressed a button inside the card, and not the card itself. */
function isForOtherControl({ target, currentTarget, nativeEvent }: SyntheticEvent) {
  if (currentTarget.closest('[data-taps-suppressed]')) return true
  const path = nativeEvent.composedPath()
  return path
    .slice(path.indexOf(target), path.indexOf(currentTarget))
    .some(
      element =>
        element instanceof HTMLElement &&
        (element.tabIndex >= 0 || element instanceof HTMLLabelElement || element.matches(':modal')),
    )
}
