import { delay } from '../../host-bridge/call-host'

/** Something that happened in the module and that pages may care about: `pocketsChanged.send()`. */
export interface Signal<About = void> {
  send(about: About): void
  /** For what may still come, though nobody will say when: now, and a few times in the next two minutes. */
  sendRepeatedly(about: About): void
  listen(listener: (about: About) => void): () => void
}

export function signal<About = void>(): Signal<About> {
  const listeners = new Set<(about: About) => void>()
  const send = (about: About) => {
    for (const listener of [...listeners]) listener(about)
  }
  return {
    send,
    async sendRepeatedly(about) {
      const begun = modulesEnded
      for (const seconds of [0, 3, 5, 10, 20, 40, 40]) {
        if (seconds > 0) await delay(1000 * seconds)
        if (modulesEnded > begun) return
        send(about)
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
