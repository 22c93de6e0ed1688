import type { BillPaymentsRemoteConfig } from '../remote-config'

/** The features of the home page that are available at the current time of day. */
export interface BillPaymentsHomeState {
  readonly isOpen: boolean
  /** Message for the user about the opening hours. */
  readonly restrictionText: string
  readonly payAgainEnabled: boolean
  readonly rechargesCategoryEnabled: boolean
  readonly myServicesV2Enabled: boolean
}

/** Returns the features that are available at the given hour. */
export function homeStateAt(hour: number, config: BillPaymentsRemoteConfig | undefined): BillPaymentsHomeState {
  const hours = config && parseOpeningHours(config)
  if (!config || hours === 'invalid') return allAvailable
  return {
    isOpen: !hours || (hours.from <= hour && hour < hours.to),
    restrictionText: hours?.text ?? '',
    payAgainEnabled: config.isPayAgainEnabled,
    rechargesCategoryEnabled: config.isRechargesCategoryEnable,
    myServicesV2Enabled: config.isMyServicesV2FeatureEnable,
  }
}

const allAvailable: BillPaymentsHomeState = {
  isOpen: true,
  restrictionText: '',
  payAgainEnabled: true,
  rechargesCategoryEnabled: true,
  myServicesV2Enabled: true,
}

/** Parses opening hours such as "8-20". Returns undefined if the configuration contains none. */
function parseOpeningHours({ timeRestriction, timeRestrictionText: text }: BillPaymentsRemoteConfig) {
  const hours = timeRestriction?.split('-') ?? []
  if (hours.length !== 2 || text === undefined) return undefined
  const [from = Number.NaN, to = Number.NaN] = hours.map(part => (/^\s*\d+\s*$/.test(part) ? Number(part) : Number.NaN))
  return Number.isNaN(from + to) ? 'invalid' : { from, to, text }
}
