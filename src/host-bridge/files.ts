import { del, delMany, get, getMany, keys, set } from 'idb-keyval'
import { within } from './call-host'

/**
 * The module's files below the host's cache directory. A web page can't write there, so browser storage keeps them
 * under the same paths.
 */
export const files = {
  read: (path: string) => ifKept(() => get<StoredFile>(path)),
  write: async (path: string, content: StoredFile['content'], note?: string) =>
    set(path, { content, note, modifiedAt: Date.now() } satisfies StoredFile),
  delete: (path: string) => ifKept(() => del(path)),
  /** Makes room: of a folder's files, those stay that were written last. */
  keepLatest: (folder: string, limit: number) =>
    ifKept(async () => {
      const paths = (await keys<string>()).filter(path => path.startsWith(folder))
      if (paths.length <= limit) return
      const found = await getMany<StoredFile>(paths)
      const aged = paths.map((path, place) => ({ path, modifiedAt: found[place]?.modifiedAt ?? 0 }))
      aged.sort((one, other) => other.modifiedAt - one.modifiedAt)
      await delMany(aged.slice(limit).map(({ path }) => path))
    }),
  isEmpty: async () => !(await ifKept(() => keys()))?.length,
}

interface StoredFile {
  readonly content: string | Blob
  /** What the writer wants to know when it reads the file again, such as whose it is. */
  readonly note?: string
  readonly modifiedAt: number
}

/** A browser that keeps nothing, as in a foreign frame or a WebView without storage, has no files. Some never say so. */
async function ifKept<T>(ask: () => Promise<T>): Promise<T | undefined> {
  try {
    return await within(3000, ask())
  } catch {
    return undefined
  }
}

// The first access takes the browser long. It begins while the rest of the module starts.
files.isEmpty()
