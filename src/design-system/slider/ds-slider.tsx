import { SkeletonBox } from '../skeleton/skeleton'
import styles from './ds-slider.module.css'
import { roundToCents, useThumb } from './use-thumb'

export interface DsSliderProps {
  value: number
  min: number
  max: number
  /** Distance between two values. Without it, the slider is continuous. */
  step?: number
  /** `isDragging` is false if the user changes the value with the keyboard. */
  onChange: (value: number, isDragging: boolean) => void
  /** Called when the user releases the thumb. */
  onChangeEnd?: (value: number) => void
  /** Called if the system takes over the touch, for example for a back gesture. The parent must restore the previous value. */
  onCancel?: () => void
  /** Accessible name. */
  label: string
  /** The value for screen readers, such as "$1,200". */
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
        // The DOM event `change` fires when the user releases the thumb. React's `onChange` fires for every movement.
        input?.addEventListener('change', thumb.release)
        return () => input?.removeEventListener('change', thumb.release)
      }}
    />
  )
}

const fractionOf = (value: number, min: number, max: number) =>
  max > min ? Math.min(1, Math.max(0, (value - min) / (max - min))) : 0
