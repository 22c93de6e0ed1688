import { MonthNavigator, MonthNavigatorSkeleton } from './month-navigator'

const step = () => {}

export const BothWays = () => (
  <MonthNavigator title="Mayo 2025" previous={{ label: 'Abr', onPress: step }} next={{ label: 'Jun', onPress: step }} />
)

export const LastMonth = () => <MonthNavigator title="Junio 2025" previous={{ label: 'May', onPress: step }} />

export const NotYet = () => (
  <MonthNavigator title="Junio 2025" previous={{ label: 'May', onPress: step }} next={{ label: 'Jul' }} />
)

export const Skeleton = () => <MonthNavigatorSkeleton />
