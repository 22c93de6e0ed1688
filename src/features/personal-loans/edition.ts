import type { Copies } from '../../copies/define-copies'
import type { RequestApi } from '../../host-bridge/host-request'
import { useEditionOf } from '../../screen-kit/navigation/use-page'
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

/** What differs between Mexico's loans and those of all other countries. */
export interface LoansEdition {
  readonly module: 'personal_loans' | 'personal_loans_mx'
  readonly routeAfterOffer: 'personal_loans/simulation' | 'personal_loans_mx/frozen_card'
  readonly api: RequestApi
  /** In the paths of all requests. By default the host says it, each time anew. */
  readonly country?: 'MX'
  readonly messages: {
    readonly close: string
    readonly authenticate: string
    readonly authenticated: string
  }
  /** The backend says anew what each amount costs. Otherwise its first word holds, for the amount that it was about. */
  readonly simulatesEachAmount: boolean
  /** An amount field that is cleared shows a zero. */
  readonly clearsToZero: boolean
  /** The lender wants to know on which phone a loan was taken, and where. */
  readonly sendsDeviceInfo: boolean
  readonly copies: {
    readonly information: Copies<keyof typeof InformationModuleCopies.ids>
    readonly details: Copies<keyof typeof RequestedAmountModuleCopies.ids>
    readonly simulation: Copies<keyof typeof LoanSimulationModuleCopies.ids>
    readonly summary: Copies<keyof typeof LoanSummaryModuleCopies.ids>
  }
}

export const generic: LoansEdition = {
  module: 'personal_loans',
  routeAfterOffer: 'personal_loans/simulation',
  api: 'zeltoPay',
  messages: {
    close: 'closePersonalLoansFlow',
    authenticate: 'goToAuthentication',
    authenticated: 'authenticationResult',
  },
  simulatesEachAmount: false,
  clearsToZero: false,
  sendsDeviceInfo: true,
  copies: {
    information: InformationModuleCopies,
    details: RequestedAmountModuleCopies,
    simulation: LoanSimulationModuleCopies,
    summary: LoanSummaryModuleCopies,
  },
}

export const mexican: LoansEdition = {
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
  clearsToZero: true,
  sendsDeviceInfo: false,
  copies: {
    information: InformationModuleCopiesMx,
    details: RequestedAmountModuleCopiesMx,
    simulation: LoanSimulationModuleCopiesMx,
    summary: LoanSummaryModuleCopiesMx,
  },
}

export const useEdition = () => useEditionOf({ generic, mexican })
