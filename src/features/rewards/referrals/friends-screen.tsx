import { useTexts } from '../../../copies/use-copy'
import { useTrackView } from '../../../screen-kit/navigation/use-page'
import { PaginatedList } from '../../../screen-kit/paginated-list'
import { Screen } from '../../../screen-kit/screen/screen'
import { usePaginatedQuery } from '../../../screen-kit/use-paginated-query'
import { EmptyList } from '../empty-list'
import { useMarket } from '../market'
import { FriendRow, FriendsSkeleton, useFriendsErrorTexts } from './friend-row'
import { InviteButton } from './invite-button'
import { useReferralsMarket } from './referrals-market'
import { friends } from './requests'
import { TotalRow } from './total-row'

/** Lists all friends who have signed up with the user's referral code. */
export default function FriendsScreen() {
  const market = useReferralsMarket()
  const texts = market.friendsTexts(useTexts())
  const query = usePaginatedQuery(friends(useMarket(), market.friendsPerPage))
  const errorTexts = useFriendsErrorTexts(texts)
  useTrackView(market.friendsViewEvent)

  return (
    <Screen
      title={texts.title}
      subtitle={texts.subtitle}
      footer={texts.invite && <InviteButton code={query.firstPage?.code}>{texts.invite}</InviteButton>}
      onEndReached={query.onEndReached}
    >
      {texts.total && query.status !== 'failed' && (
        <TotalRow label={texts.total} total={query.firstPage?.totalPoints} />
      )}
      <PaginatedList
        query={query}
        renderItem={friend => <FriendRow flush friend={friend} registeredLabel={texts.registered} />}
        loading={<FriendsSkeleton flush count={market.friendsPerPage} />}
        empty={<EmptyList icon="friends2" />}
        loadingMore={<FriendsSkeleton flush />}
        errorTexts={errorTexts}
      />
    </Screen>
  )
}
