import { LinkButton } from '../../../design-system/button/link-button'
import { DsCard } from '../../../design-system/card/ds-card'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { usePress } from '../../../design-system/press/use-press'
import { TaggedRichText } from '../../../design-system/text/tagged-rich-text'
import { launchDeeplink, refetchOnReturn } from '../../../host-bridge/device'
import { AsyncView } from '../../../screen-kit/async-view'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import { HomeCarousel, HomeCarouselSkeleton } from '../home-carousel'
import styles from './promotions-carousel.module.css'
import type { PromotionItem } from './records'
import { promotionsCarousel } from './requests'

/** A carousel with promotions of partner companies. */
export function PromotionsCarousel() {
  const { page } = usePage()
  return (
    <AsyncView
      query={useBackendQuery(promotionsCarousel())}
      loading={<HomeCarouselSkeleton width={128} height={224} />}
      renderError={() => null}
    >
      {({ title, promotions, seeMoreText }) =>
        promotions.length > 0 && (
          <HomeCarousel
            title={title}
            seeAll={{ label: seeMoreText, onPress: () => page.open('cashback/promotions', { transition: 'right' }) }}
          >
            {promotions.map(promotion => (
              <Card key={promotion.id} promotion={promotion} />
            ))}
          </HomeCarousel>
        )
      }
    </AsyncView>
  )
}

function Card({ promotion: { id, logo, companyName, shortDescription, button } }: { promotion: PromotionItem }) {
  const { page } = usePage()
  const showPromotion = () => page.open('cashback/promotions', { argument: id, transition: 'right' })
  const press = usePress(showPromotion)

  return (
    <DsCard radius={20} padding={8} borderColor="var(--borderDefault)">
      <div className={styles.card}>
        <button type="button" className={styles.offer} onClick={press}>
          <CachedUrlImage url={logo} width={112} height={80} radius={20} fit="cover" />
          <span className={styles.name}>{companyName}</span>
          <span className={styles.description}>
            <TaggedRichText text={shortDescription} />
          </span>
        </button>
        {button && (
          <LinkButton
            className={styles.button}
            size="xsmall"
            borderColor="var(--borderDefault)"
            onPress={() => (button.deeplink ? refetchOnReturn(launchDeeplink(button.deeplink)) : showPromotion())}
          >
            {button.text}
          </LinkButton>
        )}
      </div>
    </DsCard>
  )
}
