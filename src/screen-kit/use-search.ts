import { useRef, useState } from 'react'
import { usePage } from './navigation/use-page'

/**
 * Debounces the text of a search field, for searches in the backend. `search.id` changes with each search, so that the same text can be
 * searched again. To filter a list that has already loaded, use React's `useDeferredValue` instead.
 */
export function useSearch() {
  const { page } = usePage()
  const [text, setText] = useState('')
  const [search, setSearch] = useState({ text: '', id: 0 })
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)

  const searchAfter = (milliseconds: number, text: string) => {
    setText(text)
    clearTimeout(timer.current)
    timer.current = setTimeout(() => {
      if (!page.closed) setSearch(({ id }) => ({ text, id: id + 1 }))
    }, milliseconds)
  }
  return {
    field: { value: text, onChange: (text: string) => searchAfter(500, text) },
    search,
    clear: () => searchAfter(0, ''),
  }
}
