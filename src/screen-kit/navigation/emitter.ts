import { delay } from '../../host-bridge/call-host'

/** Something that happened in the module and that pages may care about: `pocketsChanged.send()`. */
export interface Emitter<About = void> {
  emit(about: About): void
  /** For what may still come, though nobody will say when: now, and a few times in the next two minutes. */
  emitRepeatedly(about: About): void
  subscribe(listener: (about: About) => void): () => void
}

export function createEmitter<About = void>(): Emitter<About> {
  const listeners = new Set<(about: About) => void>()
  const send = (about: About) => {
    for (const listener of [...listeners]) listener(about)
  }
  return {
    emit: send,
    async emitRepeatedly(about) {
      const begun = modulesEnded
      for (const seconds of [0, 3, 5, 10, 20, 40, 40]) {
        if (seconds > 0) await delay(1000 * seconds)
        if (modulesEnded > begun) return
        send(about)
      }
    },
    subscribe(listener) {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
  }
}

/** Nothing that was begun in a module goes on in the next one on the same document. */
export const stopRepeatedEvents = () => void modulesEnded++
let modulesEnded = 0
