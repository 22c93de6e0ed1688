import { useId, useState } from 'react'
import { DsDivider } from '../../../design-system/divider/ds-divider'
import { DsRadio } from '../../../design-system/selection/ds-radio'
import type { FieldChange } from '../../engine/form-fields'
import { getToggledIds } from '../../engine/form-fields'
import { textClass } from '../tokens/text-class'
import type { RadioGroupComponentAttributes, RadioOption } from './radio-group-component'
import styles from './radio-option-list.module.css'

interface Props {
  readonly attributes: RadioGroupComponentAttributes
  readonly value: unknown
  readonly onSelect: (change: FieldChange) => void
}

export function RadioOptionList({ attributes, value, onSelect }: Props) {
  const { options, vertical_margin, is_right_text, text_style, is_full_element_click } = attributes
  const name = useId()
  const [lastSelectedIndex, setLastSelectedIndex] = useState(() => options.findIndex(({ checked }) => checked))
  // Several options can have the same value, so the value alone doesn't identify the selected option.
  const selectedIndex =
    options[lastSelectedIndex]?.value === value
      ? lastSelectedIndex
      : value === ''
        ? -1
        : options.findIndex(option => option.value === value)

  const select = (option: RadioOption) => {
    setLastSelectedIndex(options.indexOf(option))
    const [event] = option.events ?? []
    const [previousEvent] = options[selectedIndex]?.events ?? []
    const toggledIds = getToggledIds(previousEvent, event)
    onSelect({ value: option.value, text: option.text, toggledIds, event, previousEvent })
  }

  // With a label, a tap anywhere on the row selects the option. With a div, only a tap on the radio button does.
  const Row = is_full_element_click ? 'label' : 'div'
  return options.map((option, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: values may repeat, and the order never changes
    <Row key={index} className={styles.option} style={vertical_margin ? { paddingBlock: vertical_margin } : undefined}>
      <span className={styles.row} data-text-first={!is_right_text || undefined}>
        <DsRadio name={name} label={option.text} checked={index === selectedIndex} onSelect={() => select(option)} />
        <span className={`${styles.text} ${textClass(text_style, 'primaryB', 'caption2')}`} aria-hidden="true">
          {option.text}
        </span>
      </span>
      {option.has_divider && (
        <span style={{ paddingBlock: option.vertical_padding }}>
          <DsDivider />
        </span>
      )}
    </Row>
  ))
}
