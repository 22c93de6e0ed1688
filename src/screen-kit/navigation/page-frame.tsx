import { QueryClientProvider, useQuery } from '@tanstack/react-query'
import { useMemo } from 'react'
import { TranslationsContext, useCopy } from '../../copies/use-copy'
import { PageLoader } from '../../design-system/loader/page-loader'
import type { RetryHandler } from '../../design-system/press/tap-tracker'
import { PageErrorCopies } from '../copies'
import { ErrorBoundary } from '../error-boundary'
import { ErrorView } from '../error-view'
import { getPlaceholderData } from '../placeholder-data'
import { getInput, pageQuery, screenQuery } from './load-page'
import type { Page } from './page'
import { PageContext } from './use-page'

/** Renders a page: its screen, or a loading or error view. Provides the color palette, the query client and the translations. */
export function PageFrame({ page }: { page: Page }) {
  const texts = useCopy(page.route.errorCopies ?? PageErrorCopies)
  const renderError = (retry: RetryHandler) => <ErrorView texts={texts} retry={retry} exit={() => page.exit()} />

  return (
    <div data-palette={page.route.palette ?? 'light'} style={{ blockSize: '100%' }}>
      <QueryClientProvider client={page.queryClient}>
        <ErrorBoundary name={`Page ${page.options.routeName}`} fallback={renderError}>
          <PageContent page={page} renderError={renderError} />
        </ErrorBoundary>
      </QueryClientProvider>
    </div>
  )
}

function PageContent({ page, renderError }: { page: Page; renderError: (retry: RetryHandler) => React.ReactNode }) {
  const input = getInput(page)
  const { Loading } = useQuery(screenQuery(page)).data ?? {}
  const query = pageQuery(page)
  const placeholderData = getPlaceholderData(page.queryClient, query.queryKey)
  const { data, isError, refetch } = useQuery({ ...query, placeholderData })
  const context = useMemo(() => data && { page, country: data.country, user: data.user }, [data, page])

  if (isError) return renderError(() => refetch())
  if (!data) {
    const goBack = () => page.goBack()
    return Loading ? (
      <Loading onBack={goBack} />
    ) : (
      <PageLoader onBack={page.route.back === 'disabled' ? undefined : goBack} />
    )
  }
  return (
    <PageContext value={context}>
      <TranslationsContext value={data.texts}>
        <data.Screen input={input} />
      </TranslationsContext>
    </PageContext>
  )
}
