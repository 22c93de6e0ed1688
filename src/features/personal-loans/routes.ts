import { userReturned } from '../../host-bridge/user-returned'
import { closePage, type Exit, leaveWithMessage } from '../../screen-kit/navigation/exit'
import { argument, defineRoutes } from '../../screen-kit/navigation/route'
import { FrozenCardModuleCopies, loanPageCopies } from './copies'
import { type LoansMarket, mexico, otherMarkets } from './market'
import { LoanConfirmationRequest, RequestedLoanAmount } from './records'

const pages = ({ copies, messages }: LoansMarket) => {
  const returnToHost = leaveWithMessage(messages.close)
  return {
    information: {
      screen: () => import('./information-screen'),
      copies: loanPageCopies(copies.information),
      refetchOn: [userReturned],
      palette: 'dark',
      exit: returnToHost,
    },
    simulation: {
      screen: () => import('./simulation/simulation-screen'),
      copies: loanPageCopies(copies.simulation),
      refetchOn: [userReturned],
      exit: { back: closePage, error: returnToHost },
    },
    requested_amount: {
      input: argument(RequestedLoanAmount),
      screen: () => import('./details-screen'),
      copies: loanPageCopies(copies.details),
      refetchOn: [userReturned],
      exit: { back: closePage, error: returnToHost },
    },
    summary: {
      input: argument(LoanConfirmationRequest),
      screen: () => import('./summary-screen'),
      copies: loanPageCopies(copies.summary),
      exit: { back: closePage, error: returnToHost },
    },
  } as const
}

/** The back button of the loan calculator opens the first page, because the page in between would open the calculator again. */
const openFirstPage: Exit = page => page.open('personal_loans_mx/information', { clearStack: true, transition: 'left' })

const mexicanPages = pages(mexico)

export const routes = {
  ...defineRoutes('personal_loans', pages(otherMarkets)),
  ...defineRoutes('personal_loans_mx', {
    ...mexicanPages,
    frozen_card: {
      screen: () => import('./frozen-card-screen'),
      copies: loanPageCopies(FrozenCardModuleCopies),
      refetchOn: [userReturned],
    },
    simulation: {
      ...mexicanPages.simulation,
      exit: { ...mexicanPages.simulation.exit, back: openFirstPage },
    },
  }),
}
