import { userReturned } from '../../host-bridge/user-returned'
import type { Exit } from '../../screen-kit/navigation/page'
import { argument, defineRoutes, endVisit } from '../../screen-kit/navigation/route'
import { FrozenCardModuleCopies, loanPageCopies } from './copies'
import { type LoansMarket, mexico, otherMarkets } from './market'
import { LoanConfirmationRequest, RequestedLoanAmount } from './records'

const pages = ({ copies, messages }: LoansMarket) => {
  const exit = endVisit({ message: messages.close })
  const closePage: Exit = page => page.close()
  return {
    information: {
      screen: () => import('./information-screen'),
      copies: loanPageCopies(copies.information),
      refetchOn: [userReturned],
      palette: 'dark',
      exit,
    },
    simulation: {
      screen: () => import('./simulation/simulation-screen'),
      copies: loanPageCopies(copies.simulation),
      refetchOn: [userReturned],
      exit,
      back: closePage,
    },
    requested_amount: {
      input: argument(RequestedLoanAmount),
      screen: () => import('./details-screen'),
      copies: loanPageCopies(copies.details),
      refetchOn: [userReturned],
      exit,
      back: closePage,
    },
    summary: {
      input: argument(LoanConfirmationRequest),
      screen: () => import('./summary-screen'),
      copies: loanPageCopies(copies.summary),
      exit,
      back: closePage,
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
      back: openFirstPage,
    },
  }),
}
