import { useCopy } from '../../copies/use-copy'
import { EmptyView } from '../../design-system/empty/empty-view'
import type { IconName } from '../../design-system/icons/icon-names'
import { EmptyListCopies } from './copies'

export const EmptyList = ({ icon }: { icon: IconName }) => (
  <EmptyView icon={icon} text={useCopy(EmptyListCopies).text} />
)
