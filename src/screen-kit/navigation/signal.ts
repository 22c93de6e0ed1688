/** Something that happened in the module and that pages may care about: `pocketsChanged.send()`. */
export interface Signal {
  send(): void
  listen(listener: () => void): () => void
}

export function signal(): Signal {
  const listeners = new Set<() => void>()
  return {
    send() {
      for (const listener of [...listeners]) listener()
    },
    listen(listener) {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
  }
}
