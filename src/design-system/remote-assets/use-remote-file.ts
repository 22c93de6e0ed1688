import { useEffect, useState } from 'react'

type Remote<T> =
  { readonly state: 'loading' } | { readonly state: 'failed' } | { readonly state: 'loaded'; readonly file: T }
type LoadFile<T> = (name: string) => Promise<T>

/**
 * Loads a file and caches it by name. If `isComplete` returns false for a cached file, loads the file again. If the name can change, use it
 * as the `key` of the component.
 */
export function useRemoteFile<T>(
  load: LoadFile<T>,
  name: string,
  isComplete: (file: T) => boolean = () => true,
): Remote<T> {
  const [remote, setRemote] = useState<Remote<T>>(() => cacheOf(load).get(name) ?? { state: 'loading' })

  useEffect(() => {
    const cached = cacheOf(load).get(name)
    if (cached) setRemote(cached)
    if (cached?.state === 'loaded' && isComplete(cached.file)) return
    let isMounted = true
    load(name).then(
      file => {
        const result = { state: 'loaded', file } as const
        cacheOf(load).set(name, result)
        if (isMounted) setRemote(result)
      },
      () => isMounted && !cached && setRemote({ state: 'failed' }),
    )
    return () => {
      isMounted = false
    }
  }, [load, name, isComplete])

  return remote
}

function cacheOf<T>(load: LoadFile<T>) {
  const files = (caches.get(load) ?? new Map()) as Map<string, Remote<T>> // the cache of a function only contains its own results
  caches.set(load, files)
  return files
}
const caches = new WeakMap<LoadFile<unknown>, Map<string, unknown>>()
