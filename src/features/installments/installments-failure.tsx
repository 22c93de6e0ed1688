import { useCopy } from '../../copies/use-copy'
import type { Press } from '../../design-system/press/use-press'
import { PageFailure } from '../../screen-kit/failure-view'
import { InstallmentsCommonErrorCopies } from './copies'

export const InstallmentsFailure = ({ retry }: { retry: Press }) => (
  <PageFailure texts={useCopy(InstallmentsCommonErrorCopies)} retry={retry} />
)
