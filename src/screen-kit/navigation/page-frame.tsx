import { QueryClientProvider, useQuery } from '@tanstack/react-query'
import { useMemo } from 'react'
import { PageTexts, useCopy } from '../../copies/use-copy'
import { PageLoader } from '../../design-system/loader/page-loader'
import type { Press } from '../../design-system/press/use-press'
import { FailureCopies } from '../copies'
import { ErrorBoundary } from '../error-boundary'
import { FailureView } from '../failure-view'
import { exitOf, exitPage, stay } from './exit'
import { inputOf, pageQuery, screenQuery } from './load-page'
import type { Page } from './page'
import { CurrentPage } from './use-page'

/** The frame of every screen: its palette, its server data, its texts, and a way out when it fails. */
export function PageFrame({ page }: { page: Page }) {
  const texts = useCopy(page.route.failureCopies ?? FailureCopies)
  const failure = (retry: Press) => <FailureView texts={texts} retry={retry} exit={() => exitPage(page, 'error')} />

  return (
    <div data-palette={page.route.palette ?? 'light'} style={{ blockSize: '100%' }}>
      <QueryClientProvider client={page.queries}>
        <ErrorBoundary name={`Page ${page.options.row}`} fallback={failure}>
          <PageContent page={page} failure={failure} />
        </ErrorBoundary>
      </QueryClientProvider>
    </div>
  )
}

function PageContent({ page, failure }: { page: Page; failure: (retry: Press) => React.ReactNode }) {
  const input = inputOf(page)
  const { Loading } = useQuery(screenQuery(page)).data ?? {}
  const { data, isError, refetch } = useQuery(pageQuery(page))
  const context = useMemo(() => data && { page, country: data.country, user: data.user }, [data, page])

  if (isError) return failure(() => refetch())
  if (!data) {
    const leave = () => exitPage(page)
    return Loading ? <Loading onBack={leave} /> : <PageLoader onBack={exitOf(page) === stay ? undefined : leave} />
  }
  return (
    <CurrentPage value={context}>
      <PageTexts value={data.texts}>
        <data.Screen input={input} />
      </PageTexts>
    </CurrentPage>
  )
}
