import { useEffect, useState } from 'react'
import { equals, textOf } from '../../../records'
import { isForm } from '../../actions/filter'
import { eventOf } from '../../events/component-event'
import { useFormField } from '../../forms/use-form-field'
import { useSdui } from '../../use-sdui'
import type { WidgetProps } from '../../widget-props'
import type { ChipGroupComponent, ChipItem } from './chip-group-component'
import styles from './chip-group-widget.module.css'
import { SduiChip } from './sdui-chip'

/** Chips to choose from. What is chosen is the field's value, where the group is one, and may filter the page. */
export const ChipGroupWidget = (group: WidgetProps<ChipGroupComponent>) =>
  group.attributes.form_id ? <FormChips {...group} /> : <FreeChips {...group} />

function FormChips({ id, attributes, events }: WidgetProps<ChipGroupComponent>) {
  const isSingle = attributes.mode === 'single'
  const sentValue = (selection: readonly unknown[]) => (isSingle || selection.length === 0 ? selection[0] : selection)
  const [field, form] = useFormField(id, attributes, sentValue(firstSelection(attributes)))
  if (!field.visible) return null

  const selection = field.value === undefined ? [] : isSingle ? [field.value] : [field.value].flat()
  const select = (selection: readonly unknown[]) => {
    form.change(id, { value: sentValue(selection), valid: selection.length > 0 })
    form.proceed(eventOf(events))
  }
  return <Chips attributes={attributes} selection={selection} onSelect={select} />
}

function FreeChips({ attributes }: WidgetProps<ChipGroupComponent>) {
  const [selection, select] = useState(() => firstSelection(attributes))
  return <Chips attributes={attributes} selection={selection} onSelect={select} />
}

function firstSelection({ chips, mode }: ChipGroupComponent['attributes']): readonly unknown[] {
  const toggled = chips.filter(({ toggled }) => toggled).map(({ value }) => value)
  return mode === 'single' ? toggled.slice(0, 1) : toggled
}

interface ChipsProps {
  readonly attributes: ChipGroupComponent['attributes']
  readonly selection: readonly unknown[]
  readonly onSelect: (selection: readonly unknown[]) => void
}

function Chips({ attributes, selection, onSelect }: ChipsProps) {
  const { chips, mode, is_grid_view, is_filterable, horizontal_padding, vertical_padding } = attributes
  const page = useSdui()
  const isSelected = ({ value }: ChipItem) => selection.some(selected => equals(selected, value))
  const filter = (chip: ChipItem | undefined) => {
    const { components = [] } = page.view.getState()
    if (chip && is_filterable && !isForm(components)) page.view.setState({ filter: textOf(chip.value) })
  }

  useEffect(() => {
    // Later choices filter by themselves.
    if (page.view.getState().filter === undefined) filter(chips.find(isSelected) ?? chips[0])
  })

  const press = (chip: ChipItem) => {
    if (mode === 'single') onSelect([chip.value])
    else if (isSelected(chip)) onSelect(selection.filter(value => !equals(value, chip.value)))
    else onSelect([chip.value, ...selection])

    if (is_grid_view) return chip.event && page.handlerOf([chip.event], undefined, chip.event.type)?.()
    if (mode === 'single') filter(chip)
    return undefined
  }

  const { axis_count = 2, aspect_ratio = 3, cross_axis_spacing, main_axis_spacing } = attributes
  return (
    <div
      className={is_grid_view ? styles.grid : styles.strip}
      style={{
        paddingInline: horizontal_padding,
        paddingBlock: vertical_padding,
        ...(is_grid_view && {
          '--columns': axis_count,
          '--ratio': aspect_ratio,
          '--rowGap': `${main_axis_spacing}px`,
          '--columnGap': `${cross_axis_spacing}px`,
        }),
      }}
    >
      {chips.map((chip, place) => (
        <SduiChip
          // biome-ignore lint/suspicious/noArrayIndexKey: chips keep their places, and their values may repeat.
          key={place}
          chip={chip}
          colors={attributes}
          selected={isSelected(chip)}
          onPress={() => press(chip)}
        />
      ))}
    </div>
  )
}
