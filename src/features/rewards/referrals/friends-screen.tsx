import { useTrackView } from '../../../screen-kit/navigation/use-page'
import { PaginatedList } from '../../../screen-kit/paginated-list'
import { Screen } from '../../../screen-kit/screen/screen'
import { usePaginatedQuery } from '../../../screen-kit/use-paginated-query'
import { useEdition } from '../edition'
import { EmptyList } from '../empty-list'
import { FriendRow, FriendsSkeleton, useFriendsErrorTexts } from './friend-row'
import { InviteButton } from './invite-button'
import { useReferralsEdition } from './referrals-edition'
import { friends } from './requests'
import { TotalRow } from './total-row'

/** All friends who registered the user's code. */
export default function FriendsScreen() {
  const edition = useReferralsEdition()
  const texts = edition.useFriendsTexts()
  const pages = usePaginatedQuery(friends(useEdition(), edition.friendsPerPage))
  const failure = useFriendsErrorTexts(texts)
  useTrackView(edition.friendsViewed)

  return (
    <Screen
      title={texts.title}
      subtitle={texts.subtitle}
      footer={texts.invite && <InviteButton code={pages.first?.code}>{texts.invite}</InviteButton>}
      onEndReached={pages.onEndReached}
    >
      {texts.total && pages.status !== 'failed' && <TotalRow label={texts.total} total={pages.first?.totalPoints} />}
      <PaginatedList
        query={pages}
        renderItem={friend => <FriendRow flush friend={friend} registered={texts.registered} />}
        loading={<FriendsSkeleton flush count={edition.friendsPerPage} />}
        empty={<EmptyList icon="friends2" />}
        loadingMore={<FriendsSkeleton flush />}
        errorTexts={failure}
      />
    </Screen>
  )
}
