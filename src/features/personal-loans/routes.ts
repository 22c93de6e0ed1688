import { userReturned } from '../../host-bridge/user-returned'
import { closePage, type Exit, leaveWithMessage } from '../../screen-kit/navigation/exit'
import { argument, moduleRoutes } from '../../screen-kit/navigation/route'
import { FrozenCardModuleCopies, loadedCopies } from './copies'
import { generic, type LoansEdition, mexican } from './edition'
import { LoanConfirmationRequest, RequestedLoanAmount } from './records'

const pages = ({ copies, messages }: LoansEdition) => {
  const endFlow = leaveWithMessage(messages.close)
  return {
    information: {
      screen: () => import('./information-screen'),
      copies: loadedCopies(copies.information),
      refetchOn: [userReturned],
      palette: 'dark',
      exit: endFlow,
    },
    simulation: {
      screen: () => import('./simulation/simulation-screen'),
      copies: loadedCopies(copies.simulation),
      refetchOn: [userReturned],
      exit: { back: closePage, error: endFlow },
    },
    requested_amount: {
      input: argument(RequestedLoanAmount),
      screen: () => import('./details-screen'),
      copies: loadedCopies(copies.details),
      refetchOn: [userReturned],
      exit: { back: closePage, error: endFlow },
    },
    summary: {
      input: argument(LoanConfirmationRequest),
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
      screen: () => import('./frozen-card-screen'),
      copies: loadedCopies(FrozenCardModuleCopies),
      refetchOn: [userReturned],
    },
    simulation: {
      ...mexicanPages.simulation,
      exit: { ...mexicanPages.simulation.exit, back: restart },
    },
  }),
}
