import type { PageCopies } from '../../copies/define-copies'
import { track } from '../../host-bridge/tracking'
import { userReturned } from '../../host-bridge/user-returned'
import { boolean, numericId, string } from '../../records'
import { argument, defineRoutes, endVisit, optionalArgument, parameter } from '../../screen-kit/navigation/route'
import { AutoRedeemConfirmationArgs } from './automatic/records'
import { clearCashbackConfiguration, loadCashbackConfiguration } from './cashback-configuration'
import {
  benefitsSelectionCopies,
  cashbackHomeCopies,
  classicReferralsCopies,
  exclusiveBenefitCopies,
  loyaltyRedeemAmountCopies,
  loyaltyRegistrationCopies,
  missionListCopies,
  redeemAmountCopies,
  redeemStatusCopies,
  referralsComponentCopies,
  referralsCopies,
  referredFriendsCopies,
  rewardsErrorCopies,
  rewardsHistoryCopies,
  rewardsHomeCopies,
  transactionDetailCopies,
} from './copies'
import {
  benefitsSelectionCopiesMx,
  exclusiveBenefitCopiesMx,
  RewardsCommonErrorCopiesMx,
  redeemAmountCopiesMx,
  redeemCreditCardCopiesMx,
  redeemInformationCopiesMx,
  redeemStatusCopiesMx,
  referralsComponentCopiesMx,
  referralsCopiesMx,
  referredFriendsCopiesMx,
  rewardsHistoryCopiesMx,
  rewardsHomeCopiesMx,
  transactionDetailCopiesMx,
} from './copies-mx'
import { loadMexicanFeatureFlags } from './mexican-feature-flags'
import { acceptedMissions, missionAccepted } from './missions/accepted-missions'
import { RewardsMovement } from './records'
import { RedeemProductType, RewardsBalanceMx } from './redeem/records'
import { codeChanged } from './referrals/code-changed'
import { sendReferralCodeResult } from './referrals/send-referral-code-result'
import { rewardsChanged } from './rewards-changed'

/** The host opens this page under two route names. */
const cashbackReferrals = {
  screen: () => import('./referrals/cashback-referrals-screen'),
  copies: async () =>
    (await loadCashbackConfiguration()).homeRedesignEnabled ? referralsCopies : classicReferralsCopies,
  onOpen: clearCashbackConfiguration,
  exit: endVisit(),
  refetchOn: [codeChanged, userReturned],
}

const cashback = defineRoutes('cashback', {
  home: {
    screen: () => import('./home/cashback-home-screen'),
    copies: async () =>
      (await loadCashbackConfiguration()).homeRedesignEnabled ? rewardsHomeCopies : cashbackHomeCopies,
    onOpen: clearCashbackConfiguration,
    flow: acceptedMissions,
    exit: endVisit(),
    refetchOn: [rewardsChanged, missionAccepted, userReturned],
  },
  history: {
    screen: () => import('./history/history-screen'),
    copies: withConfiguration(rewardsHistoryCopies),
    refetchOn: [rewardsChanged, userReturned],
  },
  'home/detail': {
    input: argument(RewardsMovement),
    screen: () => import('./history/movement-screen'),
    copies: transactionDetailCopies,
  },
  'redeem/amount': {
    screen: () => import('./redeem/cashback-amount-screen'),
    copies: withConfiguration(redeemAmountCopies),
    exit: endVisit(),
  },
  'redeem/amount_loyalty': {
    input: argument(string),
    screen: () => import('./redeem/cashback-amount-screen'),
    copies: withConfiguration(loyaltyRedeemAmountCopies),
    exit: endVisit(),
  },
  'register/loyalty': {
    screen: () => import('./redeem/loyalty-registration-screen'),
    copies: withConfiguration(loyaltyRegistrationCopies),
    exit: endVisit(),
  },
  'redeem/status': {
    screen: () => import('./redeem/redeem-status-screen'),
    copies: withConfiguration(redeemStatusCopies),
    exit: endVisit(),
  },
  redeem_automatic: {
    input: argument(boolean), // true if the user already has a rule
    screen: () => import('./automatic/rule-screen'),
    copies: withConfiguration(rewardsErrorCopies),
    refetchOn: [rewardsChanged, userReturned],
  },
  redeem_automatic_confirmation: {
    input: argument(AutoRedeemConfirmationArgs),
    screen: () => import('./automatic/rule-confirmation-screen'),
    copies: rewardsErrorCopies,
    back: 'disabled',
  },
  redeem_automatic_history: {
    screen: () => import('./automatic/overview-screen'),
    copies: withConfiguration(rewardsHistoryCopies),
    refetchOn: [rewardsChanged, userReturned],
  },

  'benefits/selection': {
    screen: () => import('./benefits/benefit-selection-screen'),
    copies: benefitsSelectionCopies,
    exit: endVisit(),
  },
  'benefits/exclusive/:campaignId': {
    input: parameter('campaignId'),
    screen: () => import('./benefits/exclusive-benefit-screen'),
    copies: exclusiveBenefitCopies,
    exit: endVisit(),
  },
  missions: {
    screen: () => import('./missions/missions-screen'),
    copies: withConfiguration(missionListCopies),
    refetchOn: [missionAccepted, userReturned],
  },
  'missions/detail': {
    input: argument(numericId),
    screen: () => import('./missions/mission-screen'),
    copies: withConfiguration(rewardsErrorCopies),
    flow: acceptedMissions,
    refetchOn: [userReturned],
  },
  promotions: {
    input: optionalArgument(numericId),
    screen: () => import('./promotions/promotions-screen'),
    copies: withConfiguration(rewardsErrorCopies),
    refetchOn: [userReturned],
  },

  referrals: cashbackReferrals,
  'referrals/home': cashbackReferrals,
  'referrals/friends': {
    screen: () => import('./referrals/friends-screen'),
    copies: referredFriendsCopies,
    refetchOn: [codeChanged, userReturned],
  },
  'referrals/component': {
    screen: () => import('./referrals/code-entry-screen'),
    copies: referralsComponentCopies,
    exit: page => sendReferralCodeResult(page, 'cancel'),
  },
})

