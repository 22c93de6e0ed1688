import { useEffect, useState } from 'react'

type Remote<T> =
  { readonly state: 'loading' } | { readonly state: 'failed' } | { readonly state: 'loaded'; readonly file: T }
type Open<T> = (name: string) => Promise<T>

/**
 * Loads a file with `open` and caches it by name. A cached file for which `isComplete` returns false is shown, but loaded again. If the
 * name can change, the component also needs it as its `key`.
 */
export function useRemoteFile<T>(
  open: Open<T>,
  name: string,
  isComplete: (file: T) => boolean = () => true,
): Remote<T> {
  const [remote, setRemote] = useState<Remote<T>>(() => cacheOf(open).get(name) ?? { state: 'loading' })

  useEffect(() => {
    const cached = cacheOf(open).get(name)
    if (cached) setRemote(cached)
    if (cached?.state === 'loaded' && isComplete(cached.file)) return
    let isMounted = true
    open(name).then(
      file => {
        const result = { state: 'loaded', file } as const
        cacheOf(open).set(name, result)
        if (isMounted) setRemote(result)
      },
      () => isMounted && !cached && setRemote({ state: 'failed' }),
    )
    return () => {
      isMounted = false
    }
  }, [open, name, isComplete])

  return remote
}

function cacheOf<T>(open: Open<T>) {
  const files = (caches.get(open) ?? new Map()) as Map<string, Remote<T>> // the cache of a function only contains its own results
  caches.set(open, files)
  return files
}
/** For each `open` function, its loaded files by name. */
const caches = new WeakMap<Open<unknown>, Map<string, unknown>>()
