import { useCopy, useTexts } from '../../../copies/use-copy'
import type { RetryHandler } from '../../../design-system/press/tap-tracker'
import { useTrackView } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import { useMarket } from '../market'
import { RewardsErrorView } from '../rewards-error-view'
import { RewardsView } from '../rewards-view'
import { FriendsPreview } from './friends-preview'
import { ReferralCards } from './referral-cards'
import { useReferralsMarket } from './referrals-market'
import { homeReferrals } from './requests'
import { ShareCard } from './share-card'
import { TermsLink } from './terms-link'
import { TotalRow } from './total-row'

/** Feature flags of the referrals home page. */
export interface ReferralFeatures {
  readonly enabled: boolean
  readonly canEditCode: boolean
  readonly canShareCards: boolean
  readonly showsFriends: boolean
  /** URL of the terms, or undefined to hide the link. */
  readonly termsPath: string | undefined
  readonly refetch: RetryHandler
}

export function ReferralsHome({ features }: { features: ReferralFeatures }) {
  if (!features.enabled) return <RewardsErrorView retry={features.refetch} />
  return <Content {...features} />
}

function Content({ canEditCode, canShareCards, showsFriends, termsPath }: ReferralFeatures) {
  const query = useBackendQuery(homeReferrals(useMarket()))
  const market = useReferralsMarket()
  const { title } = useCopy(market.homeCopies)
  const texts = market.homeTexts(useTexts())

  return (
    <RewardsView query={query}>
      {({ code, totalPoints }) => (
        <Screen title={title}>
          <TrackView />
          <ShareCard code={code} canEdit={canEditCode} />
          {canShareCards && <ReferralCards code={code} />}
          {showsFriends && (
            <FriendsPreview query={query} texts={texts.friends}>
              <TotalRow label={texts.total} total={totalPoints} />
            </FriendsPreview>
          )}
          {termsPath !== undefined && <TermsLink path={termsPath} texts={texts.terms} />}
        </Screen>
      )}
    </RewardsView>
  )
}

/** Rendered after the data has loaded, so that error views aren't counted. */
function TrackView() {
  useTrackView(useReferralsMarket().homeViewEvent)
  return null
}
