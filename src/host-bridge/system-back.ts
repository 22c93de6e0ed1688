import { handleUserInput } from './module-state'

/**
 * Handles the system's back button and back gesture until the returned function is called. Only the latest handler runs, so an open dialog
 * takes precedence over its page.
 */
export function addBackHandler(handler: () => void): () => void {
  const entry = { handler }
  handlers.push(entry)
  return () => {
    const index = handlers.indexOf(entry)
    if (index >= 0) handlers.splice(index, 1)
  }
}

/** Returns false when there is no handler. */
export function handleSystemBack(): boolean {
  handleUserInput()
  const latest = handlers.at(-1)
  latest?.handler()
  return latest !== undefined
}

const handlers: { handler: () => void }[] = []
