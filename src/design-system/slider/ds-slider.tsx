import { SkeletonBox } from '../skeleton/skeleton'
import styles from './ds-slider.module.css'
import { roundToCents, useThumb } from './use-thumb'

export interface DsSliderProps {
  value: number
  min: number
  max: number
  /** Distance between two values. Without it, the slider is continuous. */
  step?: number
  /** Called with a value of at most two decimals. `isDragging` is false if the user moves the thumb with the keyboard. */
  onChange: (value: number, isDragging: boolean) => void
  /** Called when the user releases the thumb. */
  onChangeEnd?: (value: number) => void
  /** Called if the system cancels a touch, for example for a back gesture. The parent then restores the value from before the touch. */
  onCancel?: () => void
  /** Accessible name and value for screen readers, such as "Amount" and "$1,200". */
  label: string
  valueText?: string
  disabled?: boolean
  error?: boolean
  skeleton?: boolean
}

export function DsSlider({ value, min, max, step, onChange, onChangeEnd, onCancel, label, ...state }: DsSliderProps) {
  const thumb = useThumb({ onChange, onChangeEnd, onCancel })
  if (state.skeleton) return <SkeletonBox height={16} className={styles.skeleton} />
  const roundedValue = roundToCents(value)

  return (
    <input
      type="range"
      className={styles.slider}
      min={min}
      max={max}
      step={step ?? 'any'}
      value={roundedValue}
      disabled={state.disabled}
      aria-label={label}
      aria-valuetext={state.valueText}
      aria-invalid={state.error}
      style={{ '--fraction': fractionOf(roundedValue, min, max) }}
      {...thumb.events}
      ref={input => {
        // React's onChange is the DOM event `input`. The DOM event `change` only fires when the user releases the thumb.
        input?.addEventListener('change', thumb.release)
        return () => input?.removeEventListener('change', thumb.release)
      }}
    />
  )
}

const fractionOf = (value: number, min: number, max: number) =>
  max > min ? Math.min(1, Math.max(0, (value - min) / (max - min))) : 0
