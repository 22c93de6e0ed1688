import type { ComponentProps } from 'react'
import { useCopy } from '../../copies/use-copy'
import { AsyncView } from '../../screen-kit/async-view'
import { PageFailure } from '../../screen-kit/failure-view'
import { MissionsCopies } from './copies'

/** What a page of missions or promotions has loaded. */
export const OffersView = <T,>(view: Omit<ComponentProps<typeof AsyncView<T>>, 'failed'>) => (
  <AsyncView {...view} failed={retry => <OffersFailure retry={retry} />} />
)

/** Their own words for that something has failed, which the earlier home has too. */
export const OffersFailure = (failure: Pick<ComponentProps<typeof PageFailure>, 'mutation' | 'retry'>) => (
  <PageFailure texts={useCopy(MissionsCopies)} {...failure} />
)
