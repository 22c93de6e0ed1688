import type { ComponentProps } from 'react'
import { DsButton } from '../button/ds-button'
import type { PressHandler } from '../press/use-press'
import { SheetButtons } from './sheet-buttons'
import { SheetContainer } from './sheet-container'

interface ConfirmationSheetProps extends ComponentProps<typeof SheetContainer> {
  readonly confirmLabel: string | undefined
  /** Called when the user confirms, after `onClose`. */
  readonly onConfirm?: PressHandler
  /** Text of a second button, which only closes the sheet. */
  readonly cancelLabel?: string
  /** Shows the confirm button in red, for actions that delete something. */
  readonly destructive?: boolean
  /** Shows the buttons side by side, with the confirm button last. */
  readonly horizontal?: boolean
}

/** A sheet that informs the user or asks for confirmation. Both buttons close it. */
export function ConfirmationSheet({
  confirmLabel,
  onConfirm,
  cancelLabel,
  destructive,
  horizontal,
  children,
  ...sheet
}: ConfirmationSheetProps) {
  const confirm = () => {
    sheet.onClose()
    return onConfirm?.()
  }
  const cancelButton = cancelLabel !== undefined && (
    <DsButton variant={horizontal ? 'secondary' : 'label'} onPress={sheet.onClose}>
      {cancelLabel}
    </DsButton>
  )

  return (
    <SheetContainer {...sheet}>
      {children}
      <SheetButtons horizontal={horizontal}>
        {horizontal && cancelButton}
        <DsButton destructive={destructive} onPress={confirm}>
          {confirmLabel}
        </DsButton>
        {!horizontal && cancelButton}
      </SheetButtons>
    </SheetContainer>
  )
}
