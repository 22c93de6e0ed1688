import { useEffect } from 'react'
import { useCapturedView } from '../../../screen-kit/capture/share-view'
import { SduiComponent } from '../../sdui-components'
import { useSdui } from '../../use-sdui'
import type { WidgetProps } from '../../widget-props'
import type { ScreenshotComponent } from './screenshot-component'

/** What a share action takes a picture of. */
export function SduiScreenshotView({ content }: WidgetProps<ScreenshotComponent>) {
  const { capture } = useSdui()
  const view = useCapturedView<HTMLDivElement>()
  useEffect(() => {
    capture.area = view.current
    return () => {
      capture.area = null
    }
  }, [capture, view])

  return (
    <div ref={view}>
      <SduiComponent of={content} />
    </div>
  )
}
