import { type ChangeEvent, type PointerEvent, type TouchEvent, useRef } from 'react'
import { focusWithoutKeyboard } from '../fields/close-keyboard'

interface ThumbHandlers {
  readonly onChange: (value: number, isDragging: boolean) => void
  readonly onChangeEnd?: (value: number) => void
  readonly onCancel?: () => void
}

interface Gesture {
  /** A touch is pending until it becomes a tap or a drag, because the user may only want to scroll the page. */
  state: 'pending' | 'active' | 'canceled'
  pendingValue?: number
  /** The `onCancel` prop from the start of the gesture. */
  readonly onCancel?: () => void
}

/** Prevents a slider from moving when the user scrolls the page. */
export function useThumb({ onChange, onChangeEnd, onCancel }: ThumbHandlers) {
  const gesture = useRef<Gesture>(undefined)
  const latestValue = useRef<number>(undefined)

  const move = (value: number) => {
    latestValue.current = value
    onChange(value, gesture.current !== undefined)
  }
  const release = () => {
    if (latestValue.current !== undefined) onChangeEnd?.(latestValue.current)
    latestValue.current = undefined
  }
  const cancel = () => {
    if (latestValue.current !== undefined) gesture.current?.onCancel?.()
    latestValue.current = undefined
    gesture.current = { state: 'canceled' }
  }
  /** Ends the gesture when the user lifts the last finger. */
  const handleTouchEnd = ({ targetTouches }: TouchEvent) => {
    if (targetTouches.length === 0) gesture.current = undefined
  }

  const events = {
    onPointerDown({ pointerType }: PointerEvent) {
      const isMouse = pointerType === 'mouse'
      if (gesture.current && !isMouse)
        cancel() // a second finger has touched the slider
      else gesture.current = { state: isMouse ? 'active' : 'pending', onCancel }
    },
    onTouchMove() {
      if (gesture.current?.state === 'pending') gesture.current.state = 'active'
    },
    onChange({ target }: ChangeEvent<HTMLInputElement>) {
      const value = roundToCents(target.valueAsNumber)
      if (gesture.current?.state === 'pending') gesture.current.pendingValue = value
      else if (gesture.current?.state !== 'canceled') move(value)
    },
    onPointerUp({ currentTarget }: PointerEvent<HTMLInputElement>) {
      const { state, pendingValue } = gesture.current ?? {}
      if (state === 'canceled') return
      // Browsers focus a touched slider only after this event. By then, it may be disabled, because the new value is being sent.
      focusWithoutKeyboard(currentTarget)
      if (state === 'pending' && pendingValue !== undefined && !currentTarget.disabled) move(pendingValue)
      release()
      gesture.current = undefined
    },
    onPointerCancel: cancel,
    onTouchEnd: handleTouchEnd,
    onTouchCancel: handleTouchEnd,
  }
  return { events, release }
}

export const roundToCents = (value: number) => Number(value.toFixed(2))
