import { get, pathForCountry, post } from '../../host-bridge/backend-request'
import { rawPath, url } from '../../host-bridge/url'
import { formatDecimal } from '../../records/field'
import type { LoansMarket } from './market'
import {
  FrozenCardCheck,
  type LoanConfirmationRequest,
  LoanConfirmationResult,
  LoanDetails,
  LoanInformation,
  LoanInstallmentsContainer,
  LoanSimulation,
  type RequestedLoanAmount,
} from './records'

export const loanInformation = (market: LoansMarket) => get(market.api, pathTo(market, 'information'), LoanInformation)

/** Checks whether the user's card is frozen. */
export const frozenCardCheck = (market: LoansMarket) => get(market.api, pathTo(market, 'frozen-cards'), FrozenCardCheck)

/** Requests the amounts that the user can borrow, and the installments for the largest amount. */
export const loanOptions = (market: LoansMarket) =>
  get(market.api, pathTo(market, 'initial-simulation'), LoanSimulation)

export const installmentsFor = (market: LoansMarket, amount: number) =>
  get(market.api, pathTo(market, url`simulation?amount=${formatDecimal(amount)}`), LoanInstallmentsContainer)

export const loanDetails = (market: LoansMarket, { amount, installment }: RequestedLoanAmount) =>
  get(market.api, pathTo(market, url`details?amount=${formatDecimal(amount)}&installment=${installment}`), LoanDetails)

export const loanConfirmation = (
  market: LoansMarket,
  loan: LoanConfirmationRequest,
  headers?: Readonly<Record<string, string>>,
) => post(market.api, pathTo(market, 'confirmation'), LoanConfirmationResult, { body: loan, headers })

const pathTo = ({ country }: LoansMarket, endpoint: string) =>
  pathForCountry(country, country => url`personal-loans/api/device/${country}/v1/${rawPath(endpoint)}`)
