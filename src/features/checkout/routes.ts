import { defineRoutes, endVisit } from '../../screen-kit/navigation/route'
import {
  bankDepositCopies,
  clabePaymentCopies,
  mobileBankingCopies,
  referencedPaymentCopies,
  servipagCopies,
} from './copies'

/** Instructions for adding money to the account. The pages don't link to each other: the host opens each one. */
export const routes = defineRoutes('checkout', {
  bank_deposit_payment: {
    screen: () => import('./instructions/checkout-bank-deposit-screen'),
    copies: bankDepositCopies,
    exit: endVisit({ removePage: true }),
  },
  clabe_payment: {
    screen: () => import('./instructions/checkout-clabe-transfer-screen'),
    copies: clabePaymentCopies,
    exit: endVisit({ removePage: true }),
  },
  mobile_banking_payment: {
    screen: () => import('./instructions/checkout-mobile-banking-screen'),
    copies: mobileBankingCopies,
    exit: endVisit({ removePage: true }),
  },
  referenced_payment: {
    screen: () => import('./reference/checkout-referenced-payment-screen'),
    copies: referencedPaymentCopies,
    exit: endVisit({ removePage: true }),
  },
  servipag_payment: {
    screen: () => import('./instructions/checkout-servipag-screen'),
    copies: servipagCopies,
    exit: endVisit({ removePage: true }),
  },
})
