import type { ComponentProps } from 'react'
import { useCopy } from '../../copies/use-copy'
import { AsyncView } from '../../screen-kit/async-view'
import { PageErrorView } from '../../screen-kit/error-view'
import { MissionsCopies } from './copies'

/** Renders the loaded data of a page with missions or promotions, or their error view. */
export const OffersView = <T,>(view: Omit<ComponentProps<typeof AsyncView<T>>, 'renderError'>) => (
  <AsyncView {...view} renderError={retry => <OffersErrorView retry={retry} />} />
)

/** The error view of missions, promotions and the classic home, with their own texts. */
export const OffersErrorView = (props: Pick<ComponentProps<typeof PageErrorView>, 'mutation' | 'retry'>) => (
  <PageErrorView texts={useCopy(MissionsCopies)} {...props} />
)
