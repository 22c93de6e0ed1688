import { use, useMemo, useState } from 'react'
import { equals } from '../../../records'
import type { ComponentConfig } from '../../engine/component'
import { findEvent } from '../../engine/component-event'
import { isForm, PageFilterContext } from '../../engine/page-filter'
import { toParameter } from '../../engine/to-parameter'
import { useFormField } from '../../engine/use-form-field'
import { useSdui } from '../../engine/use-sdui'
import type { WidgetProps } from '../../engine/widget-props'
import type { ChipGroupComponent, ChipItem } from './chip-group-component'
import styles from './chip-group-widget.module.css'
import { SduiChip } from './sdui-chip'

/** Selectable chips that can filter the page. With a `form_id`, they are also a form field. */
export const ChipGroupWidget = (group: WidgetProps<ChipGroupComponent>) =>
  group.attributes.form_id ? <FormChips {...group} /> : <FilterChips {...group} />

function FormChips({ id, attributes, events }: WidgetProps<ChipGroupComponent>) {
  const isSingle = attributes.mode === 'single'
  const toFieldValue = (selection: readonly unknown[]) =>
    isSingle || selection.length === 0 ? selection[0] : selection
  const toSelection = (value: unknown) => (value === undefined ? [] : isSingle ? [value] : [value].flat())
  const isOption = (value: unknown) => attributes.chips.some(chip => equals(chip.value, value))
  const [field, form] = useFormField(id, attributes, toFieldValue(useInitialSelection(attributes)), {
    validate: value => (toSelection(value).every(isOption) ? value !== undefined : undefined),
    getEvents: () => [findEvent(events)],
  })
  if (!field.visible) return null

  const selection = toSelection(field.value)
  const select = (selection: readonly unknown[]) =>
    form.change(id, { value: toFieldValue(selection), listEvents: events })
  return <Chips attributes={attributes} selection={selection} onSelect={select} />
}

function FilterChips({ attributes }: WidgetProps<ChipGroupComponent>) {
  const [selection, select] = useState(useInitialSelection(attributes))
  return <Chips attributes={attributes} selection={selection} onSelect={select} />
}

/** Returns the active filter values of the page, or the preselected ones if there are none. */
function useInitialSelection(attributes: ChipGroupComponent['attributes']): readonly unknown[] {
  const { view } = useSdui()
  const { content, initialFilter } = use(PageFilterContext)
  return useMemo(() => {
    const { chips, mode, form_id } = attributes
    const { filter = initialFilter } = view.getState()
    const activeFilters = canFilter(attributes, content)
      ? chips.filter(({ value }) => filter?.includes(toParameter(value)))
      : []
    const preselected = activeFilters.length > 0 ? activeFilters : chips.filter(({ toggled }) => toggled)
    const selected = preselected.length > 0 || !form_id ? preselected : chips.slice(0, 1) // in a form, one chip is always selected
    return (mode === 'single' ? selected.slice(0, 1) : selected).map(({ value }) => value)
  }, [attributes, view, content, initialFilter])
}

/** On a page with a form, chips are inputs and don't filter the content. */
const canFilter = ({ is_filterable }: ChipGroupComponent['attributes'], pageContent: readonly ComponentConfig[]) =>
  is_filterable && !isForm(pageContent)

interface ChipsProps {
  readonly attributes: ChipGroupComponent['attributes']
  readonly selection: readonly unknown[]
  readonly onSelect: (selection: readonly unknown[]) => void
}

function Chips({ attributes, selection, onSelect }: ChipsProps) {
  const { chips, mode, is_grid_view, horizontal_padding, vertical_padding } = attributes
  const sdui = useSdui()
  const { content } = use(PageFilterContext)
  const isSelected = ({ value }: ChipItem) => selection.some(selected => equals(selected, value))

  const press = (chip: ChipItem) => {
    const others = mode === 'single' ? [] : selection.filter(value => !equals(value, chip.value))
    const selected = mode !== 'single' && isSelected(chip) ? others : [chip.value, ...others]
    onSelect(selected)
    if (canFilter(attributes, content)) sdui.view.setState({ filter: selected.map(value => toParameter(value)) })
    return (
      is_grid_view &&
      chip.event &&
      sdui.getHandler({ events: [chip.event] }, { type: chip.event.type, key: `chip ${toParameter(chip.value)}` })?.()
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
      {chips.map((chip, index) => (
        <SduiChip
          // biome-ignore lint/suspicious/noArrayIndexKey: values may repeat, and the order never changes
          key={index}
          chip={chip}
          colors={attributes}
          selected={isSelected(chip)}
          onPress={() => press(chip)}
        />
      ))}
    </div>
  )
}
