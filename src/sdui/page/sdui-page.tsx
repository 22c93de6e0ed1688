import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'
import { useCopy } from '../../copies/use-copy'
import { showErrorAlert } from '../../host-bridge/alerts'
import { send } from '../../host-bridge/backend-request'
import { PageErrorView } from '../../screen-kit/error-view'
import { LoadingPage } from '../../screen-kit/loading-page'
import { usePage } from '../../screen-kit/navigation/use-page'
import { repetition } from '../../screen-kit/query-client'
import { parseMethod } from '../actions/parse-method'
import { SduiPageController } from '../engine/sdui-page-controller'
import { SduiPageState } from '../engine/sdui-page-state'
import { SduiContent } from './sdui-content'
import { requestFor, requestFromHost } from './sdui-request'
import type { SduiFeature, SduiPageInput, SduiRequest } from './sdui-routes'

/** A page whose components come from the backend. If a refetch fails, the current version stays visible. */
export default function SduiPage({ input: { feature, request } }: { input: SduiPageInput }) {
  const { page } = usePage()
  const copy = useCopy(feature.copies)
  const { data, isFetching, errorUpdatedAt, refetch } = useQuery({
    queryKey,
    meta: { repeatsFailedRefetch: parseMethod(request?.method) === 'get' }, // other requests may change data
    queryFn: async ({ client }) => {
      const { request: pageRequest, config } = requestFor(
        page,
        feature,
        request ?? (await client.query<SduiRequest>(pathArguments(feature))),
      )
      const reload = () => client.refetchQueries({ queryKey })
      const sdui = page.getOrCreate('sdui', () => new SduiPageController(new SduiPageState(page, config, reload)))
      const root = await send(pageRequest)
      sdui.pageState.requestConfig = config
      return { root, sdui }
    },
  })
  useEffect(() => {
    if (!data || !errorUpdatedAt) return
    page.runOnce(`failure at ${errorUpdatedAt}`, () => {
      if (page.queryClient.getQueryState(queryKey)?.fetchMeta !== repetition) showErrorAlert(copy.errorMessage)
    })
  }, [page, data, errorUpdatedAt, copy])

  const texts = {
    errorTitle: copy.title,
    errorSubtitle: copy.errorMessage,
    errorRetry: copy.tryAgain,
    errorExit: copy.exit,
  }
  const failure = <PageErrorView texts={texts} retry={() => refetch()} />
  if (data) return <SduiContent {...data} errorView={failure} />
  return isFetching ? <LoadingPage /> : failure
}

const queryKey = ['sdui page']

/** Asks the host which page to show. The result is cached, because it never changes while the page is open. */
const pathArguments = (feature: SduiFeature) => ({
  queryKey: ['path arguments'],
  queryFn: () => requestFromHost(feature),
  staleTime: 'static' as const,
})
