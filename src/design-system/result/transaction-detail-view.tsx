/*
 * Arranges one transaction from top to bottom: back button, image, three lines of text, banner,
 * details and an optional extra card, with an optional button below this content. It keeps no
 * state: texts, colors and handlers come from the caller, and DetailsCard decides which details
 * are visible.
 */
import type { ReactNode } from 'react'
import { DsButton } from '../button/ds-button'
import { DsCard } from '../card/ds-card'
import { CloseButton } from '../icon-button/close-button'
import { DsIcon } from '../icons/ds-icon'
import type { IconName } from '../icons/icon-names'
import { CachedUrlImage } from '../image/cached-url-image'
import { NotificationBanner } from '../notification-banner/notification-banner'
import type { PressHandler } from '../press/use-press'
import { type Detail, DetailsCard } from './details-card'
import styles from './transaction-detail-view.module.css'

interface TransactionDetailViewProps {
  imageUrl: string
  /**
   * Does more than color the area behind the image: it also selects the size and the fit of the
   * image.
   */
  imageBackgroundColor?: string
  heading: ColoredText
  amount: ColoredText
  caption: ColoredText
  banner?: { text: string; iconColor?: string; color?: string; textColor?: string }
  /**
   * Rows without a value are left out, and if none remains, DetailsCard renders nothing, so an
   * empty array is fine.
   */
  details: readonly Detail[]
  /** Shown in a separate card below the details. */
  children?: ReactNode
  bottomButton?: { label: string; icon: IconName; onPress: PressHandler }
  onClose: PressHandler
}

/**
 * Without a color, the inline style sets nothing and the color of the stylesheet or the parent
 * applies.
 */
interface ColoredText {
  text: string
  color?: string
}

/** A page with the details of a cashback transaction. */
export function TransactionDetailView({
  imageUrl,
  imageBackgroundColor,
  heading,
  amount,
  caption,
  banner,
  details,
  children,
  bottomButton,
  onClose,
}: TransactionDetailViewProps) {
  // With a background color, the image is 64 wide and high and has the fit 'none', which leaves a
  // colored area around it if the container is larger. Without one, it is 96 and has the fit
  // 'contain'.
  const size = imageBackgroundColor ? 64 : 96

  // The wrapper of the banner is rendered even without a banner, whereas the extra card and the
  // bottom area disappear completely when their props are missing.
  return (
    <div className={styles.page}>
      <div className={styles.content}>
        <CloseButton back className={styles.close} onPress={onClose} />
        <div className={styles.image} style={{ background: imageBackgroundColor }}>
          <CachedUrlImage url={imageUrl} width={size} height={size} fit={imageBackgroundColor ? 'none' : 'contain'} />
        </div>
        <h1 className={styles.heading} style={{ color: heading.color }}>
          {heading.text}
        </h1>
        <p className={styles.amount} style={{ color: amount.color }}>
          {amount.text}
        </p>
        <p className={styles.caption} style={{ color: caption.color }}>
          {caption.text}
        </p>
        <div className={styles.banner}>
          {banner && (
            <NotificationBanner
              icon={<DsIcon name="info" color={banner.iconColor} />}
              backgroundColor={banner.color}
              textColor={banner.textColor}
            >
              {banner.text}
            </NotificationBanner>
          )}
        </div>
        <DetailsCard large className={styles.card} details={details} />
        {children && (
          <DsCard className={styles.card} borderColor="var(--coreBordersBorderTransparent)" padding="12px 0">
            {children}
          </DsCard>
        )}
      </div>
      {bottomButton && (
        <div className={styles.bottom}>
          <DsButton
            variant="secondary"
            icon={<DsIcon name={bottomButton.icon} />}
            iconFirst
            onPress={bottomButton.onPress}
          >
            {bottomButton.label}
          </DsButton>
        </div>
      )}
    </div>
  )
}
