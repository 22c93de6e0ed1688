import { appSession } from '../../host-bridge/session'
import { keyOf, list, nested, readJson, real, record, text, writeJson } from '../../records'

class Doubt extends record('Doubt', { order: text, id: text, at: real }) {}

/**
 * The ids of orders of which nobody knows what came, whichever flow they are from: who begins them anew tries them again. The browser
 * keeps them, since the WebView may die while one runs; for a while, as things may later stand again as they did then.
 */
export const inDoubt = {
  idOf: (wish: unknown) => known().find(({ order }) => order === nameOf(wish))?.id,
  add: (wish: unknown, id: string) => keep([...known(), new Doubt({ order: nameOf(wish), id, at: Date.now() })]),
  delete: (id: string) => keep(known().filter(doubt => doubt.id !== id)),
  clear: () => keep([]),
}

const nameOf = (wish: unknown) => keyOf([appSession.user?.id, wish])

const known = () => {
  doubts ??= read()
  return doubts.filter(({ at }) => Date.now() - at < lifetime)
}
let doubts: readonly Doubt[] | undefined
const lifetime = 15 * 60_000

const place = 'orders in doubt'

function read(): readonly Doubt[] {
  try {
    return readJson(list(nested(Doubt)), localStorage.getItem(place) ?? '[]')
  } catch {
    return []
  }
}

function keep(now: readonly Doubt[]) {
  doubts = now
  try {
    localStorage.setItem(place, writeJson(now))
  } catch {} // without room, they are known until the module ends
}
