import { useCopy } from '../../../copies/use-copy'
import { LoaderView } from '../../../design-system/feedback/loader-view'
import { pop } from '../../../screen-kit/navigation/navigator'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { useOrder } from '../../../screen-kit/use-order'
import { AttemptOutcome } from '../attempt-outcome'
import { PocketsCommonErrorCopies, SummaryCreatePocketsCopies } from '../copies'
import { trackFailure } from '../events'
import { showAllPockets } from '../routes'
import { createConfirmedPocket } from './create-confirmed-pocket'
import { CreatedPocket } from './created-pocket'
import { pocketCreation } from './pocket-creation'

/** Creates the pocket as soon as it is opened, and shows what came of it. */
export default function CreationScreen() {
  const { titleLoading, subtitleLoading } = useCopy(SummaryCreatePocketsCopies)
  const { retrySubtitle, persistSubtitle, phraseCreationPocket } = useCopy(PocketsCommonErrorCopies)
  const { page } = usePage()
  const creation = useOrder(() => createConfirmedPocket(pocketCreation.getState().draft, page))

  return (
    <AttemptOutcome
      of={creation}
      loading={<LoaderView title={titleLoading} subtitle={subtitleLoading} />}
      attempts={pocketCreation}
      subtitle={({ final }) =>
        (final ? persistSubtitle : retrySubtitle).replaceAll('__PHRASE__', () => phraseCreationPocket)
      }
      onRetry={pop}
      onLeave={() => showAllPockets('left')}
      onFailed={failure =>
        trackFailure(failure, {
          SERVICE_URL: 'banking-accounts/account-pocket/device/CO/pocket',
          ORIGIN_FLOW: 'POCKETS_CREATION',
          TRACEABILITY_ID: pocketCreation.getState().traceabilityId,
        })
      }
    >
      {pocket => <CreatedPocket pocket={pocket} />}
    </AttemptOutcome>
  )
}
