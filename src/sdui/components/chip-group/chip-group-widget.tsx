import { use, useMemo, useState } from 'react'
import { equals, formatValue } from '../../../records'
import { isForm } from '../../actions/filter'
import type { ComponentConfig } from '../../component-config'
import { eventOf } from '../../events/component-event'
import { useFormField } from '../../forms/use-form-field'
import { CurrentPageFilter } from '../../page/page-filter'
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
  const selectionOf = (value: unknown) => (value === undefined ? [] : isSingle ? [value] : [value].flat())
  const isOffered = (value: unknown) => attributes.chips.some(chip => equals(chip.value, value))
  const [field, form] = useFormField(id, attributes, sentValue(useFirstSelection(attributes)), {
    validate: value => (selectionOf(value).every(isOffered) ? value !== undefined : undefined),
    eventsOf: () => [eventOf(events)],
  })
  if (!field.visible) return null

  const selection = selectionOf(field.value)
  const select = (selection: readonly unknown[]) => {
    form.change(id, { value: sentValue(selection), valid: selection.length > 0 })
    form.proceed(eventOf(events), id)
  }
  return <Chips attributes={attributes} selection={selection} onSelect={select} />
}

function FreeChips({ attributes }: WidgetProps<ChipGroupComponent>) {
  const [selection, select] = useState(useFirstSelection(attributes))
  return <Chips attributes={attributes} selection={selection} onSelect={select} />
}

/** The chips by which the page is filtered already, or else those that are marked. */
function useFirstSelection(attributes: ChipGroupComponent['attributes']): readonly unknown[] {
  const { view } = useSdui()
  const { content, start } = use(CurrentPageFilter)
  return useMemo(() => {
    const { chips, mode, form_id } = attributes
    const { filter = start } = view.getState()
    const filtering = canFilter(attributes, content)
      ? chips.filter(({ value }) => filter?.includes(formatValue(value)))
      : []
    const marked = filtering.length > 0 ? filtering : chips.filter(({ toggled }) => toggled)
    const chosen = marked.length > 0 || !form_id ? marked : chips.slice(0, 1) // a form has an answer from the start
    return (mode === 'single' ? chosen.slice(0, 1) : chosen).map(({ value }) => value)
  }, [attributes, view, content, start])
}

/** Among the inputs of a form, chips are one of its questions. */
const canFilter = ({ is_filterable }: ChipGroupComponent['attributes'], content: readonly ComponentConfig[]) =>
  is_filterable && !isForm(content)

interface ChipsProps {
  readonly attributes: ChipGroupComponent['attributes']
  readonly selection: readonly unknown[]
  readonly onSelect: (selection: readonly unknown[]) => void
}

function Chips({ attributes, selection, onSelect }: ChipsProps) {
  const { chips, mode, is_grid_view, horizontal_padding, vertical_padding } = attributes
  const sdui = useSdui()
  const { content } = use(CurrentPageFilter)
  const isSelected = ({ value }: ChipItem) => selection.some(selected => equals(selected, value))

  const press = (chip: ChipItem) => {
    const others = mode === 'single' ? [] : selection.filter(value => !equals(value, chip.value))
    const chosen = mode !== 'single' && isSelected(chip) ? others : [chip.value, ...others]
    onSelect(chosen)
    if (canFilter(attributes, content)) sdui.view.setState({ filter: chosen.map(value => formatValue(value)) })
    return (
      is_grid_view &&
      chip.event &&
      sdui.handlerOf([chip.event], undefined, chip.event.type, `chip ${formatValue(chip.value)}`)?.()
    )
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
