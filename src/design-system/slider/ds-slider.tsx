import { SkeletonBox } from '../skeleton/skeleton'
import styles from './ds-slider.module.css'
import { roundToCents, useThumb } from './use-thumb'

export interface DsSliderProps {
  value: number
  min: number
  max: number
  /** From one value to the next; without it the thumb glides. */
  step?: number
  /** Every change while the thumb moves; values have at most two decimals. A key moves it, or a pointer that holds it. */
  onChange: (value: number, isHeld: boolean) => void
  /** The value at which the thumb is let go. */
  onChangeEnd?: (value: number) => void
  /** Brings back what stood when the finger came down, which the system has taken away since. */
  undo?: () => void
  /** What the slider sets, for screen readers, and how it reads there: "$1,200". */
  label: string
  valueText?: string
  disabled?: boolean
  error?: boolean
  skeleton?: boolean
}

export function DsSlider({ value, min, max, step, onChange, onChangeEnd, undo, label, ...state }: DsSliderProps) {
  const thumb = useThumb({ onChange, onChangeEnd, onCancel: undo })
  if (state.skeleton) return <SkeletonBox height={16} className={styles.skeleton} />
  const shown = roundToCents(value)

  return (
    <input
      type="range"
      className={styles.slider}
      min={min}
      max={max}
      step={step ?? 'any'}
      value={shown}
      disabled={state.disabled}
      aria-label={label}
      aria-valuetext={state.valueText}
      aria-invalid={state.error}
      style={{ '--part': partOf(shown, min, max) }}
      {...thumb.events}
      ref={input => {
        // React's onChange is the platform's input event; the platform's change event comes once, at the end.
        input?.addEventListener('change', thumb.letGo)
        return () => input?.removeEventListener('change', thumb.letGo)
      }}
    />
  )
}

const partOf = (value: number, min: number, max: number) =>
  max > min ? Math.min(1, Math.max(0, (value - min) / (max - min))) : 0
