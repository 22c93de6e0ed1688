import { type ChangeEvent, type PointerEvent, type TouchEvent, useRef } from 'react'

interface Thumb {
  readonly onChange: (value: number, isHeld: boolean) => void
  readonly onChangeEnd?: (value: number) => void
  readonly onCancel?: () => void
}

interface Hold {
  /** The browser moves the thumb as soon as a finger comes down. That finger may still want to scroll. */
  counts: 'not yet' | 'yes' | 'no more'
  touched?: number
  readonly undo?: () => void
}

/** Moves a native slider as its user means it: a finger counts when it slides along, or is lifted where it came down. */
export function useThumb({ onChange, onChangeEnd, onCancel: undo }: Thumb) {
  const hold = useRef<Hold>(undefined)
  const moved = useRef<number>(undefined)

  const move = (value: number) => {
    moved.current = value
    onChange(value, hold.current !== undefined)
  }
  const letGo = () => {
    if (moved.current !== undefined) onChangeEnd?.(moved.current)
    moved.current = undefined
  }
  const giveUp = () => {
    if (moved.current !== undefined) hold.current?.undo?.()
    moved.current = undefined
    hold.current = { counts: 'no more' }
  }
  /** The browser goes on to move the thumb after it has given up the pointer, until the last finger is gone. */
  const lift = ({ targetTouches }: TouchEvent) => {
    if (targetTouches.length === 0) hold.current = undefined
  }

  const events = {
    onPointerDown({ pointerType }: PointerEvent) {
      const isMouse = pointerType === 'mouse'
      if (hold.current && !isMouse) giveUp()
      else hold.current = { counts: isMouse ? 'yes' : 'not yet', undo }
    },
    onTouchMove() {
      if (hold.current?.counts === 'not yet') hold.current.counts = 'yes'
    },
    onChange({ target }: ChangeEvent<HTMLInputElement>) {
      const value = roundToCents(target.valueAsNumber)
      if (hold.current?.counts === 'not yet') hold.current.touched = value
      else if (hold.current?.counts !== 'no more') move(value)
    },
    onPointerUp({ currentTarget }: PointerEvent<HTMLInputElement>) {
      const { counts, touched } = hold.current ?? {}
      if (counts === 'no more') return
      if (counts === 'not yet' && touched !== undefined && !currentTarget.disabled) move(touched)
      letGo()
      hold.current = undefined
    },
    onPointerCancel: giveUp,
    onTouchEnd: lift,
    onTouchCancel: lift,
  }
  return { events, letGo }
}

export const roundToCents = (value: number) => Number(value.toFixed(2))
