import type { TextGetter } from '../../../copies/use-copy'
import { blockWhileOpening } from '../../../host-bridge/device'
import { ShareRequest } from '../../../host-bridge/device-arguments'
import { sendToHost } from '../../../host-bridge/host-messages'
import { share } from '../../../screen-kit/share'
import {
  MyReferralsCopies,
  ReferralsEditCodeCopies,
  ReferralsFriendsModuleCopies,
  ReferralsModuleCopies,
} from '../copies'
import {
  MyReferralsCopiesMx,
  ReferralsEditCodeCopiesMx,
  ReferralsFriendsCopies,
  ReferralsModuleCopiesMx,
} from '../copies-mx'
import { interpolate } from '../interpolate'
import { type PerMarket, useMarket } from '../market'

/** Differences between the referral pages in Mexico and in all other countries. */
export interface ReferralsMarket {
  readonly homeViewEvent?: string
  readonly friendsViewEvent: string
  readonly friendsPage: 'cashback/referrals/friends' | 'rewards_mx/referrals/friends'
  readonly friendsPerPage: number
  readonly friendColor?: string
  /** Default: centered. */
  readonly cardTitleAlign?: 'start'
  readonly editCodeCopies: typeof ReferralsEditCodeCopies | typeof ReferralsEditCodeCopiesMx
  readonly homeCopies: typeof ReferralsModuleCopies | typeof ReferralsModuleCopiesMx
  readonly homeTexts: (texts: TextGetter) => HomeTexts
  readonly friendsTexts: (texts: TextGetter) => FriendsTexts
  readonly shareCode: (code: string, texts: TextGetter) => Promise<unknown>
}

interface HomeTexts {
  readonly total: string
  readonly friends: FriendsTexts & PreviewTexts
  readonly terms: TermsTexts
}

export interface FriendsTexts {
  readonly title: string
  readonly subtitle: string
  /** Status of a friend who has signed up, but for whom the user hasn't earned cashback yet. */
  readonly registered: string
  readonly errorTitle: string
  readonly errorText: string
  /** Label of the invitation button. */
  readonly invite?: string
  readonly total?: string
}

export interface PreviewTexts {
  readonly more: string
  readonly emptyTitle: string
  readonly emptyText: string
}

export interface TermsTexts {
  readonly text: string
  readonly link: string
}

const markets: PerMarket<ReferralsMarket> = {
  otherMarkets: {
    friendsViewEvent: 'ZELP_REWARDS_REFERRAL_MY_FRIENDS_VIEWED',
    friendsPage: 'cashback/referrals/friends',
    friendsPerPage: 10,
    editCodeCopies: ReferralsEditCodeCopies,
    homeCopies: ReferralsModuleCopies,
    shareCode: share,
    homeTexts(texts) {
      const friends = texts(MyReferralsCopies)
      return {
        total: 'Total',
        friends: {
          title: friends.title,
          subtitle: friends.subtitle,
          registered: friends.commonRegistered,
          errorTitle: friends.errorTitle,
          errorText: friends.errorDescription,
          more: friends.moreLabelText,
          emptyTitle: friends.emptyListTitle,
          emptyText: friends.emptyListSubtitle,
        },
        terms: { text: friends.termsText, link: friends.termsLink },
      }
    },
    friendsTexts(texts) {
      const copy = texts(ReferralsFriendsModuleCopies)
      return {
        title: copy.mainTitle,
        subtitle: copy.mainSubtitle,
        registered: copy.commonRegistered,
        // In the host's texts, the title and the description are swapped.
        errorTitle: copy.commonReferralsErrorDescription,
        errorText: copy.commonReferralsErrorTitle,
        invite: copy.commonEarningsInvite,
        total: copy.commonEarningsTotal,
      }
    },
  },
  mexico: {
    homeViewEvent: 'ZELP_REWARDS_REFERRAL_HOME_SCREEN_VIEWED',
    friendsViewEvent: 'ZELP_REWARDS_MY_REFERRALS_VIEWED',
    friendsPage: 'rewards_mx/referrals/friends',
    friendsPerPage: 20,
    friendColor: 'var(--fixedBrand)',
    cardTitleAlign: 'start',
    editCodeCopies: ReferralsEditCodeCopiesMx,
    homeCopies: ReferralsModuleCopiesMx,
    shareCode(code, texts) {
      const { referralsMessage } = texts(ReferralsModuleCopiesMx)
      const message = interpolate(referralsMessage, code)
      return blockWhileOpening(sendToHost('shareMessage', new ShareRequest({ message })))
    },
    homeTexts(texts) {
      const list = texts(MyReferralsCopiesMx)
      return {
        total: list.earningsTotal,
        friends: {
          ...markets.mexico.friendsTexts(texts),
          more: list.moreLabelText,
          emptyTitle: list.emptyListTitle,
          emptyText: list.emptyListSubtitle,
        },
        terms: { text: list.termsText, link: list.termsLink },
      }
    },
    friendsTexts(texts) {
      const copy = texts(ReferralsFriendsCopies)
      return { ...copy, errorText: copy.errorDescription }
    },
  },
}

export const useReferralsMarket = () => markets[useMarket().name]
