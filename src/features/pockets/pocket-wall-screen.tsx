import { useCopy } from '../../copies/use-copy'
import { EmptyView } from '../../design-system/empty/empty-view'
import { SkeletonListItem } from '../../design-system/list-item/list-item'
import { showErrorAlert } from '../../host-bridge/alerts'
import { dataChanged } from '../../screen-kit/navigation/data-changed'
import { usePage } from '../../screen-kit/navigation/use-page'
import { PaginatedList } from '../../screen-kit/paginated-list'
import { Screen } from '../../screen-kit/screen/screen'
import { usePaginatedQuery } from '../../screen-kit/use-paginated-query'
import { PocketsDetailModuleCopies } from './copies'
import { PocketActions } from './pocket-actions'
import { PocketBalanceCard } from './pocket-balance-card'
import { PocketHeader } from './pocket-header'
import { PocketMovementRow } from './pocket-movement-row'
import styles from './pocket-wall-screen.module.css'
import type { Pocket, PocketMovementItem } from './records'
import { movementsOf } from './requests'
import { useSharedPocket } from './selected-pocket'

export default function PocketWallScreen({ input }: { input: Pocket }) {
  const copy = useCopy(PocketsDetailModuleCopies)
  const { page } = usePage()
  const { pocket, refetch } = useSharedPocket(input)
  const movements = usePaginatedQuery(movementsOf(input))

  const refresh = async () => {
    try {
      const latest = await refetch()
      if (!latest.equals(pocket)) dataChanged.emit(page) // the pages below still have the previous balance
    } catch {
      showErrorAlert(copy.errorBalance)
    }
  }

  return (
    <Screen
      fullWidth
      header={<PocketHeader pocket={pocket} />}
      onEndReached={movements.onEndReached}
      onRefresh={() => Promise.all([refresh(), movements.reset()])}
    >
      <PocketBalanceCard pocket={pocket} copy={copy} />
      <PocketActions pocket={pocket} copy={copy} />
      <h2 className={styles.title}>{copy.movementsTitle}</h2>
      <PaginatedList
        query={movements}
        keyExtractor={movement => movement.id}
        renderItem={renderMovement}
        loading={<SkeletonListItem count={5} leading />}
        empty={<EmptyView text={copy.emptyMovements} />}
      />
    </Screen>
  )
}

const renderMovement = (movement: PocketMovementItem) => <PocketMovementRow movement={movement} />
