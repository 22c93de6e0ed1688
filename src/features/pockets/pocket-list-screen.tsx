import { useCopy } from '../../copies/use-copy'
import { DsButton } from '../../design-system/button/ds-button'
import { RemoteAssetImage } from '../../design-system/image/remote-asset-image'
import { PageLoader } from '../../design-system/loader/page-loader'
import { SkeletonBox } from '../../design-system/skeleton/skeleton'
import { PageErrorView } from '../../screen-kit/error-view'
import { usePage, useTrackView } from '../../screen-kit/navigation/use-page'
import { PaginatedList } from '../../screen-kit/paginated-list'
import { Screen } from '../../screen-kit/screen/screen'
import { usePaginatedQuery } from '../../screen-kit/use-paginated-query'
import { YourPocketsModuleCopies } from './copies'
import { events, trackListAction } from './events'
import { PocketCard } from './pocket-card'
import { defaultImage } from './pocket-images'
import styles from './pocket-list-screen.module.css'
import type { Pocket } from './records'
import { allPockets } from './requests'

const maxPockets = 50

/** A skeleton of the list. */
export const Loading = ({ onBack }: { onBack: () => void }) => (
  <PageLoader onBack={onBack}>
    <div className={styles.grid}>
      {[1, 2, 3, 4, 5, 6].map(card => (
        <SkeletonBox key={card} height={187} radius={20} />
      ))}
    </div>
  </PageLoader>
)

export default function PocketListScreen() {
  const copy = useCopy(YourPocketsModuleCopies)
  const { page } = usePage()
  const pockets = usePaginatedQuery(allPockets(page))
  useTrackView(events.listViewed)

  if (pockets.status === 'loading') return <Loading onBack={() => page.goBack()} />
  if (!pockets.firstPage) return <PageErrorView texts={copy} retry={pockets.reset} />

  const createPocket = () => {
    trackListAction('CREATE_POCKET')
    page.open('pockets/personalization', { argument: true, transition: 'right' })
  }
  const openPocket = (pocket: Pocket) => {
    trackListAction('SELECT_POCKET')
    page.open('pockets/wall', { argument: pocket, transition: 'right' })
  }

  const total = pockets.firstPage.totalElements
  return (
    <Screen
      title={copy.title}
      subtitle={(total < 2 ? copy.singlePocket : copy.totalPockets).replace('TOTAL_POCKETS', String(total))}
      footer={
        <DsButton disabled={total >= maxPockets} onPress={createPocket}>
          {copy.buttonTitle}
        </DsButton>
      }
    >
      <PaginatedList
        query={pockets}
        className={styles.grid}
        keyExtractor={pocket => pocket.id}
        renderItem={pocket => <PocketCard pocket={pocket} onPress={() => openPocket(pocket)} />}
        loading={null}
        errorTexts={{ title: copy.errorTitle, subtitle: copy.errorSubtitle, retry: copy.errorRetry }}
        renderLoadMoreButton={loadMore => (
          <DsButton className={styles.more} variant="secondary" size="small" icon="filledExpandMore" onPress={loadMore}>
            {copy.showMorePockets}
          </DsButton>
        )}
        afterLastItem={
          <div className={styles.end}>
            <RemoteAssetImage assetKey={defaultImage} width={88} height={88} fit="cover" radius={20} />
            <p>{copy.pocketLimit}</p>
          </div>
        }
      />
    </Screen>
  )
}
