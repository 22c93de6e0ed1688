import { DsDivider } from '../divider/ds-divider'
import { SkeletonListItem } from '../list-item/list-item'
import { HeadingSkeleton, SkeletonBox, SkeletonBoxList, SkeletonList, SkeletonPanel } from './skeleton'

export const Box = () => <SkeletonBox width={200} height={32} />

export const Panel = () => (
  <SkeletonPanel>
    <SkeletonBox height={120} />
    <SkeletonListItem leading />
    <SkeletonListItem leading />
  </SkeletonPanel>
)

export const List = () => (
  <SkeletonList separator={<DsDivider />}>
    <SkeletonListItem leading lines={3} />
  </SkeletonList>
)

export const Boxes = () => (
  <>
    <SkeletonBoxList count={3} height={48} spacing={8} />
    <SkeletonBoxList count={4} width={140} height={100} spacing={16} horizontal />
  </>
)

export const Heading = () => <HeadingSkeleton />
