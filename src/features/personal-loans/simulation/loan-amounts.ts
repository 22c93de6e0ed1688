import { isMultipleOf } from '../../../design-system/money/round-float'
import type { LoanAmountSlider } from '../records'

export type AmountError = 'tooLow' | 'tooHigh' | 'offStep'

/** The amounts that the user can borrow: the minimum, the maximum, and all multiples of the step in between. */
export class LoanAmounts {
  readonly min: number
  readonly max: number
  readonly step: number
  /** The last position of the slider. Each position stands for one amount. */
  readonly lastPosition: number
  /** The first amount above the minimum is `firstMultiple * step`. */
  private readonly firstMultiple: number

  constructor({ minAmount, maxAmount, step }: LoanAmountSlider) {
    this.min = roundToCents(minAmount)
    this.max = roundToCents(maxAmount)
    this.step = Math.max(0, roundToCents(step))
    this.firstMultiple = Math.floor(this.inSteps(this.min)) + 1
    const multipleCount = this.step > 0 ? Math.ceil(this.inSteps(this.max)) - this.firstMultiple : 0
    this.lastPosition = this.max > this.min ? Math.max(0, multipleCount) + 1 : 0
  }

  validate(amount: number): AmountError | undefined {
    if (amount === this.min || amount === this.max) return undefined
    if (amount > this.max) return 'tooHigh'
    if (amount < this.min) return 'tooLow'
    return isMultipleOf(this.step, amount) ? undefined : 'offStep'
  }

  /** Returns the amount at a position of the slider. */
  amountAt(position: number) {
    if (position <= 0) return this.min
    return position >= this.lastPosition ? this.max : roundToCents((this.firstMultiple + position - 1) * this.step)
  }

  /** Returns the first position of the slider with at least this amount. */
  positionOf(amount: number) {
    if (amount <= this.min) return 0
    if (amount >= this.max || this.step === 0) return this.lastPosition
    return Math.min(this.lastPosition, Math.ceil(this.inSteps(amount)) - this.firstMultiple + 1)
  }

  /** Divides an amount by the step. Calculates in cents to avoid rounding errors. */
  private inSteps(amount: number) {
    return Math.round(amount * 100) / Math.round(this.step * 100)
  }
}

const roundToCents = (amount: number) => Number(amount.toFixed(2))
