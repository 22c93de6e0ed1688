import type { Copies } from '../../copies/define-copies'
import type { RequestApi } from '../../host-bridge/host-request'
import type { SentMessageId } from '../../host-bridge/sent-message-ids'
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

/** Settings that differ between Mexico and all other countries. */
export interface LoansMarket {
  readonly module: 'personal_loans' | 'personal_loans_mx'
  readonly routeAfterOffer: 'personal_loans/simulation' | 'personal_loans_mx/frozen_card'
  readonly api: RequestApi
  /** The country in the request paths. By default, the user's country. */
  readonly country?: 'MX'
  readonly messages: {
    readonly close: SentMessageId
    readonly authenticate: SentMessageId
    readonly authenticated: string
  }
  /** Whether the backend recalculates the installments when the user changes the amount. */
  readonly recalculatesInstallments: boolean
  /** Whether an empty amount field shows 0. */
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
  recalculatesInstallments: false,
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
  recalculatesInstallments: true,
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
