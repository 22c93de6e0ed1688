import { useEffect } from 'react'
import { shareScreenshot, useScreenshotRef } from '../../../screen-kit/capture/screenshot'
import { SduiComponent } from '../../sdui-components'
import { useSdui } from '../../use-sdui'
import type { WidgetProps } from '../../widget-props'
import type { ScreenshotComponent } from './screenshot-component'

/** Lets the `ShareImageAction` take a screenshot of its content. */
export function ScreenshotWidget({ content }: WidgetProps<ScreenshotComponent>) {
  const { capture } = useSdui().pageState
  const contentRef = useScreenshotRef<HTMLDivElement>()
  useEffect(() => {
    capture.share = (title, renderDelay) => shareScreenshot(contentRef.current, title, { renderDelay })
    return () => {
      capture.share = undefined
    }
  }, [capture, contentRef])

  return (
    <div ref={contentRef}>
      <SduiComponent component={content} />
    </div>
  )
}
