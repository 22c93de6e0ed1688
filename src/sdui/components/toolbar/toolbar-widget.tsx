import { Toolbar } from '../../../design-system/toolbar/toolbar'
import { useBackHandler, usePage } from '../../../screen-kit/navigation/use-page'
import { SduiComponent, SduiComponents } from '../../engine/sdui-components'
import { useSdui } from '../../engine/use-sdui'
import type { WidgetProps } from '../../engine/widget-props'
import { getSduiStyle } from '../tokens/get-sdui-style'
import { sduiColor } from '../tokens/sdui-color'
import type { ToolbarComponent } from './toolbar-component'
import styles from './toolbar-widget.module.css'

type Props = WidgetProps<ToolbarComponent>

export function SduiToolbarView(toolbar: Props) {
  getSduiStyle(toolbarStyles, toolbar.style) // throws if the style is unknown
  return toolbar.attributes?.with_back_button === false ? <Bar {...toolbar} /> : <BarWithBack {...toolbar} />
}

function BarWithBack(toolbar: Props) {
  const sdui = useSdui()
  const { page } = usePage()
  const abandon = () => sdui.getHandler(toolbar, { type: 'abandon' })?.()
  useBackHandler(() => {
    abandon()
    return page.exit()
  })

  // The backend decides whether the back button opens the previous page or returns to the host.
  const leave = () => {
    if (!page.isVisible) return
    abandon()
    return toolbar.attributes?.support_quillmore_on_back_pressed ? page.close() : page.endVisit()
  }
  return <Bar {...toolbar} onBack={leave} />
}

function Bar({ attributes, actions, content, onBack }: Props & { onBack?: () => void }) {
  const { title, title_text_color, title_text_align = '' } = attributes ?? {}
  const { subtitle, subtitle_text_color, subtitle_text_align = '' } = attributes ?? {}
  const [footer] = content

  return (
    <div data-palette="light">
      <Toolbar
        title={title}
        titleColor={sduiColor(title_text_color, 'brandB')}
        titleAlign={alignments[title_text_align]}
        description={subtitle}
        descriptionColor={subtitle_text_color && sduiColor(subtitle_text_color)}
        descriptionAlign={alignments[subtitle_text_align]}
        compact={attributes?.type === 'compact'}
        horizontalPadding={attributes?.horizontal_padding}
        divider={attributes?.has_divider}
        trailing={
          actions.length > 0 && (
            <span className={styles.actions}>
              <SduiComponents components={actions} />
            </span>
          )
        }
        onBack={onBack}
      />
      {footer && <SduiComponent component={footer} />}
    </div>
  )
}

const toolbarStyles = { lightToolbarStyle: true }

const alignments: Readonly<Record<string, 'center' | 'end' | undefined>> = {
  center: 'center',
  right: 'end',
  end: 'end',
}
