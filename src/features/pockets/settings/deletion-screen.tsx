import { useCopy } from '../../../copies/use-copy'
import { LoaderView } from '../../../design-system/feedback/loader-view'
import { joinTexts, showResultAlert } from '../../../host-bridge/alerts'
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
import { selectedPocketFlow, usePocket } from '../selected-pocket'
import { DeletedPocket, NotEmptyPocket } from './deletion-results'

/** Deletes the pocket when the page opens, then shows the result. */
export default function DeletionScreen({ input }: { input: Pocket }) {
  const copy = useCopy(DeletePocketsModuleCopies)
  const errorCopy = useCopy(PocketsCommonErrorCopies)
  const { page } = usePage()
  const { pocket } = usePocket(input)
  const name = pocket.additionalData?.name ?? ''
  const withName = (text: string) => text.replaceAll('__POCKETNAME__', () => name)
  const { keys, attempts } = selectedPocketFlow.get(page).deletion
  const deletion = useMutationOnOpen<DeletionResult>(
    'pocketDeletion',
    async mutation => {
      // After the user has emptied the pocket, a retry needs a new idempotency key.
      const traceabilityId = keys.keyFor(mutation, { id: input.id, balance: input.balance })
      const isDeleted = await deletePocket(mutation, input.id, traceabilityId)
      attempts.count = 1
      return { isDeleted, traceabilityId }
    },
    {
      invalidates: pocketsChanged,
      subject: joinTexts(copy.loaderTitle, name),
      onSuccessAfterClose: ({ isDeleted }) =>
        showResultAlert(isDeleted, withName(isDeleted ? copy.titleSuccess : copy.titleError)),
    },
  )

  return (
    <MutationView
      mutation={deletion}
      loading={<LoaderView title={copy.loaderTitle} subtitle={copy.loaderSubtitle} />}
      failed={failure => (
        <PocketFailureView
          failure={failure}
          attempts={attempts}
          rejectedMessage={({ error, isFinal }) =>
            errorMessage(error, generalErrorText(errorCopy, 'phraseDeletePocket', isFinal))
          }
          retry={deletion.retry}
          exit={() => openPocketList(page)}
          onFailed={() => track(events.notDeleted, { ...pocketParams(pocket), ACTION: 'OK' })}
        />
      )}
    >
      {({ isDeleted, traceabilityId }) => {
        const Result = isDeleted ? DeletedPocket : NotEmptyPocket
        return <Result pocket={pocket} traceabilityId={traceabilityId} />
      }}
    </MutationView>
  )
}

interface DeletionResult {
  readonly isDeleted: boolean
  readonly traceabilityId: string
}

/** Resolves to false if there is still money in the pocket. */
async function deletePocket(mutation: Mutation<DeletionResult>, id: string, traceabilityId: string) {
  try {
    await mutation.send(disablePocket(id, traceabilityId))
    return true
  } catch (error) {
    if (error instanceof ApiError && error.code === 'exists_balance') return false
    throw error
  }
}
