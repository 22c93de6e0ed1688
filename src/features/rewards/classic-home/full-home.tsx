import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { returnToHost } from '../../../host-bridge/host-messages'
import { track } from '../../../host-bridge/tracking'
import { useExitHandler, usePage } from '../../../screen-kit/navigation/use-page'
import { useEndReached } from '../../../screen-kit/screen/use-end-reached'
import { usePaginatedQuery } from '../../../screen-kit/use-paginated-query'
import { useSearch } from '../../../screen-kit/use-search'
import type { CashbackRemoteConfig } from '../cashback-configuration'
import { CashbackHomeModuleCopies } from '../copies'
import { generic } from '../edition'
import { MovementList } from '../movement-list'
import type { CashbackBalance } from '../records'
import { movements } from '../requests'
import { CashbackHomeHeader } from './cashback-home-header'
import styles from './full-home.module.css'
import { MovementsHeader } from './movements-header'
import { SlidingPanel } from './sliding-panel'
import { useCollapsedOffset } from './use-collapsed-offset'

/** The cashback, and below it a panel of movements that can be pulled up over it. */
export function FullHome({ config, balance }: { config: CashbackRemoteConfig; balance: CashbackBalance }) {
  const copy = useCopy(CashbackHomeModuleCopies)
  const { page } = usePage()
  const [expanded, setExpanded] = useState(false)
  const { home, header, rest } = useCollapsedOffset()
  const { field, search, clear } = useSearch()
  const pages = usePaginatedQuery(movements(generic, { search }))
  const scrolled = useEndReached<HTMLDivElement>(pages.onEndReached)

  const hasNone = pages.status === 'loaded' && pages.items.length === 0
  const canSearch = pages.status !== 'failed' && !(hasNone && !search.text)

  const expand = (expands: boolean) => {
    setExpanded(expands)
    if (!expands && field.value) clear()
  }
  /** Back up the list, then down with the panel, and only then away. */
  const goBack = () => {
    if (scrolled.ref.current?.scrollTop) scrolled.ref.current.scrollTo({ top: 0, behavior: 'smooth' })
    else if (expanded) expand(false)
    else return page.leave(returnToHost)
  }
  useExitHandler(goBack)

  return (
    <div ref={home} className={styles.home}>
      <div className={styles.behind} inert={expanded}>
        <div ref={header}>
          <CashbackHomeHeader config={config} balance={balance} onBack={goBack} />
        </div>
      </div>
      <SlidingPanel
        expanded={expanded}
        onExpand={expand}
        collapsedOffset={rest}
        scroller={scrolled.ref}
        onScroll={scrolled.onScroll}
        header={
          <MovementsHeader expanded={expanded} onExpand={expand} onBack={goBack} field={field} canSearch={canSearch} />
        }
      >
        <MovementList
          query={pages}
          isSearch={search.text !== ''}
          hidesStatus={({ movementType }) => movementType === 'wBonus'}
          onOpen={() => void track('ZELP_REWARDS_TRX_DETAIL_VIEWED')}
          texts={{
            emptyTitle: copy.wallEmptyTitle,
            emptyDescription: copy.wallEmptyDescription,
            searchEmptyTitle: copy.wallSearchEmptyTitle,
            searchEmptyDescription: copy.wallSearchEmptyDescription,
            errorTitle: copy.listErrorTitle,
            errorDescription: copy.listErrorDescription,
            errorRetryButton: copy.listErrorRetryButton,
          }}
        />
      </SlidingPanel>
    </div>
  )
}
