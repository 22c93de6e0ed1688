/*
 * Pairs the labels and icons of buttons with the routes of the module that they open, as a fixed
 * table without any logic. An entry either carries its route itself or offers a set of named entry
 * points, for features with several ways in or several states to look at. A different argument is
 * enough to make a second button for the same screen: "Bills" and "Bills at night" share both of
 * their routes and differ in the time restriction. The code that reads the table has to pick the
 * route for the country and handle choices that have no entry point.
 */
import type { IconName } from '../../src/design-system/icons/icon-names'

/** The buttons on the home of the super-app. Each opens a route of the module. */
export const services: readonly Service[] = [
  { name: 'Pay home', icon: 'homeZelto', route: 'home/main', mexicanRoute: 'home_mx/main' },
  { name: 'Account', icon: 'bank', route: 'account-basics/init', mexicanRoute: 'account-basics-mx/init' },
  { name: 'Pockets', icon: 'openWallet', route: 'pockets/your_pockets' },
  {
    name: 'Add money',
    icon: 'addCircle',
    entryPoints: {
      'At a shop': { route: 'checkout/referenced_payment' },
      'At a shop, by QR code': { route: 'checkout/referenced_payment', argument: { codes: 'qr' } },
      'At a shop, by barcode': { route: 'checkout/referenced_payment', argument: { codes: 'barcode' } },
      'Bank transfer': { route: 'checkout/clabe_payment' },
      'Mobile banking': { route: 'checkout/mobile_banking_payment' },
      'Bank branch': { route: 'checkout/bank_deposit_payment' },
      Servipag: { route: 'checkout/servipag_payment' },
      Cancel: undefined,
    },
  },
  { name: 'Bills', icon: 'billOk', route: 'bill_payments/home', mexicanRoute: 'bill_payments_mx/home' },
  {
    name: 'Bills at night',
    icon: 'clock',
    route: 'bill_payments/home',
    mexicanRoute: 'bill_payments_mx/home',
    argument: { time_restriction: '0-0', time_restriction_text: '8:00 – 20:00' },
  },
  { name: 'Top-ups', icon: 'topUp', route: 'phone_recharges/home', mexicanRoute: 'phone_recharges_mx/home' },
  { name: 'Gift cards', icon: 'gift', route: 'gift_cards/home', mexicanRoute: 'gift_cards_mx/home' },
  { name: 'Subscriptions', icon: 'play', route: 'subscriptions/home', mexicanRoute: 'subscriptions_mx/home' },
  { name: 'Cashback', icon: 'cashback', route: 'cashback/home', mexicanRoute: 'rewards_mx/home' },
  {
    name: 'Referrals',
    icon: 'friends2',
    entryPoints: {
      'My code and friends': { route: 'cashback/referrals', mexicanRoute: 'rewards_mx/referrals/home' },
      'A friend invited me': {
        route: 'cashback/referrals/component',
        mexicanRoute: 'rewards_mx/referrals/component',
      },
      Cancel: undefined,
    },
  },
  {
    name: 'Benefits',
    icon: 'trophy',
    entryPoints: {
      'Choose one': { route: 'cashback/benefits/selection', mexicanRoute: 'rewards_mx/benefits/selection' },
      'An exclusive one': {
        route: 'cashback/benefits/exclusive/77',
        mexicanRoute: 'rewards_mx/benefits/exclusive/77',
      },
      'An expired one': {
        route: 'cashback/benefits/exclusive/78',
        mexicanRoute: 'rewards_mx/benefits/exclusive/78',
      },
      Cancel: undefined,
    },
  },
  {
    name: 'Loans',
    icon: 'credit',
    route: 'personal_loans/information',
    mexicanRoute: 'personal_loans_mx/information',
  },
  {
    name: 'Installments',
    icon: 'calendar',
    entryPoints: {
      'Several purchases': { route: 'installments/home' },
      'One purchase': { route: 'installments/simulation_single' },
      'One that stays pending': { route: 'installments/simulation_single', argument: { movement_code: 'MOV-4' } },
      'One that is rejected': { route: 'installments/simulation_single', argument: { movement_code: 'MOV-5' } },
      'One that is refused at first': {
        route: 'installments/simulation_single',
        argument: { movement_code: 'MOV-6' },
      },
      Cancel: undefined,
    },
  },
  {
    name: 'Statement',
    icon: 'document',
    route: 'card_statement/billing_summary/home',
    mexicanRoute: 'card_statement_mx/billing_summary/home',
  },
  {
    name: 'Documents',
    icon: 'paperDownload',
    entryPoints: {
      'Bank statements': { route: 'card_statement/bank_statement/home/C-3' },
      'Bank statements of a new card': { route: 'card_statement/bank_statement/home/C-1' },
      'Bank statements, none yet': { route: 'card_statement/bank_statement/home/C-0' },
      'Annual cost report': { route: 'card_statement/cost_report/home' },
      'Tax certificates': { route: 'card_statement/tax_certificate/home' },
      Cancel: undefined,
    },
  },
  { name: 'Spending limit', icon: 'levels', route: 'card_basics/spending_limit/home' },
  { name: 'Withdrawal', icon: 'withdraw', route: 'card_basics/cash_withdrawal/home' },
  {
    name: 'Get my card',
    icon: 'creditCard',
    entryPoints: {
      'Credit card': { route: 'rda/delivery/home' },
      'Debit card': { route: 'rda/delivery/home', argument: { contract_type: 'DEBIT' } },
      Cancel: undefined,
    },
  },
  { name: 'Notifications', icon: 'notification', route: 'notifications/settings' },
  {
    name: 'Components',
    icon: 'components',
    route: 'account-basics/version=1&country=CO&flow=gallery',
    mexicanRoute: 'account-basics-mx/version=1&country=MX&flow=gallery',
  },
]

/**
 * A service either is an entry point itself or holds several of them. The union has no tag, so
 * code that reads a service has to test which key is present, for example with 'entryPoints' in
 * service. The choices keep the order in which they are written, because none of their texts looks
 * like an integer. The value undefined marks a choice without a route. Cancel has to stay the last
 * one, because an overlay treats its last choice as the one that closes it.
 */
export type Service = { readonly name: string; readonly icon: IconName } & (
  | EntryPoint
  /** The user selects one of these routes after pressing the button. The keys are the texts of the choices. */
  | { readonly entryPoints: Readonly<Record<string, EntryPoint | undefined>> }
)

/**
 * One way to open a screen. Several entry points can share a route and differ in the argument: the
 * three shop choices of "Add money" use the same route with no argument, with the codes "qr" and
 * with the codes "barcode". There is one argument for both countries, so it has to suit the
 * Mexican route too.
 */
export interface EntryPoint {
  /**
   * A plain string, so the compiler doesn't notice a misspelled route, unlike a wrong icon name.
   * Values can be part of it, as in "cashback/benefits/exclusive/77". If such a value depends on
   * the country, the entry needs a mexicanRoute with its own value, as the gallery does with
   * country=CO and country=MX.
   */
  readonly route: string
  /** The route for Mexico, if it differs. */
  readonly mexicanRoute?: string
  /** The arguments of the route. By default, those in route-arguments.ts. */
  readonly argument?: object
}
