import { del, delMany, get, getMany, keys, set } from 'idb-keyval'
import { withTimeout } from './call-host'

/** Caches files in IndexedDB, by path. */
export const files = {
  read: (path: string) => undefinedOnError(() => get<StoredFile>(path)),
  write: async (path: string, content: StoredFile['content'], note?: string) =>
    set(path, { content, note, modifiedAt: Date.now() } satisfies StoredFile),
  delete: (path: string) => undefinedOnError(() => del(path)),
  /** Deletes the oldest files of a folder, so that at most `limit` files remain. */
  keepLatest: (folder: string, limit: number) =>
    undefinedOnError(async () => {
      const paths = (await keys<string>()).filter(path => path.startsWith(folder))
      if (paths.length <= limit) return
      const stored = await getMany<StoredFile>(paths)
      const byAge = paths.map((path, index) => ({ path, modifiedAt: stored[index]?.modifiedAt ?? 0 }))
      byAge.sort((one, other) => other.modifiedAt - one.modifiedAt)
      await delMany(byAge.slice(limit).map(({ path }) => path))
    }),
  isEmpty: async () => !(await undefinedOnError(() => keys()))?.length,
}

interface StoredFile {
  readonly content: string | Blob
  /** Stored with the file, for example the ID of the user to whom it belongs. */
  readonly note?: string
  readonly modifiedAt: number
}

/** Returns undefined if the request fails or hangs, because some WebViews and iframes have no IndexedDB. */
async function undefinedOnError<T>(request: () => Promise<T>): Promise<T | undefined> {
  try {
    return await withTimeout(3000, request())
  } catch {
    return undefined
  }
}

// Opens the database early, because the first request is slow.
files.isEmpty()