const rewardsMx = defineRoutes('rewards_mx', {
  home: {
    ...mexicanPage('HOME', rewardsHomeCopiesMx),
    screen: () => import('./home/mexican-home-screen'),
    exit: endVisit(),
    refetchOn: [rewardsChanged, userReturned],
  },
  history: {
    ...mexicanPage('HISTORY', rewardsHistoryCopiesMx),
    screen: () => import('./history/history-screen'),
    refetchOn: [rewardsChanged, userReturned],
  },
  'history/detail': {
    ...mexicanPage('TRANSACTION_DETAIL', transactionDetailCopiesMx),
    input: argument(RewardsMovement),
    screen: () => import('./history/mexican-movement-screen'),
  },
  'redeem/credit_card': {
    ...mexicanPage('REDEEM_CC', redeemCreditCardCopiesMx),
    input: argument(RewardsBalanceMx),
    screen: () => import('./redeem/card-guide-screen'),
  },
  'redeem/info': {
    input: argument(RewardsBalanceMx),
    screen: () => import('./redeem/product-guide-screen'),
    copies: async ({ redeemOption }: RewardsBalanceMx) =>
      redeemInformationCopiesMx[redeemOption.type]((await loadMexicanFeatureFlags()).copiesVersion),
    errorCopies: RewardsCommonErrorCopiesMx,
    onLoadError({ options }) {
      const { redeemOption } = options.params.argument as RewardsBalanceMx // the route has validated the argument
      return trackLoadError(RedeemProductType.serialize(redeemOption.type))
    },
  },
  'redeem/amount': {
    ...mexicanPage('REDEEM_AMOUNT', redeemAmountCopiesMx),
    screen: () => import('./redeem/mexican-amount-screen'),
    exit: endVisit(),
  },
  'redeem/status': {
    ...mexicanPage('REDEEM_CONFIRMATION', redeemStatusCopiesMx),
    screen: () => import('./redeem/redeem-status-screen'),
    exit: endVisit(),
  },

  'benefits/selection': {
    ...mexicanPage('BENEFITS_SELECTION', benefitsSelectionCopiesMx),
    screen: () => import('./benefits/benefit-selection-screen'),
    exit: endVisit(),
  },
  'benefits/exclusive/:campaignId': {
    ...mexicanPage('EXCLUSIVE_BENEFIT', exclusiveBenefitCopiesMx),
    input: parameter('campaignId'),
    screen: () => import('./benefits/exclusive-benefit-screen'),
    exit: endVisit(),
  },

  'referrals/home': {
    ...mexicanPage('REFERRALS', referralsCopiesMx),
    screen: () => import('./referrals/mexican-referrals-screen'),
    exit: endVisit(),
    refetchOn: [codeChanged, userReturned],
  },
  'referrals/friends': {
    ...mexicanPage('REFERRALS_FRIENDS', referredFriendsCopiesMx),
    screen: () => import('./referrals/friends-screen'),
    refetchOn: [codeChanged, userReturned],
  },
  'referrals/component': {
    ...mexicanPage('REFERRALS_COMPONENT', referralsComponentCopiesMx),
    screen: () => import('./referrals/code-entry-screen'),
    exit: page => sendReferralCodeResult(page, 'cancel'),
  },
})

export const routes = { ...cashback, ...rewardsMx }

/** Loads the cashback configuration before the page opens. */
function withConfiguration(copies: PageCopies) {
  return async () => {
    await loadCashbackConfiguration()
    return copies
  }
}

/** Route options of all Mexican pages. `code` identifies the page in analytics events. */
function mexicanPage(code: string, copies: (version: string) => PageCopies) {
  return {
    copies: async () => copies((await loadMexicanFeatureFlags()).copiesVersion),
    errorCopies: RewardsCommonErrorCopiesMx,
    onLoadError: () => trackLoadError(code),
  }
}

const trackLoadError = (code: string) => track('ZELP_REWARDS_ERROR_SCREEN_VIEWED', { ORIGIN: code })
