import { flag, real, record, text } from '../../records'
import { clearNoise, isMultipleOf } from '../money/clear-noise'

/** Which amounts an amount entry accepts. */
export class AmountInputRule extends record('AmountInputRule', {
  minimum: real,
  maximum: real,
  multipleError: text.optional(),
  rangeError: text.optional(),
  /** Accepted amounts are whole multiples of it; absent or 0 admits any. */
  step: real.optional(),
  /** Whether the keyboard offers a decimal mark. */
  decimalsAllowed: flag,
}) {
  inRange(amount: number) {
    const exact = clearNoise(amount)
    return exact >= clearNoise(this.minimum) && exact <= clearNoise(this.maximum)
  }

  isMultiple(amount: number) {
    return isMultipleOf(this.step ?? 0, amount)
  }

  isValid(amount: number) {
    return this.inRange(amount) && this.isMultiple(amount)
  }

  errorOf(amount: number) {
    if (!this.inRange(amount)) return this.rangeError
    return this.isMultiple(amount) ? undefined : this.multipleError
  }
}
