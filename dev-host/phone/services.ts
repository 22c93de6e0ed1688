import type { IconName } from '../../src/design-system/icons/icon-names'

/** What the super-app offers that lies in the module. */
export const services: readonly Service[] = [
  { name: 'Pay home', icon: 'homeZelto', route: 'home/main', mexicanRoute: 'home_mx/main' },
  { name: 'Account', icon: 'bank', route: 'account-basics/init', mexicanRoute: 'account-basics-mx/init' },
  { name: 'Pockets', icon: 'openWallet', route: 'pockets/your_pockets' },
  { name: 'Add money', icon: 'addCircle', route: 'checkout/referenced_payment' },
  { name: 'Bills', icon: 'billOk', route: 'bill_payments/home', mexicanRoute: 'bill_payments_mx/home' },
  { name: 'Recharges', icon: 'topUp', route: 'phone_recharges/home', mexicanRoute: 'phone_recharges_mx/home' },
  { name: 'Gift cards', icon: 'gift', route: 'gift_cards/home', mexicanRoute: 'gift_cards_mx/home' },
  { name: 'Subscriptions', icon: 'play', route: 'subscriptions/home', mexicanRoute: 'subscriptions_mx/home' },
  { name: 'Cashback', icon: 'cashback', route: 'cashback/home', mexicanRoute: 'rewards_mx/home' },
  {
    name: 'Loans',
    icon: 'credit',
    route: 'personal_loans/information',
    mexicanRoute: 'personal_loans_mx/information',
  },
  { name: 'Installments', icon: 'calendar', route: 'installments/home' },
  {
    name: 'Statement',
    icon: 'document',
    route: 'card_statement/billing_summary/home',
    mexicanRoute: 'card_statement_mx/billing_summary/home',
  },
  { name: 'Spending limit', icon: 'levels', route: 'card_basics/spending_limit/home' },
  { name: 'Withdrawal', icon: 'withdraw', route: 'card_basics/cash_withdrawal/home' },
  { name: 'Get my card', icon: 'creditCard', route: 'rda/delivery/home' },
  { name: 'Notifications', icon: 'notification', route: 'notifications/settings' },
]

interface Service {
  readonly name: string
  readonly icon: IconName
  readonly route: string
  /** Where Mexico has an edition of its own. */
  readonly mexicanRoute?: string
}
