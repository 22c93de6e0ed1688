import { useState } from 'react'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import type { IconName } from '../../../design-system/icons/icon-names'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { OptionList } from '../../../design-system/sheet/option-list'
import { SheetContainer } from '../../../design-system/sheet/sheet-container'

interface Props {
  readonly label: string
  readonly options: readonly string[]
  readonly selectedIndex: number
  readonly onSelect: (index: number) => void
  readonly sheet: { readonly title: string; readonly overline: string }
  readonly icon: IconName
  readonly opensWithOneOption: boolean
  readonly divider?: boolean
}

/** Shows the selected option. Pressing the cell opens a sheet with all options. */
export function PickerCell({
  label,
  options,
  selectedIndex,
  onSelect,
  sheet,
  icon,
  opensWithOneOption,
  divider = false,
}: Props) {
  const [isOpen, setIsOpen] = useState(false)
  const close = () => setIsOpen(false)
  const canOpen = opensWithOneOption || options.length > 1

  return (
    <>
      <ListItem
        divider={divider}
        leading={<DsIcon name="calendar" />}
        trailing={canOpen && <DsIcon name={icon} />}
        onPress={canOpen ? () => setIsOpen(true) : undefined}
      >
        <ListItemText kind="lineTwo" maxLines={1}>
          {label}
        </ListItemText>
        <ListItemText maxLines={1}>{options[selectedIndex]}</ListItemText>
      </ListItem>
      <SheetContainer open={isOpen} onClose={close} floating closeButton {...sheet}>
        <OptionList
          options={options}
          selectedIndex={selectedIndex}
          onSelect={index => {
            onSelect(index)
            close()
          }}
        />
      </SheetContainer>
    </>
  )
}
