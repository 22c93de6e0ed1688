import { isMultipleOf } from '../../../design-system/money/clear-noise'
import type { LoanAmountSlider } from '../records'

/** Why an amount can't be borrowed. */
export type AmountError = 'tooLow' | 'tooHigh' | 'offStep'

/** The amounts that can be borrowed: the multiples of a step, and both bounds, whether or not they are multiples. */
export class LoanAmounts {
  readonly min: number
  readonly max: number
  readonly step: number
  /** The slider's last place; the first is 0. */
  readonly lastPosition: number
  /** How many steps the slider's second place is worth. */
  private readonly secondInSteps: number

  constructor({ minAmount, maxAmount, step }: LoanAmountSlider) {
    this.min = inCents(minAmount)
    this.max = inCents(maxAmount)
    this.step = Math.max(0, inCents(step))
    this.secondInSteps = Math.floor(this.inSteps(this.min)) + 1
    const between = this.step > 0 ? Math.ceil(this.inSteps(this.max)) - this.secondInSteps : 0
    this.lastPosition = this.max > this.min ? Math.max(0, between) + 1 : 0
  }

  validate(amount: number): AmountError | undefined {
    if (amount === this.min || amount === this.max) return undefined
    if (amount > this.max) return 'tooHigh'
    if (amount < this.min) return 'tooLow'
    return isMultipleOf(this.step, amount) ? undefined : 'offStep'
  }

  /** The amount at a place of the slider. */
  amountAt(place: number) {
    if (place <= 0) return this.min
    return place >= this.lastPosition ? this.max : inCents((this.secondInSteps + place - 1) * this.step)
  }

  /** The slider's first place that has this amount or more. */
  positionOf(amount: number) {
    if (amount <= this.min) return 0
    if (amount >= this.max || this.step === 0) return this.lastPosition
    return Math.min(this.lastPosition, Math.ceil(this.inSteps(amount)) - this.secondInSteps + 1)
  }

  /** Counted in cents, which are whole. */
  private inSteps(amount: number) {
    return Math.round(amount * 100) / Math.round(this.step * 100)
  }
}

const inCents = (amount: number) => Number(amount.toFixed(2))
