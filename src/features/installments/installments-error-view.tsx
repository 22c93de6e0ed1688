import { useCopy } from '../../copies/use-copy'
import type { RetryHandler } from '../../design-system/press/tap-tracker'
import { PageErrorView } from '../../screen-kit/error-view'
import { InstallmentsCommonErrorCopies } from './copies'

export const InstallmentsErrorView = ({ retry }: { retry: RetryHandler }) => (
  <PageErrorView texts={useCopy(InstallmentsCommonErrorCopies)} retry={retry} />
)
