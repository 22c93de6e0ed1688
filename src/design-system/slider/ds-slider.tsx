import { SkeletonBox } from '../skeleton/skeleton'
import styles from './ds-slider.module.css'

export interface DsSliderProps {
  value: number
  min: number
  max: number
  /** From one value to the next; without it the thumb glides. */
  step?: number
  /** Every change while the thumb moves; values have at most two decimals. */
  onChange: (value: number) => void
  /** The value at which the thumb is let go. */
  onChangeEnd?: (value: number) => void
  /** What the slider sets, for screen readers, and how it reads there: "$1,200". */
  label: string
  valueText?: string
  disabled?: boolean
  error?: boolean
  skeleton?: boolean
}

export function DsSlider({ value, min, max, step, onChange, onChangeEnd, label, ...state }: DsSliderProps) {
  if (state.skeleton) return <SkeletonBox height={16} className={styles.skeleton} />
  const shown = toCents(value)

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
      onChange={event => onChange(toCents(event.target.valueAsNumber))}
      ref={input => {
        // React's onChange is the platform's input event; the platform's change event comes once, at the end. It doesn't
        // come when the system takes the finger away, for a scroll or a call.
        const ends = ['change', 'touchcancel']
        const end = () => input && onChangeEnd?.(toCents(input.valueAsNumber))
        for (const event of ends) input?.addEventListener(event, end)
        return () => {
          for (const event of ends) input?.removeEventListener(event, end)
        }
      }}
    />
  )
}

const toCents = (value: number) => Number(value.toFixed(2))

const partOf = (value: number, min: number, max: number) =>
  max > min ? Math.min(1, Math.max(0, (value - min) / (max - min))) : 0
