import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { track } from '../../../host-bridge/tracking'
import { usePaginatedQuery } from '../../../screen-kit/use-paginated-query'
import { sendTracked, trackedQuery } from '../tracked-requests'
import { billingSummaryState } from './billing-summary-state'
import type { StatementMarket } from './market'
import type { BillingPeriod, MovementSection } from './records'
import { billingMovements, billingSummary } from './requests'

export type Statement = ReturnType<typeof useStatement>

/** Loads the statement and the transactions of the selected billing period. */
export function useStatement(market: StatementMarket) {
  const { events, preloadMovements } = market
  const [{ period, selectionCount }, setSelection] = useState<PeriodSelection>({ selectionCount: 0 })
  const [selectedSection, setSelectedSection] = useState<SectionSelection>()
  const summary = useQuery(trackedQuery(billingSummary(market, period), events.statementFailed, selectionCount))
  const state = summary.data && billingSummaryState(summary.data)
  const movements = useQuery({
    ...trackedQuery(billingMovements(market, period), events.movementsFailed, selectionCount),
    enabled: state ? state === 'billingWithSummary' : preloadMovements,
  })
  const { sections = [] } = movements.data ?? {}
  const sectionIndex =
    selectedSection?.selectionCount === selectionCount
      ? selectedSection.index
      : initialSectionIndex(sections, selectedSection?.key)
  const section = sections[sectionIndex]
  const { actual } = summary.data?.periods ?? {}

  return {
    selectionCount,
    summary: summary.data,
    state,
    /** Stays true while a retry is running. */
    hasError: !summary.data && summary.errorUpdateCount > 0,
    reload() {
      const refetched = summary.refetch()
      track('ZELP_STATEMENT_RELOAD_DATA')
      return refetched
    },
    selectPeriod(period: BillingPeriod) {
      setSelection({ period, selectionCount: selectionCount + 1 })
      const { year, month, name, code = '' } = period
      track('ZELP_STATEMENT_SELECTOR_MONTH', { YEAR: String(year), MONTH: String(month), NAME: name, CODE: code })
    },

    movements,
    reloadMovements() {
      const refetched = movements.refetch()
      if (events.movementsReloaded) track(events.movementsReloaded)
      return refetched
    },
    section,
    sectionIndex,
    sectionPages: usePaginatedQuery(
      section && {
        ...paginationOptions(section),
        key: ['section', selectionCount, sectionIndex],
        async fetch(page) {
          const request = billingMovements(market, actual, { page, movement_type: section.key })
          const { sections = [section.with({ movements: [] })] } = await sendTracked(request, events.movementsFailed)
          if (!sections[0]) throw new Error('The response contains no section')
          return sections[0]
        },
      },
    ),
    selectSection(index: number, { key, title }: MovementSection) {
      setSelectedSection({ key, index, selectionCount })
      track(events.tagSelected, { TAG_SELECTED: title })
    },
  }
}

interface PeriodSelection {
  readonly period?: BillingPeriod
  /** Incremented with each selection, so that selecting the same period again refetches its data. */
  readonly selectionCount: number
}

interface SectionSelection {
  readonly key: string
  readonly index: number
  readonly selectionCount: number
}

/** Keeps the selected section in a new period, or selects the first that isn't empty. */
function initialSectionIndex(sections: readonly MovementSection[], selectedKey: string | undefined) {
  const nonEmpty = sections.filter(({ movements }) => movements.length > 0)
  const section = nonEmpty.find(({ key }) => key === selectedKey) ?? nonEmpty[0]
  return section ? sections.indexOf(section) : 0
}

/** Returns options for `usePaginatedQuery`. The section already contains the first page. */
const paginationOptions = (section: MovementSection) => ({
  firstPageNumber: section.page,
  initialPage: section,
  items: ({ movements }: MovementSection) => movements,
  isLastPage: (_: MovementSection, page: number) => page >= section.totalPage,
})
