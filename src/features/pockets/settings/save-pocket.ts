import { showErrorAlert } from '../../../host-bridge/alerts'
import { failureMessage } from '../../../screen-kit/mutations/failure-message'
import { usePageMutation } from '../../../screen-kit/mutations/use-page-mutation'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { type PocketModel, PocketUpdateRequest, updatePocket } from '../pocket-changes'
import { defaultImage } from '../pocket-images'
import { pocketsChanged } from '../pockets-changed'
import { type Pocket, PocketAdditionalData } from '../records'
import { usePocket } from '../selected-pocket'

type Changes = Partial<Pick<Pocket, 'type' | 'amount' | 'additionalData'>>

/** Saves changes to a pocket, then closes the page. If `getChanges` returns undefined, nothing is saved. */
export function useSavePocket<Input = void>(
  pocket: Pocket,
  defaultErrorMessage: string,
  getChanges: (input: Input, pocket: Pocket) => Promise<Changes | undefined>,
) {
  const { page } = usePage()
  const { refetch, update } = usePocket(pocket)
  const mutation = usePageMutation<Pocket | undefined, Input>(
    async (mutation, input) => {
      // Waits for an earlier save, because each request overwrites the whole pocket.
      await latestSave
      const current = await refetch()
      const changes = await getChanges(input, current)
      if (!changes) return undefined
      const changed = current.with(changes)
      latestSave = mutation.result
      mutation.showLoading()
      const saved = mergeResponse(changed, await mutation.send(updatePocket(pocket.id, requestFor(changed))))
      update(() => saved)
      return saved
    },
    { idempotent: true, invalidates: pocketsChanged },
  )
  const run = async (input: Input) => {
    const result = await mutation.mutate(input)
    if (result.state !== 'succeeded') return showErrorAlert(failureMessage(result, defaultErrorMessage))
    if (result.data) page.close()
  }
  return { run, isRunning: mutation.state === 'running' }
}
let latestSave: Promise<unknown> = Promise.resolve()

/** Copies all fields, so that a `type` that this version of the module doesn't know is sent back unchanged. */
const requestFor = (pocket: Pocket) =>
  new PocketUpdateRequest({ ...pocket, additionalData: pocket.additionalData ?? emptyAdditionalData })
const emptyAdditionalData = new PocketAdditionalData({ name: '', imageId: defaultImage })

/** The response may lack fields that haven't changed. */
const mergeResponse = (pocket: Pocket, { amount, average, remainingDays, type, additionalData }: PocketModel) =>
  pocket.with({
    amount: amount ?? pocket.amount,
    average: average ?? pocket.average,
    remainingDays: remainingDays ?? pocket.remainingDays,
    type,
    additionalData,
  })
