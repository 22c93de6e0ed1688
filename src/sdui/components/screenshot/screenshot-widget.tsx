import { SduiComponent } from '../../sdui-components'
import { useSdui } from '../../use-sdui'
import type { WidgetProps } from '../../widget-props'
import type { ScreenshotComponent } from './screenshot-component'

/** What a share action takes a picture of. */
export function SduiScreenshotView({ content }: WidgetProps<ScreenshotComponent>) {
  const sdui = useSdui()
  return (
    <div
      ref={element => {
        sdui.captureArea = element
      }}
    >
      <SduiComponent of={content} />
    </div>
  )
}
