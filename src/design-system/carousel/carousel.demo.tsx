import { DsCard } from '../card/ds-card'
import { ScaledPageCarousel } from './scaled-page-carousel'
import { SkeletonCarouselPlaceholder } from './skeleton-carousel-placeholder'

const friends = ['Invita a Lucía', 'Invita a Mateo', 'Invita a toda tu familia', 'Invita a tus vecinos']

export const Pages = () => (
  <div style={{ blockSize: 200 }}>
    <ScaledPageCarousel label="Invitaciones" pageWidth={0.55} initialPage={1}>
      {friends.map(friend => (
        <DsCard key={friend} color="var(--brandWeak)" padding="80px 16px">
          {friend}
        </DsCard>
      ))}
    </ScaledPageCarousel>
  </div>
)

export const Skeleton = () => <SkeletonCarouselPlaceholder />
