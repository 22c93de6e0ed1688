import type { ReactNode } from 'react'
import { useCopy } from '../../copies/use-copy'
import { LoaderView } from '../../design-system/feedback/loader-view'
import type { BackendRequest } from '../../host-bridge/backend-request'
import { MutationFailureView } from '../../screen-kit/mutations/mutation-failure-view'
import { MutationView } from '../../screen-kit/mutations/mutation-view'
import { useMutationOnOpen } from '../../screen-kit/mutations/use-page-mutation'
import { ConfirmationStatus } from './confirmation-status'
import { InstallmentsCommonErrorCopies, ResultSingleModuleCopies } from './copies'

interface Props<T> {
  readonly request: BackendRequest<T>
  /** Called when the confirmation succeeds after the user has left the page. */
  readonly onSuccessAfterClose: (result: T) => unknown
  readonly children: (result: T) => ReactNode
}

/** Sends the request for an installment plan as soon as the page opens, and shows the result. */
export function Confirmation<T>({ request, onSuccessAfterClose, children }: Props<T>) {
  const { titleLoading, subtitleLoading } = useCopy(ResultSingleModuleCopies)
  const confirmation = useMutationOnOpen<T | 'pending'>(
    'installments',
    mutation => {
      mutation.setPendingData('pending')
      return mutation.send(request)
    },
    {
      subject: titleLoading,
      onSuccessAfterClose: result => result !== 'pending' && onSuccessAfterClose(result),
    },
  )
  const errorTexts = useCopy(InstallmentsCommonErrorCopies)

  return (
    <MutationView
      mutation={confirmation}
      loading={<LoaderView title={titleLoading} subtitle={subtitleLoading} />}
      failed={failure => (
        <MutationFailureView
          failure={failure}
          texts={errorTexts}
          rejectedMessage={errorTexts.errorSubtitle}
          retry={confirmation.retry}
        />
      )}
    >
      {result => (result === 'pending' ? <ConfirmationStatus status="pending" /> : children(result))}
    </MutationView>
  )
}
