import type { ReactNode } from 'react'
import { useCopy } from '../../copies/use-copy'
import { LoaderView } from '../../design-system/feedback/loader-view'
import type { BackendRequest } from '../../host-bridge/backend-request'
import { OrderOutcome } from '../../screen-kit/orders/order-outcome'
import { useOpeningOrder } from '../../screen-kit/orders/use-order'
import { ConfirmationStatus } from './confirmation-status'
import { ResultSingleModuleCopies } from './copies'
import { InstallmentsFailure } from './installments-failure'

interface Props<T> {
  readonly request: BackendRequest<T>
  /** For whoever has gone on to other pages. */
  readonly tellElsewhere: (result: T) => unknown
  readonly children: (result: T) => ReactNode
}

/** Confirms as soon as it is shown. It is sent again only after the backend's own no. */
export function Confirmation<T>({ request, tellElsewhere, children }: Props<T>) {
  const order = useOpeningOrder<T>(order => order.send(request), { tellElsewhere })
  const { titleLoading, subtitleLoading } = useCopy(ResultSingleModuleCopies)

  return (
    <OrderOutcome
      of={order}
      loading={<LoaderView title={titleLoading} subtitle={subtitleLoading} />}
      failed={({ mayRepeat }) =>
        mayRepeat ? <InstallmentsFailure retry={() => order.place()} /> : <ConfirmationStatus status="pending" />
      }
    >
      {children}
    </OrderOutcome>
  )
}
