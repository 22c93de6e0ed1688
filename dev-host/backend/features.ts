import { actionResponses } from './action-samples'
import { billPayments } from './bill-payments'
import { cardBasics } from './card-basics'
import { cardDelivery } from './card-delivery'
import { cardStatements } from './card-statements'
import { checkout } from './checkout'
import type { Feature } from './feature'
import { cardInstallments } from './installments'
import { notifications } from './notifications'
import { personalLoans } from './personal-loans'
import { pockets } from './pockets'
import { remoteCopies } from './remote-copies'
import { rewards } from './rewards'
import { automaticRedeem } from './rewards-automatic-redeem'
import { benefits } from './rewards-benefits'
import { miles } from './rewards-miles'
import { missions } from './rewards-missions'
import { promotions } from './rewards-promotions'
import { referrals } from './rewards-referrals'
import { serverDriven } from './server-driven'
import { subscriptions } from './subscriptions'

/** All features of the mock backend. If several routes match a request, the first one handles it. */
export const features: readonly Feature[] = [
  actionResponses,
  automaticRedeem,
  billPayments,
  cardDelivery,
  cardStatements,
  cardBasics,
  checkout,
  cardInstallments,
  miles,
  notifications,
  personalLoans,
  pockets,
  remoteCopies,
  benefits,
  missions,
  promotions,
  referrals,
  rewards,
  serverDriven,
  subscriptions,
]
