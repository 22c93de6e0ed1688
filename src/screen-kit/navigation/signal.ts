import { after } from '../../host-bridge/call-host'

/** Something that happened in the module and that pages may care about: `pocketsChanged.send()`. */
export interface Signal {
  send(): void
  /** For what may still come, though nobody will say when: now, and a few times in the next two minutes. */
  sendForAWhile(): void
  listen(listener: () => void): () => void
}

export function signal(): Signal {
  const listeners = new Set<() => void>()
  const send = () => {
    for (const listener of [...listeners]) listener()
  }
  return {
    send,
    async sendForAWhile() {
      const begun = modulesEnded
      for (const seconds of [0, 3, 5, 10, 20, 40, 40]) {
        if (seconds > 0) await after(1000 * seconds)
        if (modulesEnded > begun) return
        send()
      }
    },
    listen(listener) {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
  }
}

/** Nothing that was begun in a module goes on in the next one on the same document. */
export const endSignals = () => void modulesEnded++
let modulesEnded = 0
