import { useCopy } from '../../copies/use-copy'
import { DsButton } from '../../design-system/button/ds-button'
import { RemoteAssetImage } from '../../design-system/image/remote-asset-image'
import { PageFailure } from '../../screen-kit/failure-view'
import { LoadingPage } from '../../screen-kit/loading-page'
import { usePage, useViewed } from '../../screen-kit/navigation/use-page'
import { PagedList } from '../../screen-kit/paged-list'
import { Screen } from '../../screen-kit/screen/screen'
import { usePages } from '../../screen-kit/use-pages'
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
  const pockets = usePages(allPockets(page))
  useViewed(events.listViewed)

  if (pockets.status === 'loading') return <LoadingPage />
  if (!pockets.first) return <PageFailure texts={copy} retry={pockets.reload} />

  const createPocket = () => {
    trackListAction('CREATE_POCKET')
    page.open('pockets/personalization', { argument: true, transition: 'right' })
  }
  const openPocket = (pocket: Pocket) => {
    trackListAction('SELECT_POCKET')
    page.open('pockets/wall', { argument: pocket, transition: 'right' })
  }

  const total = pockets.first.totalElements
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
      <PagedList
        pages={pockets}
        className={styles.grid}
        keyOf={pocket => pocket.id}
        row={pocket => <PocketCard pocket={pocket} onPress={() => openPocket(pocket)} />}
        loading={null}
        failure={{ title: copy.errorTitle, subtitle: copy.errorSubtitle, retry: copy.errorRetry }}
        more={
          <DsButton
            className={styles.more}
            variant="secondary"
            size="small"
            icon="filledExpandMore"
            onPress={pockets.more}
          >
            {copy.showMorePockets}
          </DsButton>
        }
        end={
          <div className={styles.end}>
            <RemoteAssetImage assetKey={defaultImage} width={88} height={88} fit="cover" radius={20} />
            <p>{copy.pocketLimit}</p>
          </div>
        }
      />
    </Screen>
  )
}
