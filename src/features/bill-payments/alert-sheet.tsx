import { useEffect, useEffectEvent } from 'react'
import { DsButton } from '../../design-system/button/ds-button'
import { SheetButtons } from '../../design-system/sheet/sheet-buttons'
import { SheetContainer } from '../../design-system/sheet/sheet-container'
import styles from './alert-sheet.module.css'

interface Props {
  readonly open: boolean
  readonly title: string
  readonly description: string
  readonly buttonLabel: string
  readonly onPress: () => void
  readonly onClose: () => void
}

export function AlertSheet({ open, title, description, buttonLabel, onPress, onClose }: Props) {
  // Closes the sheet when the user leaves the page.
  const closeSheet = useEffectEvent(onClose)
  useEffect(() => () => closeSheet(), [])

  return (
    <SheetContainer open={open} onClose={onClose} title={title}>
      <p className={styles.description}>{description}</p>
      <SheetButtons>
        <DsButton
          onPress={() => {
            onClose()
            onPress()
          }}
        >
          {buttonLabel}
        </DsButton>
      </SheetButtons>
    </SheetContainer>
  )
}
