import { useCopy } from '../../copies/use-copy'
import { EmptyView } from '../../design-system/empty/empty-view'
import { Screen } from '../../screen-kit/screen/screen'
import { PocketsDetailModuleCopies } from './copies'
import { PocketActions } from './pocket-actions'
import { PocketBalanceCard } from './pocket-balance-card'
import { PocketHeader } from './pocket-header'
import styles from './pocket-wall-screen.module.css'
import type { Pocket } from './records'
import { useAndSharePocket } from './selected-pocket'

/** The page of a pocket that has no movements yet. */
export default function PocketSummaryScreen({ input }: { input: Pocket }) {
  const copy = useCopy(PocketsDetailModuleCopies)
  const { pocket } = useAndSharePocket(input)

  return (
    <Screen fullWidth header={<PocketHeader pocket={pocket} />}>
      <PocketBalanceCard pocket={pocket} copy={copy} showDeadline />
      <PocketActions pocket={pocket} copy={copy} />
      <h2 className={styles.title}>{copy.movementsTitle}</h2>
      <EmptyView text={copy.emptyMovements} />
    </Screen>
  )
}
