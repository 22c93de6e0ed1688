import { useQuery } from '@tanstack/react-query'
import { useEffect, useRef, useState } from 'react'
import { useStore } from 'zustand'
import { lazyModule, useLazyModule } from '../../code-loading/lazy-module'
import { useCopy } from '../../copies/use-copy'
import { FeedbackView } from '../../design-system/feedback/feedback-view'
import { delay } from '../../host-bridge/call-host'
import { useEditionOf, usePage } from '../../screen-kit/navigation/use-page'
import { PullToRefresh } from '../../screen-kit/screen/pull-to-refresh'
import { SduiContent } from '../../sdui/page/sdui-content'
import { SduiPageController } from '../../sdui/page/sdui-page-controller'
import { generic, mexican } from './edition'
import { homeQueries, ownerOf, saveHome } from './home-queries'
import { saveSnapshot } from './home-snapshot'
import { OutOfDateNotice } from './out-of-date-notice'
import styles from './pay-home.module.css'
import { PayHomeSkeleton } from './pay-home-skeleton'
import { supportChat } from './support-chat'

export { PayHomeSkeleton as Loading }

/** The module's first page: as it was last seen until the backend has described it anew. */
export default function PayHome() {
  const edition = useEditionOf({ generic, mexican })
  const { page, country, user, exit } = usePage()
  const copy = useCopy(edition.copies)
  const chat = useStore(supportChat)

  const queries = homeQueries(edition, Promise.resolve(ownerOf({ user, country })))
  const fresh = useQuery(queries.fresh)
  const saved = useQuery(queries.saved)
  const reload = () => fresh.refetch({ cancelRefetch: false })

  const [sdui] = useState(
    () =>
      new SduiPageController(page, {
        api: edition.api,
        path: 'mobile-api/',
        headers: { 'Mobile-API-Version': '3.0.1' },
      }),
  )

  const home = useRef<HTMLDivElement>(null)
  /** What somebody has typed, and all that follows from it on the page, isn't for next time. */
  const isTyped = useRef(false)
  useEffect(() => {
    if (!fresh.data?.owner) return
    const { owner, text } = fresh.data
    let isSeen = true
    const keep = () => {
      const view = home.current
      if (!isSeen || !view || view.querySelector(':scope > [role=alert]')) return // it can't be drawn
      saveHome(edition, owner, text)
      if (!isTyped.current) saveSnapshot(edition, owner, view)
    }
    // Time for all that begins with the home. One that stops the page never comes here, and so doesn't stop each start.
    delay(500).then(() => requestIdleCallback(keep, { timeout: 300 }))
    return () => {
      isSeen = false
    }
  }, [fresh.data, edition])

  const failure = (
    <FeedbackView
      title={copy.notificationErrorTitle}
      subtitle={copy.notificationErrorMessage}
      primaryLabel={copy.notificationErrorTryButton}
      primaryAction={reload}
      onBack={() => exit('error')}
    />
  )
  const shown = fresh.data ? { root: fresh.data.root, updatedAt: fresh.dataUpdatedAt } : saved.data
  if (!shown) {
    if (fresh.isFetching || saved.isPending) return <PayHomeSkeleton onBack={() => exit()} />
    return failure
  }

  return (
    <div className={styles.home}>
      <div className={styles.content}>
        <PullToRefresh onRefresh={reload} refreshing={fresh.isFetching}>
          <div ref={home} className={styles.view} onInput={() => (isTyped.current = true)}>
            <SduiContent sdui={sdui} root={shown.root} fromSnapshot={!fresh.data} failed={failure} />
          </div>
        </PullToRefresh>
        {chat.isShown && <SupportChat avatarUrl={chat.avatarUrl} />}
      </div>
      {(fresh.isError || (fresh.isPending && edition.noticeWhileLoading)) && (
        <OutOfDateNotice copy={copy} updatedAt={shown.updatedAt} waiting={fresh.isFetching} onPress={reload} />
      )}
    </div>
  )
}

/** Few homes have it, and none waits for it. */
const supportBubble = lazyModule(() => import('../../design-system/support-bubble/support-bubble'))

function SupportChat({ avatarUrl }: { avatarUrl?: string }) {
  const { code } = useLazyModule(supportBubble)
  return code && <code.SupportBubble avatarUrl={avatarUrl} />
}
