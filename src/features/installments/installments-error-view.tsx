import { useCopy } from '../../copies/use-copy'
import type { PressHandler } from '../../design-system/press/use-press'
import { PageErrorView } from '../../screen-kit/error-view'
import { InstallmentsCommonErrorCopies } from './copies'

export const InstallmentsErrorView = ({ retry }: { retry: PressHandler }) => (
  <PageErrorView texts={useCopy(InstallmentsCommonErrorCopies)} retry={retry} />
)
