import type { Copies } from '../../copies/define-copies'
import type { RequestApi } from '../../host-bridge/host-request'
import { useMarketOf } from '../../screen-kit/navigation/use-page'
import {
  InformationModuleCopies,
  InformationModuleCopiesMx,
  LoanSimulationModuleCopies,
  LoanSimulationModuleCopiesMx,
  LoanSummaryModuleCopies,
  LoanSummaryModuleCopiesMx,
  RequestedAmountModuleCopies,
  RequestedAmountModuleCopiesMx,
} from './copies'

/** Mexico has its own backend service, routes and texts for loans. All other countries share one. */
export interface LoansMarket {
  readonly module: 'personal_loans' | 'personal_loans_mx'
  readonly routeAfterOffer: 'personal_loans/simulation' | 'personal_loans_mx/frozen_card'
  readonly api: RequestApi
  /** The country in the request paths. If undefined, requests use the current country of the host app. */
  readonly country?: 'MX'
  readonly messages: {
    readonly close: string
    readonly authenticate: string
    readonly authenticated: string
  }
  /** Whether the backend calculates the installments for each amount. If not, their cost is only known for the initial amount. */
  readonly simulatesEachAmount: boolean
  /** Whether the amount field shows 0 after the user has cleared the field. */
  readonly showsZeroIfEmpty: boolean
  /** Whether the request for the loan includes the user's device and location. */
  readonly sendsDeviceInfo: boolean
  readonly copies: {
    readonly information: Copies<keyof typeof InformationModuleCopies.ids>
    readonly details: Copies<keyof typeof RequestedAmountModuleCopies.ids>
    readonly simulation: Copies<keyof typeof LoanSimulationModuleCopies.ids>
    readonly summary: Copies<keyof typeof LoanSummaryModuleCopies.ids>
  }
}

export const otherMarkets: LoansMarket = {
  module: 'personal_loans',
  routeAfterOffer: 'personal_loans/simulation',
  api: 'zeltoPay',
  messages: {
    close: 'closePersonalLoansFlow',
    authenticate: 'goToAuthentication',
    authenticated: 'authenticationResult',
  },
  simulatesEachAmount: false,
  showsZeroIfEmpty: false,
  sendsDeviceInfo: true,
  copies: {
    information: InformationModuleCopies,
    details: RequestedAmountModuleCopies,
    simulation: LoanSimulationModuleCopies,
    summary: LoanSummaryModuleCopies,
  },
}

export const mexico: LoansMarket = {
  module: 'personal_loans_mx',
  routeAfterOffer: 'personal_loans_mx/frozen_card',
  api: 'personalLoansMx',
  country: 'MX',
  messages: {
    close: 'closePersonalLoansMxFlow',
    authenticate: 'goToAuthenticationMx',
    authenticated: 'authenticationResultMx',
  },
  simulatesEachAmount: true,
  showsZeroIfEmpty: true,
  sendsDeviceInfo: false,
  copies: {
    information: InformationModuleCopiesMx,
    details: RequestedAmountModuleCopiesMx,
    simulation: LoanSimulationModuleCopiesMx,
    summary: LoanSummaryModuleCopiesMx,
  },
}

export const useMarket = () => useMarketOf({ otherMarkets, mexico })
