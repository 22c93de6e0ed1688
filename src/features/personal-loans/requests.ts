import { get, pathForCountry, post } from '../../host-bridge/backend-request'
import { rawPath, url } from '../../host-bridge/url'
import { formatDecimal } from '../../records/field'
import type { LoansEdition } from './edition'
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

export const loanInformation = (edition: LoansEdition) =>
  get(edition.api, pathTo(edition, 'information'), LoanInformation)

/** Checks whether the user's card is frozen. Users with a frozen card can't get a loan. */
export const frozenCardCheck = (edition: LoansEdition) =>
  get(edition.api, pathTo(edition, 'frozen-cards'), FrozenCardCheck)

/** Requests the amounts that the user can borrow, and the installments for the largest amount. */
export const initialSimulation = (edition: LoansEdition) =>
  get(edition.api, pathTo(edition, 'initial-simulation'), LoanSimulation)

/** Requests the installments for an amount that the user has selected. */
export const simulationFor = (edition: LoansEdition, amount: number) =>
  get(edition.api, pathTo(edition, url`simulation?amount=${formatDecimal(amount)}`), LoanInstallmentsContainer)

export const loanDetails = (edition: LoansEdition, { amount, installment }: RequestedLoanAmount) =>
  get(
    edition.api,
    pathTo(edition, url`details?amount=${formatDecimal(amount)}&installment=${installment}`),
    LoanDetails,
  )

export const loanConfirmation = (
  edition: LoansEdition,
  loan: LoanConfirmationRequest,
  headers?: Readonly<Record<string, string>>,
) => post(edition.api, pathTo(edition, 'confirmation'), LoanConfirmationResult, { body: loan, headers })

const pathTo = ({ country }: LoansEdition, endpoint: string) =>
  pathForCountry(country, country => url`personal-loans/api/device/${country}/v1/${rawPath(endpoint)}`)
