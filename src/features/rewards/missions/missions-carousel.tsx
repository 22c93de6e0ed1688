import { DsCard } from '../../../design-system/card/ds-card'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { TaggedRichText } from '../../../design-system/text/tagged-rich-text'
import { colorForToken } from '../../../design-system/tokens/colors'
import { AsyncView } from '../../../screen-kit/async-view'
import { useFlowState } from '../../../screen-kit/navigation/use-flow-state'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import { HomeCarousel, HomeCarouselSkeleton } from '../home-carousel'
import { cardBackgroundColor, parseColorPair } from '../offer-colors'
import { TagPill } from '../tag-pill'
import { acceptedMissions } from './accepted-missions'
import styles from './missions-carousel.module.css'
import type { MissionCard } from './records'
import { missionsCarousel } from './requests'

/** A carousel of missions on the home page. The user earns cashback by completing them. */
export function MissionsCarousel() {
  const { page } = usePage()
  return (
    <AsyncView
      query={useBackendQuery(missionsCarousel())}
      loading={<HomeCarouselSkeleton width={128} height={210} />}
      renderError={() => null}
    >
      {({ title, missions, seeMoreText }) =>
        missions.length > 0 && (
          <HomeCarousel
            title={title}
            seeAll={
              seeMoreText
                ? { label: seeMoreText, onPress: () => page.open('cashback/missions', { transition: 'right' }) }
                : undefined
            }
          >
            {missions.map(mission =>
              mission.isEmptyState ? (
                <EmptyStateCard key={mission.id} mission={mission} />
              ) : (
                <Card
                  key={mission.id}
                  mission={mission}
                  onPress={() => page.open('cashback/missions/detail', { argument: mission.id, transition: 'right' })}
                />
              ),
            )}
          </HomeCarousel>
        )
      }
    </AsyncView>
  )
}

const cardStyle = ({ backgroundColor, borderColor }: MissionCard) => ({
  radius: 20,
  padding: 8,
  color: cardBackgroundColor(backgroundColor),
  borderColor: borderColor && colorForToken(borderColor),
})

const EmptyStateCard = ({ mission }: { mission: MissionCard }) => (
  <DsCard {...cardStyle(mission)}>
    <div className={styles.card}>
      <p className={styles.emptyText} style={{ color: colorForToken(mission.title.textColor) }}>
        <TaggedRichText text={mission.title.text} />
      </p>
    </div>
  </DsCard>
)

function Card({ mission, onPress }: { mission: MissionCard; onPress: () => void }) {
  const { id, title, description, imageUrl, lockIconUrl, tag, button } = mission
  const change = useFlowState(acceptedMissions, ({ tags }) => tags.get(id))
  return (
    <DsCard {...cardStyle(mission)} onPress={onPress}>
      <span className={styles.card}>
        <span className={styles.top}>
          {imageUrl && <CachedUrlImage url={imageUrl} width={112} height={74} radius={16} fit="cover" />}
          {tag && (
            <span className={styles.tag}>
              {/* The backend may still return the old tag. */}
              <TagPill tag={change?.before === tag.text ? tag.with({ text: change.after }) : tag} />
            </span>
          )}
          {lockIconUrl && (
            <span className={styles.lock}>
              <CachedUrlImage url={lockIconUrl} width={32} height={32} placeholderIcon="filledPadlockClose" />
            </span>
          )}
        </span>
        <b className={styles.title} style={{ color: colorForToken(title.textColor) }}>
          {title.text}
        </b>
        {description && (
          <span className={styles.description} style={{ color: colorForToken(description.textColor) }}>
            <TaggedRichText text={description.text} />
          </span>
        )}
        {button && <CardButtonLabel button={button} />}
      </span>
    </DsCard>
  )
}

/** Styled like a button, but not interactive: the user presses the whole card. */
function CardButtonLabel({ button }: { button: NonNullable<MissionCard['button']> }) {
  const { text, borderColor } = button
  const { textColor, backgroundColor } = parseColorPair(button.textColor, button.backgroundColor)
  const border = borderColor ? colorForToken(borderColor) : backgroundColor
  return (
    <span className={styles.button} style={{ color: textColor, background: backgroundColor, borderColor: border }}>
      {text}
    </span>
  )
}
