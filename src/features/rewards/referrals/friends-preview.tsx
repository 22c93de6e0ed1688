import type { UseQueryResult } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import { DsCard } from '../../../design-system/card/ds-card'
import { EmptyView } from '../../../design-system/empty/empty-view'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { AsyncView } from '../../../screen-kit/async-view'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { retryFailedQueries } from '../../../screen-kit/use-backend-query'
import { FriendRow, FriendsError, FriendsSkeleton } from './friend-row'
import styles from './friends-preview.module.css'
import type { ReferralsPage } from './records'
import { type FriendsTexts, type PreviewTexts, useReferralsMarket } from './referrals-market'

interface Props {
  readonly query: UseQueryResult<ReferralsPage>
  readonly texts: FriendsTexts & PreviewTexts
  /** Rendered between the heading and the friends. */
  readonly children?: ReactNode
}

/** Shows the latest invited friends, with a link to the complete list. */
export function FriendsPreview({ query, texts, children }: Props) {
  const { page } = usePage()
  const { friendsPage } = useReferralsMarket()
  return (
    <section className={styles.preview}>
      <h2>{texts.title}</h2>
      <p>{texts.subtitle}</p>
      {children}
      <DsCard shadow="soft">
        <AsyncView
          query={query}
          loading={<FriendsSkeleton count={3} />}
          renderError={() => <FriendsError texts={texts} retry={() => retryFailedQueries(page)} />}
        >
          {({ content, last }) =>
            content.length > 0 ? (
              <>
                {Array.from(content.entries(), ([index, friend]) => (
                  <FriendRow
                    key={index}
                    friend={friend}
                    registeredLabel={texts.registered}
                    divider={!last || friend !== content.at(-1)}
                  />
                ))}
                {!last && (
                  <ListItem chevron divider={false} onPress={() => page.open(friendsPage)}>
                    <ListItemText font="var(--text14Bold)">{texts.more}</ListItemText>
                  </ListItem>
                )}
              </>
            ) : (
              <EmptyView icon="friends2" title={texts.emptyTitle} text={texts.emptyText} />
            )
          }
        </AsyncView>
      </DsCard>
    </section>
  )
}
