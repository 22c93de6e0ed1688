import { useCopy } from '../../copies/use-copy'
import { EmptyView } from '../../design-system/empty/empty-view'
import { Screen } from '../../screen-kit/screen/screen'
import { PocketsDetailModuleCopies } from './copies'
import { PocketActions } from './pocket-actions'
import { PocketBalanceCard } from './pocket-balance-card'
import { PocketHeader } from './pocket-header'
import styles from './pocket-wall-screen.module.css'
import type { Pocket } from './records'
import { useSharedPocket } from './selected-pocket'

/** The details of a pocket that has no transactions yet. */
export default function PocketSummaryScreen({ input }: { input: Pocket }) {
  const copy = useCopy(PocketsDetailModuleCopies)
  const { pocket } = useSharedPocket(input)

  return (
    <Screen fullWidth header={<PocketHeader pocket={pocket} />}>
      <PocketBalanceCard pocket={pocket} copy={copy} showDeadline />
      <PocketActions pocket={pocket} copy={copy} />
      <h2 className={styles.title}>{copy.movementsTitle}</h2>
      <EmptyView text={copy.emptyMovements} />
    </Screen>
  )
}
