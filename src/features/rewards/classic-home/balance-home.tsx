import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { track } from '../../../host-bridge/tracking'
import { useBackHandler, usePage } from '../../../screen-kit/navigation/use-page'
import { useEndReached } from '../../../screen-kit/screen/use-end-reached'
import { usePaginatedQuery } from '../../../screen-kit/use-paginated-query'
import { useAnnounceResults, useSearch } from '../../../screen-kit/use-search'
import type { CashbackRemoteConfig } from '../cashback-configuration'
import { CashbackHomeModuleCopies } from '../copies'
import { otherMarkets } from '../market'
import { MovementList } from '../movement-list'
import type { CashbackBalance, RewardsMovement } from '../records'
import { movements } from '../requests'
import styles from './balance-home.module.css'
import { CashbackHomeHeader } from './cashback-home-header'
import { DraggableSheet } from './draggable-sheet'
import { MovementsHeader } from './movements-header'
import { useCollapsedOffset } from './use-collapsed-offset'

/** Shows the balance, and the cashback history in a bottom sheet. */
export function BalanceHome({ config, balance }: { config: CashbackRemoteConfig; balance: CashbackBalance }) {
  const copy = useCopy(CashbackHomeModuleCopies)
  const { page } = usePage()
  const [expanded, setExpanded] = useState(false)
  const { containerRef, headerRef, collapsedOffset } = useCollapsedOffset()
  const { field, search, clear } = useSearch()
  const query = usePaginatedQuery(movements(otherMarkets, { search }))
  useAnnounceResults(search, query)
  const scroller = useEndReached<HTMLDivElement>(query.onEndReached)

  const isEmpty = query.status === 'loaded' && query.items.length === 0
  const canSearch = query.status !== 'failed' && !(isEmpty && !search.text)

  const changeExpanded = (expanded: boolean) => {
    setExpanded(expanded)
    if (!expanded) clear()
  }
  /** Each press goes one step back: scrolls to the top, collapses the sheet, or leaves the page. */
  const goBack = () => {
    if (scroller.ref.current?.scrollTop) scroller.ref.current.scrollTo({ top: 0, behavior: 'smooth' })
    else if (expanded) changeExpanded(false)
    else return page.endVisit()
  }
  useBackHandler(goBack)

  return (
    <div ref={containerRef} className={styles.home}>
      <div className={styles.background} inert={expanded}>
        <div ref={headerRef}>
          <CashbackHomeHeader config={config} balance={balance} onBack={goBack} />
        </div>
      </div>
      <DraggableSheet
        expanded={expanded}
        onExpandedChange={changeExpanded}
        collapsedOffset={collapsedOffset}
        scroller={scroller.ref}
        onScroll={scroller.onScroll}
        header={
          <MovementsHeader
            expanded={expanded}
            onExpandedChange={changeExpanded}
            onBack={goBack}
            field={field}
            canSearch={canSearch}
          />
        }
      >
        <MovementList
          query={query}
          isSearch={search.text !== ''}
          shouldHideStatus={isWelcomeBonus}
          onOpen={trackDetails}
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
      </DraggableSheet>
    </div>
  )
}

const isWelcomeBonus = ({ movementType }: RewardsMovement) => movementType === 'welcomeBonus'
const trackDetails = () => void track('ZELP_REWARDS_TRX_DETAIL_VIEWED')
