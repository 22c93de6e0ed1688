import type { ComponentProps } from 'react'
import { useCopy } from '../../copies/use-copy'
import { AsyncView } from '../../screen-kit/async-view'
import { PageErrorView } from '../../screen-kit/error-view'
import { MissionsCopies } from './copies'

/** What a page of missions or promotions has loaded. */
export const OffersView = <T,>(view: Omit<ComponentProps<typeof AsyncView<T>>, 'failed'>) => (
  <AsyncView {...view} renderError={retry => <OffersErrorView retry={retry} />} />
)

/** Their own words for that something has failed, which the earlier home has too. */
export const OffersErrorView = (failure: Pick<ComponentProps<typeof PageErrorView>, 'mutation' | 'retry'>) => (
  <PageErrorView texts={useCopy(MissionsCopies)} {...failure} />
)
