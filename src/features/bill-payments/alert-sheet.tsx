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

/**
 * Tells the user something that one button answers. To close the sheet is to stay as one is; so is to go on to another page, such as
 * when what was sent before comes to its end.
 */
export function AlertSheet({ open, title, description, buttonLabel, onPress, onClose }: Props) {
  const cover = useEffectEvent(onClose)
  useEffect(() => () => cover(), [])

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
