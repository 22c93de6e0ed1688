import { useCopy } from '../../copies/use-copy'
import { EmptyView } from '../../design-system/empty/empty-view'
import { Screen } from '../../screen-kit/screen/screen'
import { PocketsDetailModuleCopies } from './copies'
import { useOpenedPocket } from './open-pocket'
import { PocketActions } from './pocket-actions'
import { PocketBalanceCard } from './pocket-balance-card'
import { PocketHeader } from './pocket-header'
import styles from './pocket-wall-screen.module.css'
import type { Pocket } from './records'

/** A pocket that nothing has happened in yet. */
export default function PocketSummaryScreen({ input }: { input: Pocket }) {
  const copy = useCopy(PocketsDetailModuleCopies)
  const { pocket } = useOpenedPocket(input)

  return (
    <Screen wide header={<PocketHeader pocket={pocket} />}>
      <PocketBalanceCard pocket={pocket} copy={copy} withDate />
      <PocketActions pocket={pocket} copy={copy} />
      <h2 className={styles.title}>{copy.movementsTitle}</h2>
      <EmptyView text={copy.emptyMovements} />
    </Screen>
  )
}
