import { showErrorAlert, whileLoading } from '../../../host-bridge/alerts'
import { ApiError, send } from '../../../host-bridge/backend-request'
import { pop, topPage } from '../../../screen-kit/navigation/navigator'
import type { Page } from '../../../screen-kit/navigation/page'
import { renewOpenPocket } from '../open-pocket'
import { type PocketModel, PocketUpdateRequest, updatePocket } from '../pocket-changes'
import { defaultImage } from '../pocket-images'
import { type Pocket, PocketAdditionalData } from '../records'

interface Edit {
  pocket: Pocket
  changes: Partial<Pick<PocketUpdateRequest, 'type' | 'amount' | 'additionalData'>>
  page: Page
  /** Said when the backend gives no reason of its own. */
  failure: string
}

/** Saves the open pocket with its changes and closes the page on which they were made. */
export async function savePocket({ pocket, changes, page, failure }: Edit) {
  try {
    const saved = await whileLoading(() => send(updatePocket(pocket.id, requestFor(pocket).with(changes))))
    renewOpenPocket(changed(pocket, saved))
    if (topPage() === page) pop()
  } catch (error) {
    showErrorAlert(error instanceof ApiError ? error.message : failure)
  }
}

const requestFor = ({ accountCode, amount, traceabilityId, type, additionalData = unnamed }: Pocket) =>
  new PocketUpdateRequest({ accountCode, amount, traceabilityId, type, additionalData })
const unnamed = new PocketAdditionalData({ name: '', imageId: defaultImage })

/** The backend's answer lacks what the change doesn't touch, such as the balance. */
const changed = (pocket: Pocket, { amount = 0, average = pocket.average, type, ...saved }: PocketModel) =>
  pocket.with({ amount, average, type, remainingDays: saved.remainingDays, additionalData: saved.additionalData })
