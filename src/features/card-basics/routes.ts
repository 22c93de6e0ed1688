import { userReturned } from '../../host-bridge/user-returned'
import { leaveModule, leaveWithHostBack } from '../../screen-kit/navigation/exit'
import { defineRoutes } from '../../screen-kit/navigation/route'
import { cashWithdrawalCopies, spendingLimitCopies } from './copies'

export const routes = defineRoutes('card_basics', {
  'cash_withdrawal/home': {
    screen: () => import('./cash-withdrawal-screen'),
    copies: cashWithdrawalCopies,
    exit: leaveWithHostBack(),
    refetchOn: [userReturned],
  },
  'spending_limit/home': {
    screen: () => import('./spending-limit-screen'),
    copies: spendingLimitCopies,
    exit: leaveModule(),
    refetchOn: [userReturned],
  },
})
