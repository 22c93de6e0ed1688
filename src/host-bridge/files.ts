import { del, get, set } from 'idb-keyval'

/**
 * The module's files below the host's cache directory. A web page can't write there, so browser storage keeps them
 * under the same paths.
 */
export const files = {
  /** A browser that keeps nothing, as in a foreign frame, has no files. */
  read: (path: string): Promise<StoredFile | undefined> => get(path).catch(() => undefined),
  write: (path: string, content: StoredFile['content'], note?: string) =>
    set(path, { content, note, modifiedAt: Date.now() } satisfies StoredFile),
  delete: (path: string) => del(path),
}

export interface StoredFile {
  readonly content: string | Blob
  /** What the writer wants to know when it reads the file again, such as whose it is. */
  readonly note?: string
  readonly modifiedAt: number
}
