import { useEffect, useState } from 'react'

type Remote<T> =
  { readonly state: 'loading' } | { readonly state: 'failed' } | { readonly state: 'open'; readonly file: T }

/** What `open` gives for this name. A component that shows one name after another takes the name as its key. */
export function useRemote<T>(open: (name: string) => Promise<T>, name: string): Remote<T> {
  const [remote, setRemote] = useState<Remote<T>>({ state: 'loading' })

  useEffect(() => {
    let waiting = true
    open(name).then(
      file => waiting && setRemote({ state: 'open', file }),
      () => waiting && setRemote({ state: 'failed' }),
    )
    return () => {
      waiting = false
    }
  }, [open, name])

  return remote
}
