import { useEffect } from 'react'
import { shareView, useCapturedView } from '../../../screen-kit/capture/share-view'
import { SduiComponent } from '../../sdui-components'
import { useSdui } from '../../use-sdui'
import type { WidgetProps } from '../../widget-props'
import type { ScreenshotComponent } from './screenshot-component'

/** What a share action takes a picture of. */
export function ScreenshotWidget({ content }: WidgetProps<ScreenshotComponent>) {
  const { capture } = useSdui()
  const view = useCapturedView<HTMLDivElement>()
  useEffect(() => {
    capture.share = (title, settling) => shareView(view.current, title, { settling })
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
