import { type Country, countryConfigFor } from '../../host-bridge/country'
import type { CashbackAccountStatus } from './records'

/** Cashback settings that depend on the user's country. */
export interface CountryProfile {
  /** Users can only earn a limited amount of cashback, and the home warns them before they reach the limit. */
  readonly hasLimit: boolean
  /** The classic home shows a banner about a discount. */
  readonly hasDiscountBanner: boolean
  /** The classic home shows the user's referral code in a small card. */
  readonly hasCompactCode: boolean
  /** Users also earn cashback with the debit card, so they don't need a credit card. */
  readonly acceptsDebitCard: boolean
  /** Cashback can only be transferred to the new type of account. */
  readonly requiresAccountValidation: boolean
  /** Movements show the benefit that has earned the cashback. */
  readonly showsOriginBenefit: boolean
}

const defaults: CountryProfile = {
  hasLimit: true,
  hasDiscountBanner: false,
  hasCompactCode: false,
  acceptsDebitCard: false,
  requiresAccountValidation: false,
  showsOriginBenefit: true,
}

const profiles = {
  default: defaults,
  CO: { ...defaults, hasCompactCode: true, acceptsDebitCard: true, requiresAccountValidation: true },
  PE: { ...defaults, hasCompactCode: true, acceptsDebitCard: true },
  BR: { ...defaults, hasDiscountBanner: true },
  CL: defaults,
}

export const profileOf = ({ code }: Country) => countryConfigFor<CountryProfile>(profiles, code)

export const earnsCashback = (
  { acceptsDebitCard }: CountryProfile,
  { creditCard, accountPay }: CashbackAccountStatus,
) => creditCard || (acceptsDebitCard && accountPay)
