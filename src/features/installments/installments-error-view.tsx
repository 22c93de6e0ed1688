import { useCopy } from '../../copies/use-copy'
import type { Press } from '../../design-system/press/use-press'
import { PageErrorView } from '../../screen-kit/error-view'
import { InstallmentsCommonErrorCopies } from './copies'

export const InstallmentsErrorView = ({ retry }: { retry: Press }) => (
  <PageErrorView texts={useCopy(InstallmentsCommonErrorCopies)} retry={retry} />
)
