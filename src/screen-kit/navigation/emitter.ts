import { delay } from '../../host-bridge/call-host'

/** Notifies pages of an event, such as `pocketsChanged`. Pages whose route lists the emitter in `refetchOn` then refetch their data. */
export interface Emitter<Payload = void> {
  emit(payload: Payload): void
  /** Emits now and several times in the next two minutes, because the backend may change the data later. */
  emitRepeatedly(payload: Payload): void
  subscribe(listener: (payload: Payload) => void): () => void
}

export function createEmitter<Payload = void>(): Emitter<Payload> {
  const listeners = new Set<(payload: Payload) => void>()
  const emit = (payload: Payload) => {
    for (const listener of [...listeners]) listener(payload)
  }
  return {
    emit,
    async emitRepeatedly(payload) {
      const startedIn = currentRun
      for (const seconds of [0, 3, 5, 10, 20, 40, 40]) {
        if (seconds > 0) await delay(1000 * seconds)
        if (currentRun > startedIn) return
        emit(payload)
      }
    },
    subscribe(listener) {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
  }
}

/** Stops all `emitRepeatedly` timers when the module unmounts. */
export const stopRepeatedEvents = () => void currentRun++
let currentRun = 0
