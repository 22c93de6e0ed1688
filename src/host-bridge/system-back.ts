import { comeBack } from './presence'

/**
 * The system's back, button or gesture, has one answer: the latest handler that still stands, such as an open sheet's,
 * else the page's below it. A handler answers by itself and exactly once; nothing else pops.
 */
export function answerBack(handler: () => void): () => void {
  const entry = { handler }
  handlers.push(entry)
  return () => {
    const index = handlers.indexOf(entry)
    if (index >= 0) handlers.splice(index, 1)
  }
}

/** False when nothing stands that could answer. Whoever goes back is there. */
export function goBackOnce(): boolean {
  comeBack()
  const top = handlers.at(-1)
  top?.handler()
  return top !== undefined
}

const handlers: { handler: () => void }[] = []
