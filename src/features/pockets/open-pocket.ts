import { useEffect } from 'react'
import { flow } from '../../screen-kit/navigation/flow'
import { useFlow } from '../../screen-kit/navigation/use-flow'
import { usePage } from '../../screen-kit/navigation/use-page'
import { uuid } from '../../screen-kit/uuid'
import type { Pocket } from './records'

/** The pocket that the user has opened; its settings change it, and its wall shows it as it is now. */
export const openPocket = flow<{ pocket: Pocket | undefined; traceabilityId: string; attempt: number }>(() => ({
  pocket: undefined,
  // For its deletion.
  traceabilityId: uuid(),
  attempt: 1,
}))

/** Shows the pocket as it has become, unless the user has opened another one meanwhile. */
export const renewOpenPocket = (pocket: Pocket) =>
  openPocket.setState(open => (open.pocket?.id === pocket.id ? { pocket } : open))

export const useOpenPocket = () => useFlow(openPocket, ({ pocket }) => pocket)

/** The pocket that the page is opened with, as it is now. */
export function useOpenedPocket(pocket: Pocket): Pocket {
  const { page } = usePage()
  useEffect(() => page.once('open pocket', () => openPocket.setState({ pocket })))
  return useOpenPocket() ?? pocket
}
