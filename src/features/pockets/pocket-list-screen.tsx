import { useCopy } from '../../copies/use-copy'
import { DsButton } from '../../design-system/button/ds-button'
import { RemoteAssetImage } from '../../design-system/image/remote-asset-image'
import { PageErrorView } from '../../screen-kit/error-view'
import { LoadingPage } from '../../screen-kit/loading-page'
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

export default function PocketListScreen() {
  const copy = useCopy(YourPocketsModuleCopies)
  const { page } = usePage()
  const pockets = usePaginatedQuery(allPockets(page))
  useTrackView(events.listViewed)

  if (pockets.status === 'loading') return <LoadingPage />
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
