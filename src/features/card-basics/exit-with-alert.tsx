import { useEffect } from 'react'
import { showErrorAlert } from '../../host-bridge/alerts'
import { track } from '../../host-bridge/tracking'
import { usePage } from '../../screen-kit/navigation/use-page'
import { Screen } from '../../screen-kit/screen/screen'

interface Props {
  readonly analyticsEvent: string
  readonly alert: string
}

/** Rendered if the data of a page fails to load. Shows an alert, and closes the page. */
export function ExitWithAlert({ analyticsEvent, alert }: Props) {
  const { page } = usePage()
  useEffect(() =>
    page.runOnce('exit', async () => {
      await page.untilVisible()
      track(analyticsEvent, { TYPE: 'ERROR' })
      showErrorAlert(alert)
      page.exit()
    }),
  )
  return <Screen />
}
