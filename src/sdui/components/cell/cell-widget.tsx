import { DsCard } from '../../../design-system/card/ds-card'
import { ListItem } from '../../../design-system/list-item/list-item'
import { findEvent } from '../../engine/component-event'
import type { Handler } from '../../engine/sdui-page-controller'
import { useFormField } from '../../engine/use-form-field'
import { useSdui } from '../../engine/use-sdui'
import type { WidgetProps } from '../../engine/widget-props'
import { leftIcon } from '../parts/left-icon'
import { textLine } from '../parts/text-line'
import { sduiColor } from '../tokens/sdui-color'
import { itemPadding, spacingStyle } from '../tokens/spacing-style'
import type { CellComponent } from './cell-component'
import { CellMiddle } from './cell-middle'
import { SduiCellSideTagView } from './cell-side-tag'
import { cellTrailing } from './cell-trailing'
import { RichTitle } from './rich-title'

type Props = WidgetProps<CellComponent>

/** A list row. In a form, it is an option: pressing the row selects its value. */
export function CellWidget(cell: Props) {
  const press = useSdui().getHandler(cell)
  return cell.attributes.form_id ? <FormCell cell={cell} onPress={press} /> : renderRow(cell, press)
}

function FormCell({ cell, onPress }: { readonly cell: Props; readonly onPress: Handler | undefined }) {
  const { id, attributes, events } = cell
  const { value } = attributes
  const [{ visible }, form] = useFormField(id, attributes, value, { validate: Boolean, enabled: value !== undefined })

  const select = () => {
    // If the backend has sent no event for this row, pressing it only selects its value, like a radio button.
    if (!findEvent(events)) return form.change(id, { value, listEvents: events })
    form.change(id, { value })
    return onPress?.()
  }
  return visible && renderRow(cell, select)
}

/** A plain function, because a component for each row would make long lists slower. */
function renderRow({ attributes, actions }: Props, onPress: (() => unknown) | undefined) {
  const { left_icon_size = 0, background_color, middle_text_attrs, right_custom_widget } = attributes
  const { is_banner_cell, is_card } = attributes
  const end = right_custom_widget ? (
    <SduiCellSideTagView attributes={right_custom_widget.common_attributes} />
  ) : (
    cellTrailing(attributes, actions)
  )

  const item = (
    <ListItem
      size={left_icon_size > 32 ? 'large' : 'regular'}
      divider={attributes.has_divider}
      background={background_color && sduiColor(background_color)}
      {...(is_banner_cell && itemPadding('padding', attributes))}
      leading={leftIcon(attributes)}
      {...(actions.length > 0 ? { trailing: end } : { value: end })}
      onPress={onPress}
    >
      {middle_text_attrs?.middle_title ? (
        <CellMiddle attributes={middle_text_attrs} />
      ) : (
        <>
          {attributes.title_rich_text.length > 0 ? (
            <RichTitle spans={attributes.title_rich_text} align={attributes.title_text_align} />
          ) : (
            title(attributes, { html: attributes.use_title_html_text })
          )}
          {header(attributes)}
          {rightMiddle(attributes)}
          {middle(attributes)}
          {subtitle(attributes, { html: attributes.use_subtitle_html_text })}
        </>
      )}
    </ListItem>
  )
  if (!is_card) return item
  return (
    <div style={spacingStyle('margin', attributes)}>
      <DsCard radius={attributes.border_radius} shadow="raised">
        <div style={spacingStyle('padding', attributes)}>{item}</div>
      </DsCard>
    </div>
  )
}

const title = textLine('title_text', { style: 'caption2' })
const header = textLine('header_text', { style: 'caption2', ellipsis: true })
const rightMiddle = textLine('right_middle_text', { style: 'caption2', ellipsis: true })
const middle = textLine('middle_text', { style: 'caption2', ellipsis: true })
const subtitle = textLine('subtitle_text', { style: 'caption4' })
