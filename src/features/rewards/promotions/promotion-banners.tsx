import { DsButton } from '../../../design-system/button/ds-button'
import { DsCard } from '../../../design-system/card/ds-card'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { TaggedRichText } from '../../../design-system/text/tagged-rich-text'
import { colorForToken } from '../../../design-system/tokens/colors'
import type { NumericId } from '../../../records'
import { HorizontalCardList } from '../home-carousel'
import { cardBackgroundColor, parseColorPair } from '../offer-colors'
import styles from './promotion-banners.module.css'
import type { PromotionBannerItem } from './records'

interface Props {
  readonly banners: readonly PromotionBannerItem[]
  readonly onOpen: (id: NumericId) => void
}

/** A horizontal list of highlighted promotions. */
export const PromotionBanners = ({ banners, onOpen }: Props) => (
  <HorizontalCardList>
    {banners.map(({ id, logo, backgroundColor, shortDescription, shortDescriptionColor, button }) => (
      <DsCard key={id} className={styles.banner} radius={20} color={cardBackgroundColor(backgroundColor)}>
        <div className={styles.offer}>
          <p style={{ color: colorForToken(shortDescriptionColor) }}>
            <TaggedRichText text={shortDescription} />
          </p>
          <DsButton
            size="small"
            fitContent
            icon="filledChevronRight"
            {...parseColorPair(button.textColor, button.backgroundColor)}
            onPress={() => onOpen(id)}
          >
            {button.text}
          </DsButton>
        </div>
        <CachedUrlImage url={logo} width={120} fit="cover" />
      </DsCard>
    ))}
  </HorizontalCardList>
)
