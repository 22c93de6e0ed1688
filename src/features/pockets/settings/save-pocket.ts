import { showErrorAlert, whileLoading } from '../../../host-bridge/alerts'
import { send } from '../../../host-bridge/backend-request'
import { wordsFor } from '../../../host-bridge/request-errors'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { useOrder } from '../../../screen-kit/order'
import { renewOpenPocket } from '../open-pocket'
import { type PocketModel, PocketUpdateRequest, updatePocket } from '../pocket-changes'
import { defaultImage } from '../pocket-images'
import { type Pocket, PocketAdditionalData } from '../records'

type Changes = Partial<Pick<PocketUpdateRequest, 'type' | 'amount' | 'additionalData'>>

/**
 * Saves the open pocket with its changes and closes the page on which they were made. Without changes nothing is saved.
 * `failure` is said when the backend gives no reason of its own.
 */
export function useSavePocket<Input = void>(
  pocket: Pocket,
  failure: string,
  changesOf: (input: Input) => Promise<Changes | undefined>,
) {
  const { page } = usePage()
  const order = useOrder(
    async (input: Input) => {
      const changes = await changesOf(input)
      return changes && whileLoading(() => send(updatePocket(pocket.id, requestFor(pocket, changes))))
    },
    { repeatable: true },
  )
  const run = async (input: Input) => {
    const end = await order.place(input)
    if (end.state !== 'done') return showErrorAlert(end.state === 'refused' ? wordsFor(end.error, failure) : failure)
    if (!end.result) return
    renewOpenPocket(changed(pocket, end.result))
    page.close()
  }
  return { run, isRunning: order.state === 'running' }
}

/** Made of the pocket as it is, so that a purpose that the module doesn't know goes back as it came. */
const requestFor = (pocket: Pocket, changes: Changes) =>
  new PocketUpdateRequest({ ...pocket, additionalData: pocket.additionalData ?? unnamed, ...changes })
const unnamed = new PocketAdditionalData({ name: '', imageId: defaultImage })

/** The backend's answer lacks what the change doesn't touch, such as the balance. */
const changed = (pocket: Pocket, { amount = 0, average = pocket.average, type, ...saved }: PocketModel) =>
  pocket.with({ amount, average, type, remainingDays: saved.remainingDays, additionalData: saved.additionalData })
