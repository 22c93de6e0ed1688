import { useCopy } from '../../copies/use-copy'
import type { Press } from '../../design-system/press/use-press'
import { FailureView } from '../../screen-kit/failure-view'
import { usePage } from '../../screen-kit/navigation/use-page'
import { InstallmentsCommonErrorCopies } from './copies'

export function InstallmentsFailure({ retry }: { retry: Press }) {
  const copy = useCopy(InstallmentsCommonErrorCopies)
  const { exit } = usePage()
  const texts = { title: copy.errorTitle, subtitle: copy.errorSubtitle, retry: copy.errorRetry, exit: copy.errorExit }

  return <FailureView texts={texts} retry={retry} exit={() => exit('error')} />
}
