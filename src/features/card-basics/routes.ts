import { userReturned } from '../../host-bridge/user-returned'
import { defineRoutes, endVisit } from '../../screen-kit/navigation/route'
import { cashWithdrawalCopies, spendingLimitCopies } from './copies'

export const routes = defineRoutes('card_basics', {
  'cash_withdrawal/home': {
    screen: () => import('./cash-withdrawal-screen'),
    copies: cashWithdrawalCopies,
    exit: endVisit({ hostBack: true }),
    refetchOn: [userReturned],
  },
  'spending_limit/home': {
    screen: () => import('./spending-limit-screen'),
    copies: spendingLimitCopies,
    exit: endVisit(),
    refetchOn: [userReturned],
  },
})
