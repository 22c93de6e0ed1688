import { type Country, countryConfigFor } from '../../host-bridge/country'
import type { CashbackAccountStatus } from './records'

/** Differences between countries that the backend and the host's feature flags don't describe. */
export interface CountryProfile {
  /** The amount of cashback that a user can earn is limited, and the home warns before the limit is reached. */
  readonly hasLimit: boolean
  /** The classic home shows a banner about a discount. */
  readonly hasDiscountBanner: boolean
  /** The classic home shows the user's referral code in a small card. */
  readonly hasCompactCode: boolean
  /** Users without a credit card also earn cashback, with the debit card or the account. */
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
