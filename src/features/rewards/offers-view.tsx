import type { ComponentProps } from 'react'
import { useCopy } from '../../copies/use-copy'
import type { Press } from '../../design-system/press/use-press'
import { AsyncView } from '../../screen-kit/async-view'
import { PageFailure } from '../../screen-kit/failure-view'
import { MissionsCopies } from './copies'

/** What a page of missions or promotions has loaded. */
export const OffersView = <T,>(view: Omit<ComponentProps<typeof AsyncView<T>>, 'failed'>) => (
  <AsyncView {...view} failed={retry => <OffersFailure retry={retry} />} />
)

/** Their own words for that something has failed, which the earlier home has too. */
export const OffersFailure = ({ retry }: { retry: Press }) => (
  <PageFailure texts={useCopy(MissionsCopies)} retry={retry} />
)
