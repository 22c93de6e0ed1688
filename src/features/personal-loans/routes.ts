import { closePage, type Exit, endHostFlow } from '../../screen-kit/navigation/exit'
import { argument, type InputReader, moduleRoutes } from '../../screen-kit/navigation/route'
import { FrozenCardModuleCopies, loadedCopies } from './copies'
import { generic, type LoansEdition, mexican } from './edition'
import { LoanConfirmationRequest, RequestedLoanAmount } from './records'

/** What a loan's later pages take: the edition, and what was chosen before. */
export interface LoanInput<Chosen> {
  readonly edition: LoansEdition
  readonly chosen: Chosen
}

const inEdition =
  <Chosen>(edition: LoansEdition, read: InputReader<Chosen, Chosen>): InputReader<LoanInput<Chosen>, Chosen> =>
  given => ({ edition, chosen: read(given) })

const pages = (edition: LoansEdition) => {
  const { copies, messages } = edition
  const endFlow = endHostFlow(messages.close)
  return {
    information: {
      input: () => edition,
      screen: () => import('./information-screen'),
      copies: loadedCopies(copies.information),
      palette: 'dark',
      exit: endFlow,
    },
    simulation: {
      input: () => edition,
      screen: () => import('./simulation/simulation-screen'),
      copies: loadedCopies(copies.simulation),
      exit: { back: closePage, error: endFlow },
    },
    requested_amount: {
      input: inEdition(edition, argument(RequestedLoanAmount)),
      screen: () => import('./details-screen'),
      copies: loadedCopies(copies.details),
      exit: { back: closePage, error: endFlow },
    },
    summary: {
      input: inEdition(edition, argument(LoanConfirmationRequest)),
      screen: () => import('./summary-screen'),
      copies: loadedCopies(copies.summary),
      exit: { back: closePage, error: endFlow },
    },
  } as const
}

/** Below the simulation stands the check of the card, which has to be made anew. */
const restart: Exit = page => page.open('personal_loans_mx/information', { clearStack: true, transition: 'left' })

const mexicanPages = pages(mexican)

export const routes = {
  ...moduleRoutes('personal_loans', pages(generic)),
  ...moduleRoutes('personal_loans_mx', {
    ...mexicanPages,
    frozen_card: {
      input: () => mexican,
      screen: () => import('./frozen-card-screen'),
      copies: loadedCopies(FrozenCardModuleCopies),
    },
    simulation: {
      ...mexicanPages.simulation,
      exit: { ...mexicanPages.simulation.exit, back: restart },
    },
  }),
}
