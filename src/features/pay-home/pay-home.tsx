import { useQuery } from '@tanstack/react-query'
import { useEffect, useRef, useState } from 'react'
import { useStore } from 'zustand'
import { lazyModule, useLazyModule } from '../../code-loading/lazy-module'
import { useCopy } from '../../copies/use-copy'
import { FeedbackView } from '../../design-system/feedback/feedback-view'
import { delay } from '../../host-bridge/call-host'
import { useMarketOf, usePage } from '../../screen-kit/navigation/use-page'
import { PullToRefresh } from '../../screen-kit/screen/pull-to-refresh'
import { SduiPageController } from '../../sdui/engine/sdui-page-controller'
import { SduiPageState } from '../../sdui/engine/sdui-page-state'
import { SduiContent } from '../../sdui/page/sdui-content'
import { HomeMainModuleCopies } from './copies'
import { cacheHome, homeQueries, ownerOf } from './home-queries'
import { saveSnapshot } from './home-snapshot'
import { mexico, otherMarkets } from './market'
import { OutOfDateNotice } from './out-of-date-notice'
import styles from './pay-home.module.css'
import { PayHomeSkeleton } from './pay-home-skeleton'
import { supportChat } from './support-chat'

export { PayHomeSkeleton as Loading }

/** The module's home page. Shows the cached version until the new one has loaded. */
export default function PayHome() {
  const market = useMarketOf({ otherMarkets, mexico })
  const { page, country, user } = usePage()
  const copy = useCopy(HomeMainModuleCopies)
  const chat = useStore(supportChat)

  const queries = homeQueries(market, Promise.resolve(ownerOf({ user, country })))
  const fresh = useQuery(queries.fresh)
  const cached = useQuery(queries.cached)
  const reload = () => fresh.refetch({ cancelRefetch: false })

  const [sdui] = useState(
    () =>
      new SduiPageController(
        new SduiPageState(page, {
          api: market.api,
          path: 'mobile-api/',
          headers: { 'Mobile-API-Version': '3.0.1' }, // for requests of components. The home page itself has a newer version
        }),
      ),
  )

  const home = useRef<HTMLDivElement>(null)
  /** After the user has typed, the HTML isn't saved, because it would contain the input. */
  const hasInput = useRef(false)
  useEffect(() => {
    if (!fresh.data?.owner) return
    const { owner, text } = fresh.data
    let isCurrent = true
    const save = () => {
      const view = home.current
      if (!isCurrent || !view || view.querySelector(':scope > [role=alert]')) return // shows an error instead of the home page
      cacheHome(market, owner, text)
      if (!hasInput.current) saveSnapshot(market, owner, view)
    }
    // Waits until the browser is idle. Otherwise, data that freezes the page would also freeze the next start.
    delay(500).then(() => requestIdleCallback(save, { timeout: 300 }))
    return () => {
      isCurrent = false
    }
  }, [fresh.data, market])

  const errorView = (
    <FeedbackView
      title={copy.notificationErrorTitle}
      subtitle={copy.notificationErrorMessage}
      retryLabel={copy.notificationErrorTryButton}
      retry={reload}
      onBack={() => page.exit()}
    />
  )
  const visibleHome = fresh.data ? { root: fresh.data.root, updatedAt: fresh.dataUpdatedAt } : cached.data
  if (!visibleHome) {
    if (fresh.isFetching || cached.isPending) return <PayHomeSkeleton onBack={() => page.goBack()} />
    return errorView
  }

  return (
    <div className={styles.home}>
      <div className={styles.content}>
        <PullToRefresh onRefresh={reload} refreshing={fresh.isFetching}>
          <div ref={home} className={styles.snapshot} onInput={() => (hasInput.current = true)}>
            <SduiContent sdui={sdui} root={visibleHome.root} fromSnapshot={!fresh.data} errorView={errorView} />
          </div>
        </PullToRefresh>
        {chat.isShown && <SupportChat avatarUrl={chat.avatarUrl} />}
      </div>
      {(fresh.isError || (fresh.isPending && market.noticeWhileLoading)) && (
        <OutOfDateNotice copy={copy} updatedAt={visibleHome.updatedAt} loading={fresh.isFetching} retry={reload} />
      )}
    </div>
  )
}

/** Loaded on demand, because most users never see the support chat. */
const supportBubble = lazyModule(() => import('../../design-system/support-bubble/support-bubble'))

function SupportChat({ avatarUrl }: { avatarUrl?: string }) {
  const { code } = useLazyModule(supportBubble)
  return code && <code.SupportBubble avatarUrl={avatarUrl} />
}
