import { useRef, useState } from 'react'
import { usePage } from './navigation/use-page'

/**
 * What the user searches for: the field's text once the keys have rested for half a second. Each search is a new one, also for a
 * text that was searched for before.
 */
export function useSearch() {
  const { page } = usePage()
  const [text, setText] = useState('')
  const [search, setSearch] = useState({ text: '', number: 0 })
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)

  const searchAfter = (milliseconds: number, text: string) => {
    setText(text)
    clearTimeout(timer.current)
    timer.current = setTimeout(() => {
      if (!page.closed) setSearch(({ number }) => ({ text, number: number + 1 }))
    }, milliseconds)
  }
  return {
    field: { value: text, onChange: (text: string) => searchAfter(500, text) },
    search,
    clear: () => searchAfter(0, ''),
  }
}
