import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { ScaledPageCarousel } from '../../../design-system/carousel/scaled-page-carousel'
import { SkeletonCarouselPlaceholder } from '../../../design-system/carousel/skeleton-carousel-placeholder'
import { RemoteAssetImage } from '../../../design-system/image/remote-asset-image'
import { TaggedRichText } from '../../../design-system/text/tagged-rich-text'
import { AsyncView } from '../../../screen-kit/async-view'
import { shareScreenshot, useScreenshotRef } from '../../../screen-kit/capture/screenshot'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import { useMarket } from '../market'
import type { RewardsInfoItemModel } from './records'
import styles from './referral-cards.module.css'
import { useReferralsMarket } from './referrals-market'
import { referralCards } from './requests'

/** A carousel of invitations that the user can share as images. */
export const ReferralCards = ({ code }: { code: string }) => (
  <AsyncView
    query={useBackendQuery(referralCards(useMarket()))}
    loading={
      <div className={styles.loading}>
        <SkeletonCarouselPlaceholder />
      </div>
    }
    renderError={() => null}
  >
    {({ cards }) => cards.length > 0 && <Carousel cards={cards} code={code} />}
  </AsyncView>
)

function Carousel({ cards, code }: { cards: readonly RewardsInfoItemModel[]; code: string }) {
  const { track } = useMarket()
  const copy = useCopy(useReferralsMarket().homeCopies)
  const carousel = useScreenshotRef<HTMLDivElement>()
  const [current, setCurrent] = useState(0)
  const [isCapturing, setCapturing] = useState(false)

  const shareCard = async () => {
    const card = carousel.current?.querySelectorAll<HTMLElement>('[data-card]')[current] ?? null
    const eventParams = { CARD_TYPE: cards[current]?.imageId ?? '' }
    setCapturing(true)
    await shareScreenshot(card, copy.carouselSaved, {
      renderDelay: 150,
      scale: 4,
      onCaptured: () => void track('ZELP_REWARDS_REFERRAL_SHARE_BUTTON_SUBMITTED', eventParams),
    })
    setCapturing(false)
  }

  return (
    <>
      <div ref={carousel} className={styles.carousel}>
        <ScaledPageCarousel label={copy.carouselShare} pageWidth={0.55} onPageChange={setCurrent}>
          {Array.from(cards.entries(), ([index, card]) => (
            <Card key={index} card={card} code={code} />
          ))}
        </ScaledPageCarousel>
      </div>
      <DsButton loading={isCapturing} onPress={code ? shareCard : undefined}>
        {copy.carouselShare}
      </DsButton>
    </>
  )
}

const Card = ({ card, code }: { card: RewardsInfoItemModel; code: string }) => (
  <div className={styles.frame}>
    <div data-card className={styles.card}>
      <RemoteAssetImage assetKey={card.imageId} backdrop fit="cover" />
      <h3 data-align={useReferralsMarket().cardTitleAlign}>{card.title}</h3>
      <p>
        <TaggedRichText text={card.description} />
      </p>
      <p className={styles.legend}>{card.legend}</p>
      {code && <strong className={styles.code}>{code}</strong>}
    </div>
  </div>
)
