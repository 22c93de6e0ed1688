import { QueryClientProvider, useQuery } from '@tanstack/react-query'
import { type ComponentType, useMemo } from 'react'
import { loadGatedCopies } from '../../copies/gated-copies'
import { translate } from '../../copies/host-translations'
import type { PageCopies } from '../../copies/keys'
import { PageTexts } from '../../copies/use-copy'
import { PageLoader } from '../../design-system/loader/page-loader'
import type { Press } from '../../design-system/press/use-press'
import { logError } from '../../host-bridge/logger'
import { appSession, currentCountry, currentUser } from '../../host-bridge/session'
import { ErrorBoundary } from '../error-boundary'
import { FailureView } from '../failure-view'
import { exitPage } from './exit'
import type { Page } from './page'
import { CurrentPage } from './use-page'

/** The frame of every screen: its palette, its server data, its texts, and a way out when it fails. */
export function PageFrame({ page }: { page: Page }) {
  const failure = (retry: Press) => <FailureView retry={retry} exit={() => exitPage(page, 'error')} />

  return (
    <div data-palette={page.route.palette ?? 'light'} style={{ blockSize: '100%' }}>
      <QueryClientProvider client={page.queries}>
        <ErrorBoundary name={`Page ${page.options.name}`} fallback={failure}>
          <PageContent page={page} failure={failure} />
        </ErrorBoundary>
      </QueryClientProvider>
    </div>
  )
}

function PageContent({ page, failure }: { page: Page; failure: (retry: Press) => React.ReactNode }) {
  const { route, options } = page
  const input = useMemo(() => route.input?.(options.given), [route, options])
  const { data, isError, refetch } = useQuery({
    queryKey: ['page'],
    staleTime: 'static', // what reloads the page's data leaves its texts alone
    queryFn: async () => {
      // What a page takes is what its row reads: the table of all modules checks it.
      const copies = typeof route.copies === 'function' ? route.copies(input as never) : route.copies
      const screen = route.screen() as Promise<{ default: ComponentType<{ input: unknown }> }>
      try {
        const [{ default: Screen }, session] = await Promise.all([screen, loadSession(copies)])
        return { Screen, ...session }
      } catch (error) {
        logError(`Page ${options.name}`, error)
        route.onFailure?.(page)
        throw error
      }
    },
  })
  const context = useMemo(() => data && { page, country: data.country, user: data.user }, [data, page])

  if (isError) return failure(() => refetch())
  if (!data) return <PageLoader />
  return (
    <CurrentPage value={context}>
      <PageTexts value={data.texts}>
        <data.Screen input={input} />
      </PageTexts>
    </CurrentPage>
  )
}

/** A page whose texts the host translates asks for the user and the country first, each anew. */
async function loadSession(pageCopies: PageCopies | Promise<PageCopies> | undefined) {
  const copies = await pageCopies
  if (copies?.kind === 'host') {
    const asked = [currentUser(), currentCountry(), translate(copies.tables, copies.copies)] as const
    const [user, country, texts] = await Promise.all(asked)
    return { user, country, texts }
  }
  if (copies) await loadGatedCopies(copies.copies, copies.remote)
  return { user: undefined, country: appSession.country, texts: new Map<string, string>() }
}
