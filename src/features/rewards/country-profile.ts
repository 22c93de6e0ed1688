import { type Country, countryConfigFor } from '../../host-bridge/country'
import type { CashbackAccountStatus } from './records'

/** What the cashback offers in a country, beside what the host switches on. */
export interface CountryProfile {
  /** The user sees how far the cashback is from its limit. */
  readonly hasLimit: boolean
  /** The earlier home tells of a discount. */
  readonly hasDiscountBanner: boolean
  /** The earlier home shows the user's code in a small card. */
  readonly hasCompactCode: boolean
  /** Cashback also comes from the debit card and the account: who has them needs no credit card. */
  readonly acceptsDebitCard: boolean
  /** Cashback goes only to the new kind of account. */
  readonly requiresAccountValidation: boolean
  /** A movement says which benefit it comes from. */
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

/** Who has none of these yet is shown what cashback is. */
export const earnsCashback = (
  { acceptsDebitCard }: CountryProfile,
  { creditCard, accountPay }: CashbackAccountStatus,
) => creditCard || (acceptsDebitCard && accountPay)
