import { useEffect, useMemo, useRef, useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsIconButton } from '../../../design-system/icon-button/ds-icon-button'
import { Toolbar } from '../../../design-system/toolbar/toolbar'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { SearchField } from '../../../screen-kit/search-field'
import { usePaginatedQuery } from '../../../screen-kit/use-paginated-query'
import { type SearchFieldState, useAnnounceResults, useSearch } from '../../../screen-kit/use-search'
import { HistoryModuleCopies } from '../copies'
import { HistoryModuleCopiesMx } from '../copies-mx'
import { type CountrySettings, settingsFor } from '../country-settings'
import { useMarket } from '../market'
import { MovementList } from '../movement-list'
import type { RewardsMovement } from '../records'
import { movements } from '../requests'
import styles from './history-screen.module.css'

const copies = { otherMarkets: HistoryModuleCopies, mexico: HistoryModuleCopiesMx }

/** Lists all earned and redeemed cashback, with a search field. */
export default function HistoryScreen() {
  const { page, country } = usePage()
  const market = useMarket()
  const copy = useCopy(copies[market.name])
  const { field, search } = useSearch()
  const query = usePaginatedQuery(movements(market, { search }))
  useAnnounceResults(search, query)
  const getNotes = useMemo(
    () => (market.name === 'otherMarkets' ? movementNotes(settingsFor(country)) : undefined),
    [market, country],
  )
  const hasMovements = search.text !== '' || !query.firstPage || query.items.length > 0

  const list = useRef<HTMLDivElement>(null)
  useEffect(() => {
    // Scrolls to the top after a search, but not when the user returns from a details page.
    if (search.id > 0) page.runOnce(`search ${search.id}`, () => list.current?.scrollIntoView())
  }, [page, search.id])

  return (
    <Screen
      fullWidth
      pinned
      header={
        <>
          <Toolbar compact title={copy.title} onBack={() => page.goBack()} />
          {hasMovements && <Search label={copy.searchLabel} hint={copy.searchHint} field={field} />}
        </>
      }
      onEndReached={query.onEndReached}
    >
      <div ref={list} />
      <MovementList query={query} texts={copy} isSearch={search.text !== ''} getNotes={getNotes} />
    </Screen>
  )
}

const movementNotes =
  ({ showsOriginBenefit }: CountrySettings) =>
  ({ originBenefit, automaticRedeem }: RewardsMovement) => [
    { text: showsOriginBenefit ? originBenefit : '', color: 'var(--inkStandard)' },
    { text: automaticRedeem, color: 'var(--brandText)' },
  ]

interface SearchProps {
  readonly label: string
  readonly hint: string
  readonly field: SearchFieldState
}

/** Shows a heading with a search button, or the search field. */
function Search({ label, hint, field }: SearchProps) {
  const [isOpen, setOpen] = useState(false)
  const focusOnMount = useRef(false)
  const openField = () => {
    focusOnMount.current = true
    setOpen(true)
  }
  /** Focuses the search field when it first appears, but not when the user returns to the page. */
  const focusOnce = (input: HTMLInputElement | null) => {
    if (!input || !focusOnMount.current) return
    focusOnMount.current = false
    input.focus({ preventScroll: true })
  }

  return (
    <div className={styles.search}>
      {isOpen ? (
        <SearchField ref={focusOnce} placeholder={hint} field={field} />
      ) : (
        <>
          <h2>{label}</h2>
          <DsIconButton icon="search" label={hint} background="transparent" onPress={openField} />
        </>
      )}
    </div>
  )
}
