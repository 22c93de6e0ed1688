import { useEffect, useState } from 'react'

type Remote<T> =
  { readonly state: 'loading' } | { readonly state: 'failed' } | { readonly state: 'open'; readonly file: T }
type Open<T> = (name: string) => Promise<T>

/**
 * What `open` gives for this name; at once where it has been opened before. What isn't `whole` is shown too, but asked
 * for again by the next who needs it. A component that shows one name after another takes the name as its key.
 */
export function useRemoteFile<T>(open: Open<T>, name: string, whole: (file: T) => boolean = () => true): Remote<T> {
  const [remote, setRemote] = useState<Remote<T>>(() => openedBy(open).get(name) ?? { state: 'loading' })

  useEffect(() => {
    const known = openedBy(open).get(name)
    if (known) setRemote(known)
    if (known?.state === 'open' && whole(known.file)) return
    let waiting = true
    open(name).then(
      file => {
        const opened = { state: 'open', file } as const
        openedBy(open).set(name, opened)
        if (waiting) setRemote(opened)
      },
      () => waiting && !known && setRemote({ state: 'failed' }),
    )
    return () => {
      waiting = false
    }
  }, [open, name, whole])

  return remote
}

function openedBy<T>(open: Open<T>) {
  const files = (opened.get(open) ?? new Map()) as Map<string, Remote<T>> // only what `open` gives is kept under it
  opened.set(open, files)
  return files
}
const opened = new WeakMap<Open<unknown>, Map<string, unknown>>()
