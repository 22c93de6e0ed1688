import { useCopy } from '../../../copies/use-copy'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import { usePress } from '../../../design-system/press/use-press'
import { BillPaymentsHomeModuleCopies } from '../copies'
import styles from './service-search-entry.module.css'

interface Props {
  readonly bold?: boolean
  readonly onPress: (() => void) | undefined
}

/** Looks like a search field, and leads to the list that has one. */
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
