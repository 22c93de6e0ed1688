import { useCopy } from '../../../copies/use-copy'
import { LoaderView } from '../../../design-system/feedback/loader-view'
import { joinTexts, showErrorAlert, showSuccessAlert } from '../../../host-bridge/alerts'
import { ApiError, errorMessage } from '../../../host-bridge/request-errors'
import { track } from '../../../host-bridge/tracking'
import type { Mutation } from '../../../screen-kit/mutations/mutation'
import { MutationView } from '../../../screen-kit/mutations/mutation-view'
import { useMutationOnOpen } from '../../../screen-kit/mutations/use-page-mutation'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { DeletePocketsModuleCopies, PocketsCommonErrorCopies } from '../copies'
import { events, pocketParams } from '../events'
import { generalErrorText } from '../general-error-text'
import { disablePocket } from '../pocket-changes'
import { PocketFailureView } from '../pocket-failure-view'
import { openPocketList } from '../pocket-navigation'
import { pocketsChanged } from '../pockets-changed'
import type { Pocket } from '../records'
import { deletionKeys, usePocket } from '../selected-pocket'
import { DeletedPocket, NotEmptyPocket } from './deletion-results'

/** Deletes the pocket when the page opens, then shows the result. */
export default function DeletionScreen({ input }: { input: Pocket }) {
  const copy = useCopy(DeletePocketsModuleCopies)
  const errorCopy = useCopy(PocketsCommonErrorCopies)
  const { page } = usePage()
  const { pocket } = usePocket(input)
  const name = pocket.additionalData?.name ?? ''
  const withName = (text: string) => text.replaceAll('__POCKETNAME__', () => name)
  const deletion = useMutationOnOpen<'deleted' | 'not empty'>(
    'pocketDeletion',
    mutation => deletePocket(mutation, input),
    {
      invalidates: pocketsChanged,
      subject: joinTexts(copy.loaderTitle, name),
      onSuccessAfterClose: outcome =>
        outcome === 'deleted'
          ? showSuccessAlert(withName(copy.titleSuccess))
          : showErrorAlert(withName(copy.titleError)),
    },
  )

  return (
    <MutationView
      mutation={deletion}
      loading={<LoaderView title={copy.loaderTitle} subtitle={copy.loaderSubtitle} />}
      failed={failure => (
        <PocketFailureView
          failure={failure}
          attempts={deletionKeys(page)}
          rejectedMessage={({ error, isFinal }) =>
            errorMessage(error, generalErrorText(errorCopy, 'phraseDeletePocket', isFinal))
          }
          retry={deletion.retry}
          exit={() => openPocketList(page)}
          onFailed={() => track(events.notDeleted, { ...pocketParams(pocket), ACTION: 'OK' })}
        />
      )}
    >
      {outcome => (outcome === 'deleted' ? <DeletedPocket pocket={pocket} /> : <NotEmptyPocket pocket={pocket} />)}
    </MutationView>
  )
}

async function deletePocket(mutation: Mutation<'deleted' | 'not empty'>, { id, balance }: Pocket) {
  // After the user has emptied the pocket, a retry needs a new idempotency key.
  const traceabilityId = deletionKeys(mutation.page).keyFor(mutation, { id, balance })
  try {
    await mutation.send(disablePocket(id, traceabilityId))
    return 'deleted'
  } catch (error) {
    if (error instanceof ApiError && error.code === 'exists_balance') return 'not empty'
    throw error
  }
}
