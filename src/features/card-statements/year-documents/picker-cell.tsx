import { useState } from 'react'
import { DsButton } from '../../../design-system/button/ds-button'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import type { IconName } from '../../../design-system/icons/icon-names'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { SheetContainer } from '../../../design-system/sheet/sheet-container'
import styles from './picker-cell.module.css'

interface Props {
  readonly label: string
  readonly value: string
  readonly options: readonly string[]
  readonly onPick: (index: number) => void
  readonly sheet: { readonly title: string; readonly overline: string }
  readonly icon: IconName
  readonly picksFromOne: boolean
  readonly divider?: boolean
}

/** What is chosen; a press opens a sheet with what else there is. */
export function PickerCell({ label, value, options, onPick, sheet, icon, picksFromOne, divider = false }: Props) {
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
        <ListItemText maxLines={1}>{value}</ListItemText>
      </ListItem>
      <SheetContainer open={isOpen} onClose={close} floating closeButton {...sheet}>
        <div className={styles.options}>
          {options.map((option, index) => (
            <DsButton
              key={option}
              variant="label"
              size="medium"
              onPress={() => {
                onPick(index)
                close()
              }}
            >
              {option}
            </DsButton>
          ))}
        </div>
      </SheetContainer>
    </>
  )
}
