import { useCopy } from '../../../copies/use-copy'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import { usePress } from '../../../design-system/press/use-press'
import { BillPaymentsHomeModuleCopies } from '../copies'
import styles from './service-search-entry.module.css'

interface Props {
  readonly bold?: boolean
  readonly onPress: (() => void) | undefined
}

/** A button that looks like a search field. Opens the list of billers, which has the real search field. */
export function ServiceSearchEntry({ bold, onPress }: Props) {
  const copy = useCopy(BillPaymentsHomeModuleCopies)
  const press = usePress(onPress)
  return (
    <button type="button" className={styles.entry} data-bold={bold} disabled={!onPress} onClick={press}>
      {copy.searchAvailableCategoriesHint}
      <DsIcon name="search" />
    </button>
  )
}
