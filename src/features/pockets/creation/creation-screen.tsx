import { useCopy } from '../../../copies/use-copy'
import { LoaderView } from '../../../design-system/feedback/loader-view'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { FailedAttempt, OrderOutcome } from '../../../screen-kit/orders/order-outcome'
import { useOpeningOrder } from '../../../screen-kit/orders/use-order'
import { PocketsCommonErrorCopies, SummaryCreatePocketsCopies } from '../copies'
import { trackFailure } from '../events'
import type { PocketCreationRequest } from '../pocket-changes'
import { pocketsChanged } from '../pockets-changed'
import { showAllPockets } from '../show-all-pockets'
import { createConfirmedPocket } from './create-confirmed-pocket'
import { CreatedPocket } from './created-pocket'
import { pocketCreation, wishesIn } from './pocket-creation'

/** Creates the pocket as soon as it is opened, and shows what came of it. */
export default function CreationScreen({ input: draft }: { input: PocketCreationRequest }) {
  const { titleLoading, subtitleLoading } = useCopy(SummaryCreatePocketsCopies)
  const failed = useCopy(PocketsCommonErrorCopies)
  const { page } = usePage()
  const { attempts } = pocketCreation.of(page)
  const creation = useOpeningOrder<PocketCreationRequest>(
    order => createConfirmedPocket(order, draft.with({ traceabilityId: attempts.idFor(order, wishesIn(draft)) })),
    { repeatable: true, changes: pocketsChanged },
  )

  return (
    <OrderOutcome
      of={creation}
      loading={<LoaderView title={titleLoading} subtitle={subtitleLoading} />}
      failed={failure => (
        <FailedAttempt
          failure={failure}
          attempts={attempts}
          texts={failed}
          subtitle={({ final }) =>
            (final ? failed.persistSubtitle : failed.retrySubtitle).replaceAll(
              '__PHRASE__',
              () => failed.phraseCreationPocket,
            )
          }
          onRetry={() => page.close()}
          onLeave={() => showAllPockets(page)}
          onFailed={failure =>
            trackFailure(failure, {
              SERVICE_URL: 'banking-accounts/account-pocket/device/CO/pocket',
              ORIGIN_FLOW: 'POCKETS_CREATION',
              TRACEABILITY_ID: attempts.latest,
            })
          }
        />
      )}
    >
      {pocket => <CreatedPocket pocket={pocket} />}
    </OrderOutcome>
  )
}
