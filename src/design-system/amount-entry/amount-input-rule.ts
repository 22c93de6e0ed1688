import { boolean, number, record, string } from '../../records'
import { clearNoise, isMultipleOf } from '../money/clear-noise'

/** Which amounts an amount entry accepts. */
export class AmountInputRule extends record('AmountInputRule', {
  minimum: number,
  maximum: number,
  multipleError: string.optional(),
  rangeError: string.optional(),
  /** Accepted amounts are whole multiples of it; absent or 0 admits any. */
  step: number.optional(),
  /** Whether the keyboard offers a decimal mark. */
  decimalsAllowed: boolean,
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
