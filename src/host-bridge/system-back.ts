import { handleUserInput } from './module-state'

/** Adds a handler for the system's back button, and returns a function that removes it. Only the latest handler is called. */
export function addBackHandler(handler: () => void): () => void {
  const entry = { handler }
  handlers.push(entry)
  return () => {
    const index = handlers.indexOf(entry)
    if (index >= 0) handlers.splice(index, 1)
  }
}

/** Ignores the back button for a second, or until the user taps, so that it doesn't close a page before the user has read it. */
export function suppressBack() {
  suppressedUntil = performance.now() + 1000
  document.addEventListener('pointerdown', () => (suppressedUntil = 0), { capture: true, once: true })
}
let suppressedUntil = 0

/** Calls the handler that was added last. Returns false if there is none. */
export function handleSystemBack(): boolean {
  handleUserInput()
  if (performance.now() < suppressedUntil) return true
  const latest = handlers.at(-1)
  latest?.handler()
  return latest !== undefined
}

const handlers: { handler: () => void }[] = []
