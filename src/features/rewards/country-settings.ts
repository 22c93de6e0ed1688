import { type Country, countryConfigFor } from '../../host-bridge/country'
import type { CashbackAccountStatus } from './records'

/** Cashback settings that depend on the user's country. */
export interface CountrySettings {
  /** Users can only earn a limited amount of cashback. */
  readonly hasLimit: boolean
  readonly hasDiscountBanner: boolean
  /** Shows the referral code in a small card. */
  readonly hasCompactCode: boolean
  /** Users also earn cashback with the debit card. */
  readonly acceptsDebitCard: boolean
  /** Some users must open a new account before they can transfer cashback. */
  readonly requiresAccountValidation: boolean
  /** Shows which benefit has earned the cashback. */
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

const settings = {
  default: defaults,
  CO: { ...defaults, hasCompactCode: true, acceptsDebitCard: true, requiresAccountValidation: true },
  PE: { ...defaults, hasCompactCode: true, acceptsDebitCard: true },
  BR: { ...defaults, hasDiscountBanner: true },
  CL: defaults,
}

export const settingsFor = ({ code }: Country) => countryConfigFor<CountrySettings>(settings, code)

export const earnsCashback = (
  { acceptsDebitCard }: CountrySettings,
  { creditCard, accountPay }: CashbackAccountStatus,
) => creditCard || (acceptsDebitCard && accountPay)
