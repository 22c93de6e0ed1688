import { useCopy } from '../../copies/use-copy'
import { EmptyView } from '../../design-system/empty/empty-view'
import { SkeletonListItem } from '../../design-system/list-item/list-item'
import { showErrorAlert } from '../../host-bridge/alerts'
import { PagedList } from '../../screen-kit/paged-list'
import { Screen } from '../../screen-kit/screen/screen'
import { usePages } from '../../screen-kit/use-pages'
import { PocketsDetailModuleCopies } from './copies'
import { PocketActions } from './pocket-actions'
import { PocketBalanceCard } from './pocket-balance-card'
import { PocketHeader } from './pocket-header'
import { PocketMovementRow } from './pocket-movement-row'
import styles from './pocket-wall-screen.module.css'
import type { Pocket } from './records'
import { movementsOf } from './requests'
import { useAndSharePocket } from './selected-pocket'

export default function PocketWallScreen({ input }: { input: Pocket }) {
  const copy = useCopy(PocketsDetailModuleCopies)
  const { pocket, refetch } = useAndSharePocket(input)
  const movements = usePages(movementsOf(input))

  return (
    <Screen
      wide
      header={<PocketHeader pocket={pocket} />}
      onEnd={movements.atEnd}
      onRefresh={() => Promise.all([refetch().catch(() => showErrorAlert(copy.errorBalance)), movements.reload()])}
    >
      <PocketBalanceCard pocket={pocket} copy={copy} />
      <PocketActions pocket={pocket} copy={copy} />
      <h2 className={styles.title}>{copy.movementsTitle}</h2>
      <PagedList
        pages={movements}
        keyOf={movement => movement.id}
        row={movement => <PocketMovementRow movement={movement} />}
        loading={<SkeletonListItem count={5} leading />}
        empty={<EmptyView text={copy.emptyMovements} />}
      />
    </Screen>
  )
}
