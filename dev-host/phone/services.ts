import type { pictureByName } from '../pictures'

/** What the super-app offers that lies in the module. */
export const services: readonly Service[] = [
  { name: 'Pay home', icon: 'action-card', route: 'home/main', mexicanRoute: 'home_mx/main' },
  { name: 'Account', icon: 'action-transfer', route: 'account-basics/init', mexicanRoute: 'account-basics-mx/init' },
  { name: 'Pockets', icon: 'action-pockets', route: 'pockets/your_pockets' },
  { name: 'Add money', icon: 'action-add-money', route: 'checkout/referenced_payment' },
  { name: 'Bills', icon: 'action-pay-bill', route: 'bill_payments/home', mexicanRoute: 'bill_payments_mx/home' },
  { name: 'Recharges', icon: 'action-top-up', route: 'phone_recharges/home', mexicanRoute: 'phone_recharges_mx/home' },
  { name: 'Gift cards', icon: 'action-scan', route: 'gift_cards/home', mexicanRoute: 'gift_cards_mx/home' },
  { name: 'Cashback', icon: 'action-cashback', route: 'cashback/home', mexicanRoute: 'rewards_mx/home' },
  {
    name: 'Loans',
    icon: 'action-loan',
    route: 'personal_loans/information',
    mexicanRoute: 'personal_loans_mx/information',
  },
  { name: 'Installments', icon: 'action-statement', route: 'installments/home' },
  { name: 'Withdrawal', icon: 'action-withdraw', route: 'card_basics/cash_withdrawal/home' },
  {
    name: 'Statement',
    icon: 'action-statement',
    route: 'card_statement/billing_summary/home',
    mexicanRoute: 'card_statement_mx/billing_summary/home',
  },
  { name: 'My card', icon: 'action-card', route: 'rda/delivery/home' },
  { name: 'Notifications', icon: 'action-help', route: 'notifications/settings' },
]

interface Service {
  readonly name: string
  readonly icon: Parameters<typeof pictureByName>[0]
  readonly route: string
  /** Where Mexico has an edition of its own. */
  readonly mexicanRoute?: string
}
