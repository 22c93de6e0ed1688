import { useCopy } from '../../copies/use-copy'
import { EmptyView } from '../../design-system/empty/empty-view'
import type { IconName } from '../../design-system/icons/icon-names'
import { EmptyListCopies } from './copies'

/** Shown instead of an empty list that has no text of its own for this case. */
export const EmptyList = ({ icon }: { icon: IconName }) => (
  <EmptyView icon={icon} text={useCopy(EmptyListCopies).nothing} />
)
