import { useCopy } from '../../../copies/use-copy'
import type { Press } from '../../../design-system/press/use-press'
import { useTrackView } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import { useEdition } from '../edition'
import { RewardsErrorView } from '../rewards-error-view'
import { RewardsView } from '../rewards-view'
import { FriendsPreview } from './friends-preview'
import { ReferralCards } from './referral-cards'
import { useReferralsEdition } from './referrals-edition'
import { homeReferrals } from './requests'
import { ShareCard } from './share-card'
import { TermsLink } from './terms-link'
import { TotalRow } from './total-row'

/** What the host has switched on, in either edition. */
export interface ReferralFeatures {
  readonly enabled: boolean
  readonly canEditCode: boolean
  readonly canShareCards: boolean
  readonly showsFriends: boolean
  /** Without it, there is no link to the terms. */
  readonly termsPath: string | undefined
  /** Asks the host anew. */
  readonly refetch: Press
}

export function ReferralsHome({ switches }: { switches: ReferralFeatures }) {
  if (!switches.enabled) return <RewardsErrorView retry={switches.refetch} />
  return <Content {...switches} />
}

function Content({ canEditCode, canShareCards: hasCards, showsFriends, termsPath }: ReferralFeatures) {
  const loaded = useBackendQuery(homeReferrals(useEdition()))
  const edition = useReferralsEdition()
  const { title } = useCopy(edition.homeCopies)
  const texts = edition.useHomeTexts()

  return (
    <RewardsView query={loaded}>
      {({ code, totalPoints }) => (
        <Screen title={title}>
          <TrackView />
          <ShareCard code={code} canEdit={canEditCode} />
          {hasCards && <ReferralCards code={code} />}
          {showsFriends && (
            <FriendsPreview query={loaded} texts={texts.friends}>
              <TotalRow label={texts.total} total={totalPoints} />
            </FriendsPreview>
          )}
          {termsPath !== undefined && <TermsLink path={termsPath} texts={texts.terms} />}
        </Screen>
      )}
    </RewardsView>
  )
}

function TrackView() {
  useTrackView(useReferralsEdition().homeViewed)
  return null
}
