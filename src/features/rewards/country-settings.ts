import { type Country, countryConfigFor } from '../../host-bridge/country'
import type { CashbackAccountStatus } from './records'

/** Cashback settings that depend on the user's country. */
export interface CountrySettings {
  /** Users can only earn a limited amount of cashback, and the home page warns them before they reach the limit. */
  readonly hasLimit: boolean
  /** The classic home page shows a banner about a discount. */
  readonly hasDiscountBanner: boolean
  /** The classic home page shows the user's referral code in a small card. */
  readonly hasCompactCode: boolean
  /** Users earn cashback with the debit card as well as with the credit card. */
  readonly acceptsDebitCard: boolean
  /** Cashback can only be transferred to a new type of account, which some users have to open first. */
  readonly requiresAccountValidation: boolean
  /** Each movement shows the promotion that the cashback comes from. */
  readonly showsOriginBenefit: boolean
}

const defaults: CountrySettings = {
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

export const settingsFor = ({ code }: Country) => countryConfigFor<CountrySettings>(profiles, code)

export const earnsCashback = (
  { acceptsDebitCard }: CountrySettings,
  { creditCard, accountPay }: CashbackAccountStatus,
) => creditCard || (acceptsDebitCard && accountPay)
