import { useEffect } from 'react'
import { showErrorAlert } from '../../host-bridge/alerts'
import { track } from '../../host-bridge/tracking'
import { usePage } from '../../screen-kit/navigation/use-page'
import { Screen } from '../../screen-kit/screen/screen'

interface Props {
  readonly event: string
  readonly alert: string
}

/** A page whose content can't be had: the host says so, and takes over. */
export function ExitWithAlert({ event, alert }: Props) {
  const { page, exit } = usePage()
  useEffect(() =>
    page.runOnce('left', async () => {
      await page.untilVisible()
      track(event, { TYPE: 'ERROR' })
      showErrorAlert(alert)
      exit('error')
    }),
  )
  return <Screen />
}
