import { useEffect } from 'react'
import { shareScreenshot, useScreenshotRef } from '../../../screen-kit/capture/screenshot'
import { SduiComponent } from '../../sdui-components'
import { useSdui } from '../../use-sdui'
import type { WidgetProps } from '../../widget-props'
import type { ScreenshotComponent } from './screenshot-component'

/** Makes its content available for the share action, which sends a screenshot of it. */
export function ScreenshotWidget({ content }: WidgetProps<ScreenshotComponent>) {
  const { capture } = useSdui().shared
  const view = useScreenshotRef<HTMLDivElement>()
  useEffect(() => {
    capture.share = (title, renderDelay) => shareScreenshot(view.current, title, { renderDelay })
    return () => {
      capture.share = undefined
    }
  }, [capture, view])

  return (
    <div ref={view}>
      <SduiComponent of={content} />
    </div>
  )
}
