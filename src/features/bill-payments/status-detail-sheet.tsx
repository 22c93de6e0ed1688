import type { ReactNode, Ref } from 'react'
import { useCopy } from '../../copies/use-copy'
import { DsButton } from '../../design-system/button/ds-button'
import { CloseButton } from '../../design-system/icon-button/close-button'
import { CachedUrlImage } from '../../design-system/image/cached-url-image'
import { SheetContainer } from '../../design-system/sheet/sheet-container'
import { fitOneLine } from '../../design-system/text/fit-one-line'
import { refetchOnReturn } from '../../host-bridge/device'
import { sendToHost } from '../../host-bridge/host-messages'
import { BillPaymentsDetailSheetModuleCopies } from './copies'
import styles from './status-detail-sheet.module.css'

interface Props {
  /** The sheet is open while `details` is defined. */
  readonly details: { iconUrl: string; title: string; amount: string; status: StatusLabel | undefined } | undefined
  readonly onClose: () => void
  readonly closeButton?: boolean
  readonly children: ReactNode
  /** Always visible at the bottom of the sheet. */
  readonly button: ReactNode
  /** Ref to the content without the button, for screenshots. */
  readonly ref?: Ref<HTMLDivElement>
}

export interface StatusLabel {
  readonly text: string
  readonly color: string
}

/** Details of a payment or a bill: name, amount, status and further rows. */
export function StatusDetailSheet({ details, onClose, closeButton, children, button, ref }: Props) {
  return (
    <SheetContainer
      floating
      open={details !== undefined}
      onClose={onClose}
      label={details?.title}
      horizontalPadding={0}
      verticalPadding={0}
    >
      {details && (
        <>
          <div ref={ref} className={styles.detail}>
            {closeButton && (
              <div className={styles.close}>
                <CloseButton onPress={onClose} />
              </div>
            )}
            <CachedUrlImage url={details.iconUrl} width={96} height={96} />
            <h2 className={styles.title}>{details.title}</h2>
            <p className={styles.amount} style={fitOneLine(details.amount)}>
              {details.amount}
            </p>
            {details.status && (
              <p className={styles.status} style={{ color: details.status.color }}>
                {details.status.text}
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

/** Returns the label for a payment status, or undefined if the status is unknown. */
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
