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

/** Nobody borrows on a card that is frozen. */
export const frozenCardCheck = (edition: LoansEdition) =>
  get(edition.api, pathTo(edition, 'frozen-cards'), FrozenCardCheck)

/** What can be borrowed, and how the largest amount can be paid back. */
export const initialSimulation = (edition: LoansEdition) =>
  get(edition.api, pathTo(edition, 'initial-simulation'), LoanSimulation)

/** How another amount can be paid back. */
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
  order: LoanConfirmationRequest,
  headers?: Readonly<Record<string, string>>,
) => post(edition.api, pathTo(edition, 'confirmation'), LoanConfirmationResult, { body: order, headers })

const pathTo = ({ country }: LoansEdition, place: string) =>
  pathForCountry(country, country => url`personal-loans/api/device/${country}/v1/${rawPath(place)}`)
