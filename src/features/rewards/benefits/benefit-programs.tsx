import { useState } from 'react'
import { DsButton } from '../../../design-system/button/ds-button'
import { DsCard } from '../../../design-system/card/ds-card'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { SheetContainer } from '../../../design-system/sheet/sheet-container'
import { TaggedRichText, withoutTags } from '../../../design-system/text/tagged-rich-text'
import { launchDeeplink, refetchOnReturn } from '../../../host-bridge/device'
import { AsyncView } from '../../../screen-kit/async-view'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import { HomeCarousel, HomeCarouselSkeleton } from '../home-carousel'
import { useMarket } from '../market'
import { cardBackgroundColor } from '../offer-colors'
import styles from './benefit-programs.module.css'
import type { RewardsOfferModel } from './records'
import { benefitPrograms } from './requests'

/** A carousel of benefits that partner companies offer to card holders. */
export function BenefitPrograms({ title }: { title: string }) {
  const market = useMarket()
  const [selected, setSelected] = useState<RewardsOfferModel>()
  const open = (program: RewardsOfferModel) => {
    market.track('ZELP_REWARDS_BENEFITS_SUBMITTED', { BENEFIT: String(program.id) })
    setSelected(program)
  }

  return (
    <AsyncView
      query={useBackendQuery(benefitPrograms(market))}
      loading={<HomeCarouselSkeleton width={143} height={187} />}
      renderError={() => null}
    >
      {({ programs }) =>
        programs.length > 0 && (
          <>
            <HomeCarousel title={title}>
              {programs.map((program, index) => (
                <ProgramCard key={program.id ?? index} program={program} onPress={() => open(program)} />
              ))}
            </HomeCarousel>
            <ProgramSheet program={selected} onClose={() => setSelected(undefined)} />
          </>
        )
      }
    </AsyncView>
  )
}

const ProgramCard = ({ program, onPress }: { program: RewardsOfferModel; onPress: () => void }) => (
  <DsCard className={styles.card} radius={20} color={cardBackgroundColor(program.backgroundColor)} onPress={onPress}>
    <span className={styles.title}>
      <TaggedRichText text={program.title} />
    </span>
    <span className={styles.thumbnail}>
      <CachedUrlImage url={program.thumbnail} width={159} height={159} placeholderIcon={null} />
    </span>
  </DsCard>
)

function ProgramSheet({ program, onClose }: { program: RewardsOfferModel | undefined; onClose: () => void }) {
  const { name } = useMarket()
  const openLink = () => {
    onClose()
    return name === 'mexico' && program?.buttonLink && refetchOnReturn(launchDeeplink(program.buttonLink))
  }
  return (
    <SheetContainer
      floating
      open={program !== undefined}
      label={program && withoutTags(program.title)}
      onClose={onClose}
    >
      {program && (
        <div className={styles.sheet}>
          <h2 className={styles.heading}>
            <TaggedRichText text={program.title} />
          </h2>
          <p>
            <TaggedRichText text={program.description} />
          </p>
          <p className={styles.legend} data-capitals={name === 'mexico' || undefined}>
            {program.legend}
          </p>
          <div className={styles.image}>
            <CachedUrlImage url={program.imageUrl} aspectRatio={1} />
          </div>
          <DsButton onPress={openLink}>{program.buttonText}</DsButton>
        </div>
      )}
    </SheetContainer>
  )
}
