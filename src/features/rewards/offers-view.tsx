import type { ComponentProps } from 'react'
import { useCopy } from '../../copies/use-copy'
import type { RetryHandler } from '../../design-system/press/tap-tracker'
import { AsyncView } from '../../screen-kit/async-view'
import { PageErrorView } from '../../screen-kit/error-view'
import { MissionsCopies } from './copies'

/** An `AsyncView` with the error texts of missions and promotions. */
export const OffersView = <T,>(props: Omit<ComponentProps<typeof AsyncView<T>>, 'renderError'>) => (
  <AsyncView {...props} renderError={retry => <OffersErrorView retry={retry} />} />
)

/** The error view of missions and promotions. */
export const OffersErrorView = ({ retry }: { retry: RetryHandler }) => (
  <PageErrorView texts={useCopy(MissionsCopies)} retry={retry} />
)
