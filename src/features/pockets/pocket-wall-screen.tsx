import { useEffect } from 'react'
import { useCopy } from '../../copies/use-copy'
import { RemoteAssetImage } from '../../design-system/image/remote-asset-image'
import { SkeletonListItem } from '../../design-system/list-item/list-item'
import { SkeletonList } from '../../design-system/skeleton/skeleton'
import { Toolbar } from '../../design-system/toolbar/toolbar'
import { usePage } from '../../screen-kit/navigation/use-page'
import { PagedList } from '../../screen-kit/paged-list'
import { Screen } from '../../screen-kit/screen/screen'
import { usePages } from '../../screen-kit/use-pages'
import { PocketsDetailModuleCopies } from './copies'
import { openPocket, useOpenPocket } from './open-pocket'
import { PocketActions } from './pocket-actions'
import { PocketBalanceCard } from './pocket-balance-card'
import { PocketMovementRow } from './pocket-movement-row'
import styles from './pocket-wall-screen.module.css'
import type { Pocket } from './records'
import { findPocket, movementsOf } from './requests'

/** One pocket: what is in it, how far its goal is, and its movements. */
export default function PocketWallScreen({ input }: { input: Pocket }) {
  const copy = useCopy(PocketsDetailModuleCopies)
  const { page, exit } = usePage()
  const pocket = useOpenPocket() ?? input
  const movements = usePages(movementsOf(input))
  useEffect(() => page.once('open pocket', () => openPocket.setState({ pocket: input })))

  async function refresh() {
    const [found] = await Promise.all([findPocket(pocket.id), movements.reload()])
    if (found) openPocket.setState({ pocket: found })
  }

  return (
    <Screen
      wide
      header={
        <div className={styles.header}>
          <RemoteAssetImage
            assetKey={pocket.additionalData?.imageId ?? 'ZELPY-POCKET-IMAGE-PICKER-ITEM-5'}
            height={200}
            fit="cover"
          />
          <Toolbar className={styles.toolbar} background="transparent" onBack={() => exit()} />
        </div>
      }
      onEnd={movements.status === 'loaded' ? movements.more : undefined}
      onRefresh={refresh}
    >
      <PocketBalanceCard pocket={pocket} copy={copy} />
      <PocketActions pocket={pocket} copy={copy} />
      <h2 className={styles.title}>{copy.movementsTitle}</h2>
      <PagedList
        pages={movements}
        keyOf={movement => movement.id}
        row={movement => <PocketMovementRow movement={movement} />}
        loading={
          <SkeletonList count={5}>
            <SkeletonListItem leading />
          </SkeletonList>
        }
        empty={
          <div className={styles.empty}>
            <RemoteAssetImage assetKey="ZELPY-HELPCENTER-EMPTY" width={90} height={90} />
            <p>{copy.emptyMovements}</p>
          </div>
        }
      />
    </Screen>
  )
}
