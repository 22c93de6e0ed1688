import type { ReactNode, Ref } from 'react'
import { useCopy } from '../../copies/use-copy'
import { DsButton } from '../../design-system/button/ds-button'
import { CloseButton } from '../../design-system/icon-button/close-button'
import { CachedUrlImage } from '../../design-system/image/cached-url-image'
import { SheetContainer } from '../../design-system/sheet/sheet-container'
import { refetchOnReturn } from '../../host-bridge/device'
import { sendToHost } from '../../host-bridge/host-messages'
import { BillPaymentsDetailSheetModuleCopies } from './copies'
import styles from './status-detail-sheet.module.css'

interface Props {
  /** None closes the sheet. */
  readonly details: { iconUrl: string; title: string; amount: string; status: StatusLabel | undefined } | undefined
  readonly onClose: () => void
  readonly closeButton?: boolean
  readonly children: ReactNode
  /** Stays within reach, however long the sheet is. */
  readonly button: ReactNode
  /** All that it says, without its button. */
  readonly ref?: Ref<HTMLDivElement>
}

export interface StatusLabel {
  readonly text: string
  readonly color: string
}

/** A payment or a bill in full: whose it is, how much, how it stands, and what else is known. */
export function StatusDetailSheet({ details: of, onClose, closeButton, children, button, ref }: Props) {
  return (
    <SheetContainer
      floating
      open={of !== undefined}
      onClose={onClose}
      label={of?.title}
      horizontalPadding={0}
      verticalPadding={0}
    >
      {of && (
        <>
          <div ref={ref} className={styles.detail}>
            {closeButton && (
              <div className={styles.close}>
                <CloseButton onPress={onClose} />
              </div>
            )}
            <CachedUrlImage url={of.iconUrl} width={96} height={96} />
            <h2 className={styles.title}>{of.title}</h2>
            <p className={styles.amount} style={{ '--letters': of.amount.length }}>
              {of.amount}
            </p>
            {of.status && (
              <p className={styles.status} style={{ color: of.status.color }}>
                {of.status.text}
              </p>
            )}
            <div className={styles.body}>{children}</div>
          </div>
          <div className={styles.bottom}>{button}</div>
        </>
      )}
    </SheetContainer>
  )
}

export const HelpButton = ({ children }: { children: string }) => (
  <DsButton icon="transactionReport3" iconFirst onPress={() => refetchOnReturn(sendToHost('goToSupport'))}>
    {children}
  </DsButton>
)

/** How a payment ended, or that it still runs. What isn't known isn't said: it could read as paid. */
export function useStatusLabel(status: string | undefined): StatusLabel | undefined {
  const copy = useCopy(BillPaymentsDetailSheetModuleCopies)
  const pending = { text: copy.statusPending, color: 'var(--warningText)' }
  const rejected = { text: copy.statusRejected, color: 'var(--errorText)' }
  const labels: Readonly<Record<string, StatusLabel>> = {
    CREATED: pending,
    PENDING: pending,
    APPROVED: { text: copy.statusApproved, color: 'var(--positiveText)' },
    REJECTED: rejected,
    CANCELED: rejected,
    SERVER_ERROR: rejected,
  }
  return status === undefined ? undefined : labels[status]
}
