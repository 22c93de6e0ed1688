import { showErrorAlert } from '../../../host-bridge/alerts'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { useOrder } from '../../../screen-kit/orders/use-order'
import { wordsForOrder } from '../../../screen-kit/orders/words-for-order'
import { usePocket } from '../open-pocket'
import { type PocketModel, PocketUpdateRequest, updatePocket } from '../pocket-changes'
import { defaultImage } from '../pocket-images'
import { pocketsChanged } from '../pockets-changed'
import { type Pocket, PocketAdditionalData } from '../records'

type Changes = Partial<Pick<Pocket, 'type' | 'amount' | 'additionalData'>>

/**
 * Saves the open pocket with its changes and closes the page on which they were made. Without changes nothing is saved.
 * `failure` is said when the backend gives no reason of its own.
 */
export function useSavePocket<Input = void>(
  pocket: Pocket,
  failure: string,
  changesOf: (input: Input, pocket: Pocket) => Promise<Changes | undefined>,
) {
  const { page } = usePage()
  const { readAnew, change } = usePocket(pocket)
  const order = useOrder<Pocket | undefined, Input>(
    async (order, input) => {
      // What is saved is the whole pocket: an earlier change must have come to its end, and be known.
      await latestSave
      const now = await readAnew()
      const changes = await changesOf(input, now)
      if (!changes) return undefined
      const changed = now.with(changes)
      latestSave = order.end
      order.cover()
      return asSaved(changed, await order.send(updatePocket(pocket.id, requestFor(changed))))
    },
    { repeatable: true, changes: pocketsChanged },
  )
  const run = async (input: Input) => {
    const end = await order.place(input)
    if (end.state !== 'done') return showErrorAlert(wordsForOrder(end, failure))
    const saved = end.result
    if (!saved) return
    change(() => saved)
    page.close()
  }
  return { run, isRunning: order.state === 'running' }
}
let latestSave: Promise<unknown> = Promise.resolve()

/** Made of the pocket as it is, so that a purpose that the module doesn't know goes back as it came. */
const requestFor = (pocket: Pocket) =>
  new PocketUpdateRequest({ ...pocket, additionalData: pocket.additionalData ?? unnamed })
const unnamed = new PocketAdditionalData({ name: '', imageId: defaultImage })

/** The backend's answer may lack what the change doesn't touch. */
const asSaved = (pocket: Pocket, { amount, average, remainingDays, type, additionalData }: PocketModel) =>
  pocket.with({
    amount: amount ?? pocket.amount,
    average: average ?? pocket.average,
    remainingDays: remainingDays ?? pocket.remainingDays,
    type,
    additionalData,
  })
