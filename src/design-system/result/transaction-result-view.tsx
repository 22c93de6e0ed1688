/*
 * Builds a receipt page from a status and the texts of the caller. The status selects an entry of
 * `statuses`, which supplies the default illustration, its placeholder, the text color and the
 * banner type; the caller can override the illustration and the colors. The amount, if there is
 * one, is the heading and takes the status into its accessible name; otherwise the status is the
 * heading. The only state is whether the page started as pending.
 */
import { type ReactNode, type Ref, useId, useState } from 'react'
import { currentCopyLanguage } from '../../copies/language'
import { DsButton } from '../button/ds-button'
import { CloseButton } from '../icon-button/close-button'
import { DsIconButton } from '../icon-button/ds-icon-button'
import { RemoteAssetImage } from '../image/remote-asset-image'
import { NotificationBanner } from '../notification-banner/notification-banner'
import type { PressHandler } from '../press/use-press'
import { fitOneLine } from '../text/fit-one-line'
import { color } from '../tokens/colors'
import { type Detail, DetailsCard } from './details-card'
import styles from './transaction-result-view.module.css'

export type TransactionStatus = keyof typeof statuses

interface TransactionResultViewProps {
  /** Ref to the part of the page that is visible in a shared screenshot. */
  ref?: Ref<HTMLElement>
  /** Name of a financial product, shown at the top. */
  brand?: string
  status: TransactionStatus
  /** Replaces the default illustration of the status. */
  imageKey?: string
  statusText: ReactNode
  statusColor?: string
  /**
   * An empty string counts as no amount: the amount is not rendered, and the status becomes the
   * heading.
   */
  amount?: string
  amountColor?: string
  serviceName?: ReactNode
  /** Explains why a transaction is pending or was rejected. */
  bannerText?: string
  /**
   * Ignored when children are given. Details without a value are not shown.
   */
  details?: readonly Detail[]
  /** Replaces the details. */
  children?: ReactNode
  primaryLabel: string
  primaryAction: PressHandler
  secondaryLabel?: string
  /**
   * Has an effect only together with secondaryLabel, because the label decides whether the second
   * button exists.
   */
  secondaryAction?: PressHandler
  onClose?: PressHandler
  /**
   * The share button is shown only if this handler is given, and the same holds for onClose and
   * the close button.
   */
  onShare?: PressHandler
}

/** Shows the result of a transaction, such as a payment or a transfer, with its amount and details. */
export function TransactionResultView({
  ref,
  brand,
  status,
  imageKey = statuses[status].imageKey,
  statusText,
  statusColor = statuses[status].ink,
  amount,
  amountColor = status === 'approved' ? 'var(--inkStrong)' : 'var(--quietText)',
  serviceName,
  bannerText,
  details = [],
  children,
  primaryLabel,
  primaryAction,
  secondaryLabel,
  secondaryAction,
  onClose,
  onShare,
}: TransactionResultViewProps) {
  // Undefined for an approved transaction, so bannerText is ignored there even if the caller
  // passes it.
  const { banner } = statuses[status]
  // useState keeps the value of the first render. If a page opens as pending and then changes to
  // approved, this stays true, so the status remains a live region and the new text is announced.
  // Deriving it from the current status would remove aria-live in the same render that changes the
  // text.
  const [wasPending] = useState(status === 'pending')
  const amountId = useId()
  const statusId = useId()
  // Keeps one h1 on the page: the amount if there is one, otherwise the status.
  const Status = amount ? 'p' : 'h1'

  // The action bar and the bottom buttons stay outside `main`, so they are not part of the element
  // that `ref` points to.
  return (
    <div className={styles.page}>
      <div className={styles.actions}>
        {onShare && (
          <DsIconButton
            icon="share2"
            label={shareLabels[currentCopyLanguage]}
            background="transparent"
            onPress={onShare}
          />
        )}
        {onClose && <CloseButton onPress={onClose} />}
      </div>
      <main ref={ref}>
        {brand && <p className={styles.brand}>{brand}</p>}
        <div className={styles.header}>
          <RemoteAssetImage
            assetKey={imageKey}
            width={96}
            height={96}
            placeholderIcon={statuses[status].icon}
            placeholderColor={color(statuses[status].color)}
          />
          <p className={styles.service}>{serviceName}</p>
          {amount && (
            <h1
              id={amountId}
              className={styles.amount}
              // A screen reader reads the heading first, and must say whether the transaction has succeeded.
              aria-labelledby={`${amountId} ${statusId}`}
              style={{ ...fitOneLine(amount), color: amountColor }}
            >
              {amount}
            </h1>
          )}
          <Status
            id={statusId}
            className={styles.status}
            // The heading already contains the first status, so only a later one is announced.
            aria-live={wasPending ? 'polite' : undefined}
            style={{ color: statusColor }}
          >
            {statusText}
          </Status>
        </div>
        {banner && bannerText && (
          <div className={styles.banner}>
            <NotificationBanner type={banner} icon="info" iconColor={color(statuses[status].color)}>
              {bannerText}
            </NotificationBanner>
          </div>
        )}
        <div className={styles.details}>{children ?? <DetailsCard className={styles.card} details={details} />}</div>
      </main>
      <div className={styles.buttons}>
        <DsButton onPress={primaryAction}>{primaryLabel}</DsButton>
        {secondaryLabel && (
          <DsButton variant="label" onPress={secondaryAction}>
            {secondaryLabel}
          </DsButton>
        )}
      </div>
    </div>
  )
}

/**
 * Each entry needs all five fields, because the component reads them without a fallback. An
 * undefined banner means that the status never shows one.
 */
const statuses = {
  pending: {
    imageKey: 'ZELPY-BILL-PAYMENTS-TRANSACTION-PENDING',
    icon: 'filledClock',
    color: 'foundationWarning',
    ink: 'var(--warningText)',
    banner: 'alert',
  },
  approved: {
    imageKey: 'ZELPY-BILL-PAYMENTS-TRANSACTION-APPROVED',
    icon: 'filledCheckCircle',
    color: 'foundationPositive',
    ink: 'var(--positiveText)',
    banner: undefined,
  },
  rejected: {
    imageKey: 'ZELPY-BILL-PAYMENTS-TRANSACTION-REJECTED',
    icon: 'filledCancel',
    color: 'foundationNegative',
    ink: 'var(--errorText)',
    banner: 'error',
  },
} as const

/**
 * Looked up by the current copy language, so a language added there needs a label here, too.
 */
const shareLabels = { es: 'Compartir', en: 'Share', pt: 'Compartilhar' }
