import { useCopy } from '../../../copies/use-copy'
import { LoaderView } from '../../../design-system/feedback/loader-view'
import { joinTexts, showSuccessAlert } from '../../../host-bridge/alerts'
import { MutationView } from '../../../screen-kit/mutations/mutation-view'
import { useMutationOnOpen } from '../../../screen-kit/mutations/use-page-mutation'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { PocketsCommonErrorCopies, SummaryCreatePocketsCopies, SummaryDetailPocketsModuleCopies } from '../copies'
import { trackFailure } from '../events'
import { generalErrorText } from '../general-error-text'
import type { PocketCreationRequest } from '../pocket-changes'
import { PocketFailureView } from '../pocket-failure-view'
import { openPocketList } from '../pocket-navigation'
import { pocketsChanged } from '../pockets-changed'
import { CreatedPocket } from './created-pocket'
import { creationFlow, creationKeyInput } from './creation-flow'
import { submitNewPocket } from './submit-new-pocket'

/** Creates the pocket when the page opens, then shows the result. */
export default function CreationScreen({ input: draft }: { input: PocketCreationRequest }) {
  const { titleLoading, subtitleLoading } = useCopy(SummaryCreatePocketsCopies)
  const errorCopy = useCopy(PocketsCommonErrorCopies)
  const { page } = usePage()
  const { title } = useCopy(SummaryDetailPocketsModuleCopies)
  const { name } = draft.additionalData
  const { keys, attempts } = creationFlow.get(page)
  const creation = useMutationOnOpen<PocketCreationRequest>(
    'pocketCreation',
    mutation =>
      submitNewPocket(mutation, draft.with({ traceabilityId: keys.keyFor(mutation, creationKeyInput(draft)) })),
    {
      invalidates: pocketsChanged,
      subject: joinTexts(titleLoading, name),
      onSuccessAfterClose: () => showSuccessAlert(title.replace('Bolsillo', () => name)),
    },
  )

  return (
    <MutationView
      mutation={creation}
      loading={<LoaderView title={titleLoading} subtitle={subtitleLoading} />}
      failed={failure => (
        <PocketFailureView
          failure={failure}
          attempts={attempts}
          rejectedMessage={({ isFinal }) => generalErrorText(errorCopy, 'phraseCreationPocket', isFinal)}
          retry={creation.retry}
          exit={() => openPocketList(page)}
          onFailed={failure =>
            trackFailure(failure, {
              SERVICE_URL: 'banking-accounts/account-pocket/device/CO/pocket',
              ORIGIN_FLOW: 'POCKETS_CREATION',
              TRACEABILITY_ID: keys.peek(creationKeyInput(draft)),
            })
          }
        />
      )}
    >
      {pocket => <CreatedPocket pocket={pocket} />}
    </MutationView>
  )
}
