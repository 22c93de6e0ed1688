import { useState } from 'react'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import type { IconName } from '../../../design-system/icons/icon-names'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { OptionList } from '../../../design-system/sheet/option-list'
import { SheetContainer } from '../../../design-system/sheet/sheet-container'

interface Props {
  readonly label: string
  readonly options: readonly string[]
  /** The place of the one that is chosen. */
  readonly selectedIndex: number
  readonly onSelect: (place: number) => void
  readonly sheet: { readonly title: string; readonly overline: string }
  readonly icon: IconName
  readonly opensWithOneOption: boolean
  readonly divider?: boolean
}

/** What is chosen; a press opens a sheet with what else there is. */
export function PickerCell({
  label,
  options,
  selectedIndex: chosen,
  onSelect: onPick,
  sheet,
  icon,
  opensWithOneOption: picksFromOne,
  divider = false,
}: Props) {
  const [isOpen, setIsOpen] = useState(false)
  const close = () => setIsOpen(false)
  const canPick = picksFromOne || options.length > 1

  return (
    <>
      <ListItem
        divider={divider}
        leading={<DsIcon name="calendar" />}
        trailing={canPick && <DsIcon name={icon} />}
        onPress={canPick ? () => setIsOpen(true) : undefined}
      >
        <ListItemText kind="lineTwo" maxLines={1}>
          {label}
        </ListItemText>
        <ListItemText maxLines={1}>{options[chosen]}</ListItemText>
      </ListItem>
      <SheetContainer open={isOpen} onClose={close} floating closeButton {...sheet}>
        <OptionList
          options={options}
          chosen={chosen}
          onChoose={place => {
            onPick(place)
            close()
          }}
        />
      </SheetContainer>
    </>
  )
}
