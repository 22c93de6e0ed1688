import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { sduiColor } from '../tokens/sdui-color'
import type { CardBalanceComponentAttributes, CardImageSize } from './card-balance-component'
import styles from './card-balance-widget.module.css'

interface Props {
  readonly attributes: CardBalanceComponentAttributes
  readonly size: CardImageSize
}

/** The image of a payment card, with an icon on top. */
export function CardImagePart({ attributes, size }: Props) {
  const { card_url, card_overlay_url, card_overlay_tint_color, is_blocked, has_physical_card } = attributes
  const opacity = has_physical_card !== undefined ? 0.2 : is_blocked ? 0.5 : undefined

  return (
    <div className={styles.image}>
      {card_url && <CachedUrlImage url={card_url} {...sizes[size]} opacity={opacity} />}
      {card_overlay_url && (
        <span className={styles.overlay} style={{ background: sduiColor(card_overlay_tint_color || 'negative') }}>
          <CachedUrlImage url={card_overlay_url} width={20} height={20} />
        </span>
      )}
    </div>
  )
}

const sizes = {
  imageWithText: { width: 52, height: 72 },
  imageSmall: { width: 24, height: 42 },
  imageLarge: { width: 48, height: 85 },
}
