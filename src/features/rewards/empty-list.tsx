import { useCopy } from '../../copies/use-copy'
import { EmptyView } from '../../design-system/empty/empty-view'
import type { IconName } from '../../design-system/icons/icon-names'
import { EmptyListCopies } from './copies'

/** In place of rows, where a list has neither any nor words of its own for that. */
export const EmptyList = ({ icon }: { icon: IconName }) => (
  <EmptyView icon={icon} text={useCopy(EmptyListCopies).nothing} />
)
