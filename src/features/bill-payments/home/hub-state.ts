import type { BillPaymentsRemoteConfig } from '../remote-config'

/** What the hub offers at an hour of the day. */
export interface BillPaymentsHomeState {
  readonly isOpen: boolean
  /** Says when bills can be paid. */
  readonly restrictionText: string
  readonly payAgainEnabled: boolean
  readonly rechargesCategoryEnabled: boolean
  readonly myServicesV2Enabled: boolean
}

/** Everything, until the configuration is there, and if it never comes or can't be understood. */
export function hubStateAt(hour: number, config: BillPaymentsRemoteConfig | undefined): BillPaymentsHomeState {
  const hours = config && openingHours(config)
  if (!config || hours === 'unreadable') return everything
  return {
    isOpen: !hours || (hours.from <= hour && hour < hours.to),
    restrictionText: hours?.text ?? '',
    payAgainEnabled: config.isPayAgainEnabled,
    rechargesCategoryEnabled: config.isRechargesCategoryEnable,
    myServicesV2Enabled: config.isMyServicesV2FeatureEnable,
  }
}

const everything: BillPaymentsHomeState = {
  isOpen: true,
  restrictionText: '',
  payAgainEnabled: true,
  rechargesCategoryEnabled: true,
  myServicesV2Enabled: true,
}

/** "8-20" with a text for the user; anything else restricts nothing. */
function openingHours({ timeRestriction, timeRestrictionText: text }: BillPaymentsRemoteConfig) {
  const parts = timeRestriction?.split('-') ?? []
  if (parts.length !== 2 || text === undefined) return undefined
  const [from = Number.NaN, to = Number.NaN] = parts.map(part => (/^\s*\d+\s*$/.test(part) ? Number(part) : Number.NaN))
  return Number.isNaN(from + to) ? 'unreadable' : { from, to, text }
}
