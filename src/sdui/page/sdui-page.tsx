import { useQuery } from '@tanstack/react-query'
import { useCopy } from '../../copies/use-copy'
import { PageFailure } from '../../screen-kit/failure-view'
import { LoadingPage } from '../../screen-kit/loading-page'
import { usePage } from '../../screen-kit/navigation/use-page'
import { SduiContent } from './sdui-content'
import { SduiPageController } from './sdui-page-controller'
import { addressOf, fetchPage, requestFromHost } from './sdui-request'
import type { SduiEdition, SduiPageInput, SduiRequest } from './sdui-routes'

/** A page that the backend describes. Loaded anew, it begins anew. */
export default function SduiPage({ input: { edition, request } }: { input: SduiPageInput }) {
  const { page } = usePage()
  const copy = useCopy(edition.copies)
  const { data, isError, isFetching, refetch } = useQuery({
    queryKey: ['sdui page'],
    queryFn: async ({ client, queryKey }) => {
      client.getQueryData<{ page: SduiPageController }>(queryKey)?.page.close()
      const asked = request ?? (await client.query<SduiRequest>(pathArguments(edition)))
      const address = addressOf(edition, asked)
      const root = await fetchPage(edition, address, asked)
      const controller = new SduiPageController(
        { api: edition.api, path: address.replace(/\?.*/s, ''), headers: { 'Mobile-API-Version': '3.0.1' } },
        page,
        () => client.refetchQueries({ queryKey }),
      )
      return { root, page: controller }
    },
  })

  if (isFetching) return <LoadingPage />
  const texts = {
    errorTitle: copy.title,
    errorSubtitle: copy.errorMessage,
    errorRetry: copy.tryAgain,
    errorExit: copy.exit,
  }
  const failure = <PageFailure texts={texts} retry={() => refetch()} />
  return data && !isError ? <SduiContent {...data} failed={failure} /> : failure
}

/** Asked for once a visit. */
const pathArguments = (edition: SduiEdition) => ({
  queryKey: ['path arguments'],
  queryFn: () => requestFromHost(edition),
  staleTime: 'static' as const,
})
