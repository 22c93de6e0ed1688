import { useRef, useState } from 'react'
import { createStore } from 'zustand'
import { announceResults } from '../design-system/announcement/announce'
import { usePage, useTrackChange } from './navigation/use-page'
import type { PaginatedQueryResult } from './use-paginated-query'

/**
 * Debounces the text of a `SearchField`, for searches in the backend. The calling component doesn't re-render while the user types.
 * `search.id` changes with each search, so that the same text can be searched again. To filter a list that has already loaded, use React's
 * `useDeferredValue` instead.
 */
export function useSearch() {
  const { page } = usePage()
  const [text] = useState(() => createStore(() => ''))
  const [search, setSearch] = useState({ text: '', id: 0 })
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)

  const searchAfter = (milliseconds: number, newText: string) => {
    text.setState(newText)
    clearTimeout(timer.current)
    timer.current = setTimeout(() => {
      if (!page.closed) setSearch(({ id }) => ({ text: newText.trim(), id: id + 1 })) // keyboards add a space after a suggestion
    }, milliseconds)
  }
  return {
    field: { text, onChange: (text: string) => searchAfter(500, text) },
    search,
    clear: () => text.getState() && searchAfter(0, ''),
  }
}

export type SearchFieldState = ReturnType<typeof useSearch>['field']

/** Announces the number of results when a search has loaded. Without results, screen readers read the `EmptyView`. */
export function useAnnounceResults(
  { text, id }: ReturnType<typeof useSearch>['search'],
  { firstPage, items, isComplete }: PaginatedQueryResult<unknown, unknown>,
) {
  const hasResults = text !== '' && firstPage !== undefined && items.length > 0
  useTrackChange(hasResults ? id : undefined, () => announceResults(items.length, !isComplete))
}
