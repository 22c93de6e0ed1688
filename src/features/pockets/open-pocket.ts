import { flow, useFlow } from '../../screen-kit/navigation/flow'
import type { Pocket } from './records'

/** The pocket that the user has opened; its settings change it, and its wall shows it as it is now. */
export const openPocket = flow<{ pocket: Pocket | undefined }>(() => ({ pocket: undefined }))

export const useOpenPocket = () => useFlow(openPocket, ({ pocket }) => pocket)
