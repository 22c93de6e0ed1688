/** Returns the id of a nested scope. A scope is an area of the page with unique component ids, such as a card. */
export const childScope = (parent: string, name: string) => `${parent}${name}${separator}`
const separator = '\t'

export const modalScope = (name: string) => childScope('', `modal ${name}`)
export const isInModal = (scope: string) => scope.startsWith('modal ')

/** Sorts scopes by their distance from `scope`: first the scope itself, then its parent, and so on. */
export function sortScopes(scope: string, others: readonly string[]): ReadonlySet<string> {
  const sorted = new Set<string>()
  for (let ancestor = scope; ; ancestor = getParent(ancestor)) {
    sorted.add(ancestor)
    for (const other of others) if (other.startsWith(ancestor)) sorted.add(other)
    if (ancestor === '') return sorted
  }
}

const getParent = (scope: string) => scope.slice(0, scope.slice(0, -1).lastIndexOf(separator) + 1)
