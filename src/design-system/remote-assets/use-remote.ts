import { useEffect, useState } from 'react'

type Remote<T> =
  { readonly state: 'loading' } | { readonly state: 'failed' } | { readonly state: 'open'; readonly file: T }
type Open<T> = (name: string) => Promise<T>

/**
 * What `open` gives for this name; at once where it has been opened before. A component that shows one name after
 * another takes the name as its key.
 */
export function useRemote<T>(open: Open<T>, name: string): Remote<T> {
  const [remote, setRemote] = useState<Remote<T>>(() => openedBy(open).get(name) ?? { state: 'loading' })

  useEffect(() => {
    const known = openedBy(open).get(name)
    if (known) return setRemote(known)
    let waiting = true
    open(name).then(
      file => {
        const opened = { state: 'open', file } as const
        openedBy(open).set(name, opened)
        if (waiting) setRemote(opened)
      },
      () => waiting && setRemote({ state: 'failed' }),
    )
    return () => {
      waiting = false
    }
  }, [open, name])

  return remote
}

function openedBy<T>(open: Open<T>) {
  const files = (opened.get(open) ?? new Map()) as Map<string, Remote<T>> // only what `open` gives is kept under it
  opened.set(open, files)
  return files
}
const opened = new WeakMap<Open<unknown>, Map<string, unknown>>()
