import { useEffect } from 'react'
import { shareScreenshot, useScreenshotRef } from '../../../screen-kit/capture/screenshot'
import { SduiComponent } from '../../engine/sdui-components'
import { useSdui } from '../../engine/use-sdui'
import type { WidgetProps } from '../../engine/widget-props'
import type { ScreenshotComponent } from './screenshot-component'

/** Lets a `ShareImageAction` take a screenshot of the content. */
export function ScreenshotWidget({ content }: WidgetProps<ScreenshotComponent>) {
  const { screenshot } = useSdui().pageState
  const contentRef = useScreenshotRef<HTMLDivElement>()
  useEffect(() => {
    screenshot.share = (title, renderDelay) => shareScreenshot(contentRef.current, title, { renderDelay })
    return () => {
      screenshot.share = undefined
    }
  }, [screenshot, contentRef])

  return (
    <div ref={contentRef}>
      <SduiComponent component={content} />
    </div>
  )
}
