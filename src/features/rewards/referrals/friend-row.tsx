import { useCopy } from '../../../copies/use-copy'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { parseAmount } from '../../../design-system/money/parse-amount'
import type { RetryHandler } from '../../../design-system/press/tap-tracker'
import { SkeletonBox, SkeletonList } from '../../../design-system/skeleton/skeleton'
import { PageErrorCopies } from '../../../screen-kit/copies'
import { InlineErrorMessage } from '../../../screen-kit/inline-error-message'
import { useCountry } from '../../../screen-kit/navigation/use-page'
import styles from './friend-row.module.css'
import type { ReferredFriend } from './records'
import { type FriendsTexts, useReferralsMarket } from './referrals-market'

interface Props {
  readonly friend: ReferredFriend
  /** Shown until the user has earned cashback for this friend. */
  readonly registeredLabel: string
  readonly divider?: boolean
  /** Removes the horizontal padding. */
  readonly flush?: boolean
}

/** Shows an invited friend, and the cashback that the user has earned. */
export function FriendRow({ friend: { name, createdAt, amount }, registeredLabel, divider = true, flush }: Props) {
  const { friendColor } = useReferralsMarket()
  const hasEarned = parseAmount(amount, useCountry().currency) > 0
  return (
    <ListItem
      divider={divider}
      paddingInline={flush ? '0px' : undefined}
      value={
        hasEarned ? (
          <ListItemText color="var(--brandText)">{amount}</ListItemText>
        ) : (
          <ListItemText kind="lineTwo">{registeredLabel}</ListItemText>
        )
      }
    >
      <ListItemText maxLines={1} color={friendColor}>
        {name}
      </ListItemText>
      <ListItemText kind="lineTwo" maxLines={1}>
        {createdAt}
      </ListItemText>
    </ListItem>
  )
}

/** Each row is as high as a `FriendRow`, to avoid a layout shift. */
export const FriendsSkeleton = ({ count = 1, flush }: { count?: number; flush?: boolean }) => (
  <SkeletonList count={count}>
    <ListItem paddingInline={flush ? '0px' : undefined}>
      <SkeletonBox className={styles.bar} width="50%" height="0.875rem" />
      <SkeletonBox className={styles.bar} width="35%" height="0.875rem" />
    </ListItem>
  </SkeletonList>
)

export function FriendsError({ texts, retry }: { texts: FriendsTexts; retry: RetryHandler }) {
  return <InlineErrorMessage texts={useFriendsErrorTexts(texts)} retry={retry} />
}

export const useFriendsErrorTexts = ({ errorTitle, errorText }: FriendsTexts) => ({
  title: errorTitle,
  subtitle: errorText,
  retry: useCopy(PageErrorCopies).errorRetry,
})
