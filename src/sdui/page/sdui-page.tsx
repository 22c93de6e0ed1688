import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'
import { useCopy } from '../../copies/use-copy'
import { showErrorAlert } from '../../host-bridge/alerts'
import { PageFailure } from '../../screen-kit/failure-view'
import { LoadingPage } from '../../screen-kit/loading-page'
import type { Page } from '../../screen-kit/navigation/page'
import { usePage } from '../../screen-kit/navigation/use-page'
import { SduiContent } from './sdui-content'
import { SduiPageController } from './sdui-page-controller'
import { addressOf, fetchPage, requestFromHost } from './sdui-request'
import { filled, type SduiEdition, type SduiPageInput, type SduiRequest } from './sdui-routes'

/** A page that the backend describes. Described anew, it changes in place; where that fails, it stays as it was. */
export default function SduiPage({ input: { edition, request } }: { input: SduiPageInput }) {
  const { page } = usePage()
  const copy = useCopy(edition.copies)
  const { data, isFetching, errorUpdatedAt, refetch } = useQuery({
    queryKey: ['sdui page'],
    queryFn: async ({ client, queryKey }) => {
      const asked = request ?? (await client.query<SduiRequest>(pathArguments(page, edition)))
      const sdui = page.keep('sdui', () => {
        const [path = '', query] = addressOf(asked).split('?', 2)
        const given = { ...Object.fromEntries(new URLSearchParams(query)), ...asked.body }
        const requests = { path, given, headers: { 'Mobile-API-Version': '3.0.1' } }
        return new SduiPageController(page, { api: edition.api, ...requests }, () =>
          client.refetchQueries({ queryKey }),
        )
      })
      return { root: await fetchPage(page, edition, asked), sdui }
    },
  })
  useEffect(() => {
    if (data && errorUpdatedAt) page.once(`failure at ${errorUpdatedAt}`, () => showErrorAlert(copy.errorMessage))
  }, [page, data, errorUpdatedAt, copy])

  const texts = {
    errorTitle: copy.title,
    errorSubtitle: copy.errorMessage,
    errorRetry: copy.tryAgain,
    errorExit: copy.exit,
  }
  const failure = <PageFailure texts={texts} retry={() => refetch()} />
  if (data) return <SduiContent {...data} failed={failure} />
  return isFetching ? <LoadingPage /> : failure
}

/** Asked for once a page. */
const pathArguments = (page: Page, edition: SduiEdition) => ({
  queryKey: ['path arguments'],
  queryFn: async () => filled(page, edition, await requestFromHost(edition)),
  staleTime: 'static' as const,
})
