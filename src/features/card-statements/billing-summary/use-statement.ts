import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { track } from '../../../host-bridge/tracking'
import { usePaginatedQuery } from '../../../screen-kit/use-paginated-query'
import { sendTracked, trackedQuery } from '../tracked-requests'
import { billingSummaryState } from './billing-summary-state'
import type { StatementEdition } from './edition'
import type { BillingPeriod, MovementSection } from './records'
import { billingMovements, billingSummary } from './requests'

export type Statement = ReturnType<typeof useStatement>

/** The statement of the chosen period and its movements. Each choice, also of a period that was seen before, asks for them anew. */
export function useStatement(edition: StatementEdition) {
  const { events, preloadMovements: movementsFirst } = edition
  const [chosen, choose] = useState<{ readonly period?: BillingPeriod; readonly number: number }>({ number: 0 })
  const [picked, pick] = useState<{ readonly key: string; readonly position: number; readonly number: number }>()
  const summary = useQuery(trackedQuery(billingSummary(edition, chosen.period), events.statementFailed, chosen.number))
  const state = summary.data && billingSummaryState(summary.data)
  const movements = useQuery({
    ...trackedQuery(billingMovements(edition, chosen.period), events.movementsFailed, chosen.number),
    enabled: state ? state === 'billingWithSummary' : movementsFirst,
  })
  const { sections = [] } = movements.data ?? {}
  const position = picked?.number === chosen.number ? picked.position : firstPosition(sections, picked?.key)
  const section = sections[position]
  const { actual } = summary.data?.periods ?? {}

  return {
    /** Of the choice. */
    number: chosen.number,
    summary: summary.data,
    state,
    /** Until it has come after all. */
    hasFailed: !summary.data && summary.errorUpdateCount > 0,
    reload() {
      const loaded = summary.refetch()
      track('ZELP_STATEMENT_RELOAD_DATA')
      return loaded
    },
    selectPeriod(period: BillingPeriod) {
      choose({ period, number: chosen.number + 1 })
      const { year, month, name, code = '' } = period
      track('ZELP_STATEMENT_SELECTOR_MONTH', { YEAR: String(year), MONTH: String(month), NAME: name, CODE: code })
    },

    movements,
    reloadMovements() {
      const loaded = movements.refetch()
      if (events.movementsReloaded) track(events.movementsReloaded)
      return loaded
    },
    section,
    position,
    sectionPages: usePaginatedQuery(
      section && {
        ...pagesOf(section),
        key: ['section', chosen.number, position],
        async fetch(page) {
          const request = billingMovements(edition, actual, { page, movement_type: section.key })
          const { sections = [section.with({ movements: [] })] } = await sendTracked(request, events.movementsFailed)
          if (!sections[0]) throw new Error('The page holds no section')
          return sections[0]
        },
      },
    ),
    selectSection(position: number, { key, title }: MovementSection) {
      pick({ key, position, number: chosen.number })
      track(events.tagSelected, { TAG_SELECTED: title })
    },
  }
}

/** A period begins with the kind of movements that was looked at before, or else with the first one that it has. */
function firstPosition(sections: readonly MovementSection[], before: string | undefined) {
  const filled = sections.filter(({ movements }) => movements.length > 0)
  const first = filled.find(({ key }) => key === before) ?? filled[0]
  return first ? sections.indexOf(first) : 0
}

/** The first page of each section comes with all others. */
const pagesOf = (section: MovementSection) => ({
  firstPage: section.page,
  first: section,
  items: ({ movements }: MovementSection) => movements,
  isLast: (_: MovementSection, page: number) => page >= section.totalPage,
})
