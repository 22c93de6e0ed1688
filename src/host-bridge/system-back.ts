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

/** Calls the handler that was added last. Returns false if there is none. */
export function handleSystemBack(): boolean {
  handleUserInput()
  const latest = handlers.at(-1)
  latest?.handler()
  return latest !== undefined
}

const handlers: { handler: () => void }[] = []
