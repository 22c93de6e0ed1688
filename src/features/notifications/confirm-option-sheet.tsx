import { DsButton } from '../../design-system/button/ds-button'
import { NotificationBanner } from '../../design-system/notification-banner/notification-banner'
import { SheetButtons } from '../../design-system/sheet/sheet-buttons'
import { SheetContainer } from '../../design-system/sheet/sheet-container'
import styles from './confirm-option-sheet.module.css'
import type { NotificationOption } from './records'

interface Props {
  readonly option: NotificationOption | undefined
  readonly onSelect: (option: NotificationOption) => void
  readonly onClose: () => void
}

/** Asks the user to confirm the selected option. */
export function ConfirmOptionSheet({ option, onSelect, onClose }: Props) {
  return (
    <SheetContainer open={option !== undefined} onClose={onClose} floating label={option?.modal.title}>
      {option && (
        <>
          <h2 className={styles.title}>{option.modal.title}</h2>
          {option.modal.disclaimer && (
            <NotificationBanner type="alert" icon="info" iconColor="var(--warningStrong)">
              {option.modal.disclaimer}
            </NotificationBanner>
          )}
          <SheetButtons horizontal>
            <DsButton variant="secondary" onPress={onClose}>
              {option.modal.secondaryButton}
            </DsButton>
            <DsButton
              onPress={() => {
                onClose()
                onSelect(option)
              }}
            >
              {option.modal.primaryButton}
            </DsButton>
          </SheetButtons>
        </>
      )}
    </SheetContainer>
  )
}
