import { useState } from 'react'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { ListItem } from '../../../design-system/list-item/list-item'
import { OptionList } from '../../../design-system/sheet/option-list'
import { SheetContainer } from '../../../design-system/sheet/sheet-container'
import { getToggledIds } from '../../engine/form-fields'
import { useFormField, validateChoice } from '../../engine/use-form-field'
import type { WidgetProps } from '../../engine/widget-props'
import { textLine } from '../parts/text-line'
import type { PickerCellComponent, PickerItem } from './picker-cell-component'

/** A list row that shows the selected option. A press opens a bottom sheet with all options. */
export function PickerCellWidget({ id, attributes }: WidgetProps<PickerCellComponent>) {
  const { picker_list, bottom_text, header_text, subtitle_picker_modal } = attributes
  const [field, form] = useFormField(id, attributes, picker_list[0]?.value, {
    text: bottom_text,
    validate: validateChoice(picker_list),
    getEvents: choice => [picker_list.find(({ value }) => value === choice)?.event],
    enabled: picker_list.length > 0,
  })
  const [isOpen, setOpen] = useState(false)
  if (!field.visible) return null
  if (picker_list.length === 0) return renderRow(attributes)

  const selected = picker_list.find(({ value }) => value === field.value)
  const select = ({ value, text, event }: PickerItem) => {
    setOpen(false)
    const toggledIds = getToggledIds(selected?.event, event)
    form.change(id, { value, text, toggledIds, event, previousEvent: selected?.event })
  }

  return (
    <>
      {renderRow(attributes, selected?.text, () => setOpen(true))}
      <SheetContainer
        open={isOpen}
        floating
        title={subtitle_picker_modal}
        label={header_text}
        closeButton
        onClose={() => setOpen(false)}
      >
        <OptionList
          options={picker_list.map(({ text }) => text)}
          selectedIndex={selected ? picker_list.indexOf(selected) : -1}
          onSelect={index => picker_list[index] && select(picker_list[index])}
        />
      </SheetContainer>
    </>
  )
}

const renderRow = (attributes: PickerCellComponent['attributes'], text = '', onPress?: () => void) => (
  <ListItem
    trailing={attributes.right_icon && <CachedUrlImage url={attributes.right_icon} width={20} height={20} />}
    onPress={onPress}
  >
    {header(attributes)}
    {selectedText(attributes, { text })}
  </ListItem>
)

const header = textLine('header_text', { style: 'caption2', ellipsis: true })
const selectedText = textLine('bottom_text', { style: 'caption4', color: 'grayContentB', ellipsis: true })
