import type { ReactNode, Ref } from 'react'
import { useCopy } from '../../copies/use-copy'
import { DsButton } from '../../design-system/button/ds-button'
import { CloseButton } from '../../design-system/icon-button/close-button'
import { DsIcon } from '../../design-system/icons/ds-icon'
import { CachedUrlImage } from '../../design-system/image/cached-url-image'
import type { Press } from '../../design-system/press/use-press'
import { SheetContainer } from '../../design-system/sheet/sheet-container'
import { BillPaymentsDetailSheetModuleCopies } from './copies'
import styles from './status-detail-sheet.module.css'

interface Props {
  /** None closes the sheet. */
  readonly of: { iconUrl: string; title: string; amount: string; status: StatusLabel | undefined } | undefined
  readonly onClose: () => void
  readonly closeButton?: boolean
  readonly children: ReactNode
  readonly actionLabel: string
  /** The action leads to help. */
  readonly helps?: boolean
  readonly onAction: Press
  /** All that it says, without its button. */
  readonly ref?: Ref<HTMLDivElement>
}

export interface StatusLabel {
  readonly text: string
  readonly color: string
}

/** A payment or a bill in full: whose it is, how much, how it stands, and what else is known. */
export function StatusDetailSheet({ of, onClose, closeButton, children, actionLabel, helps, onAction, ref }: Props) {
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
            {closeButton && <CloseButton className={styles.close} onPress={onClose} />}
            <CachedUrlImage url={of.iconUrl} width={64} height={64} />
            <h2 className={styles.title}>{of.title}</h2>
            <p className={styles.amount}>{of.amount}</p>
            {of.status && (
              <p className={styles.status} style={{ color: of.status.color }}>
                {of.status.text}
              </p>
            )}
            <div className={styles.body}>{children}</div>
          </div>
          <div className={styles.bottom}>
            <DsButton
              onPress={onAction}
              icon={helps ? <DsIcon name="transactionReport3" color="currentColor" /> : undefined}
              iconFirst
            >
              {actionLabel}
            </DsButton>
          </div>
        </>
      )}
    </SheetContainer>
  )
}

/** How a payment ended, or that it still runs. What isn't known isn't said: it could read as paid. */
export function useStatusLabel(status: string | undefined): StatusLabel | undefined {
  const copy = useCopy(BillPaymentsDetailSheetModuleCopies)
  const pending = { text: copy.statusPending, color: 'var(--accentWarning)' }
  const rejected = { text: copy.statusRejected, color: 'var(--accentNegative)' }
  const labels: Readonly<Record<string, StatusLabel>> = {
    CREATED: pending,
    PENDING: pending,
    APPROVED: { text: copy.statusApproved, color: 'var(--accentPositive)' },
    REJECTED: rejected,
    CANCELED: rejected,
    SERVER_ERROR: rejected,
  }
  return status === undefined ? undefined : labels[status]
}
