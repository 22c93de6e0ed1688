import { removeAndLeave } from '../../screen-kit/navigation/exit'
import { defineRoutes } from '../../screen-kit/navigation/route'
import {
  bankDepositCopies,
  clabePaymentCopies,
  mobileBankingCopies,
  referencedPaymentCopies,
  servipagCopies,
} from './copies'

/** Instructions for adding money to the account. The pages don't link to each other: the host app opens each one. */
export const routes = defineRoutes('checkout', {
  bank_deposit_payment: {
    screen: () => import('./instructions/checkout-bank-deposit-screen'),
    copies: bankDepositCopies,
    exit: removeAndLeave,
  },
  clabe_payment: {
    screen: () => import('./instructions/checkout-clabe-transfer-screen'),
    copies: clabePaymentCopies,
    exit: removeAndLeave,
  },
  mobile_banking_payment: {
    screen: () => import('./instructions/checkout-mobile-banking-screen'),
    copies: mobileBankingCopies,
    exit: removeAndLeave,
  },
  referenced_payment: {
    screen: () => import('./reference/checkout-referenced-payment-screen'),
    copies: referencedPaymentCopies,
    exit: removeAndLeave,
  },
  servipag_payment: {
    screen: () => import('./instructions/checkout-servipag-screen'),
    copies: servipagCopies,
    exit: removeAndLeave,
  },
})
