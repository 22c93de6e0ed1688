import { useTrackView } from '../../../screen-kit/navigation/use-page'
import { PaginatedList } from '../../../screen-kit/paginated-list'
import { Screen } from '../../../screen-kit/screen/screen'
import { usePaginatedQuery } from '../../../screen-kit/use-paginated-query'
import { useCountryEdition } from '../edition'
import { EmptyList } from '../empty-list'
import { FriendRow, FriendsSkeleton, useFriendsErrorTexts } from './friend-row'
import { InviteButton } from './invite-button'
import { useReferralsEdition } from './referrals-edition'
import { friends } from './requests'
import { TotalRow } from './total-row'

/** Lists all friends who have registered the user's referral code. */
export default function FriendsScreen() {
  const edition = useReferralsEdition()
  const texts = edition.useFriendsTexts()
  const query = usePaginatedQuery(friends(useCountryEdition(), edition.friendsPerPage))
  const errorTexts = useFriendsErrorTexts(texts)
  useTrackView(edition.friendsViewEvent)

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
        loading={<FriendsSkeleton flush count={edition.friendsPerPage} />}
        empty={<EmptyList icon="friends2" />}
        loadingMore={<FriendsSkeleton flush />}
        errorTexts={errorTexts}
      />
    </Screen>
  )
}
