import { type ComponentConfig, childrenOf, keysOf } from '../components/component'
import { ContainerComponent, modalsOf } from '../components/container/container-component'
import type { FieldAttributes } from '../forms/use-form-field'

/**
 * Component ids are unique only within a scope. The page, each of its sheets, and each card made from the same template, for example in a
 * carousel, is a scope. A scope is identified by its path: the names of the scopes around it and its own, each followed by a separator.
 */
export const scopeIn = (parent: string, name: string) => `${parent}${name}${separator}`
const separator = '\t'

export const sheetScope = (name: string) => scopeIn('', `sheet ${name}`)
export const isInSheet = (scope: string) => scope.startsWith('sheet ')

/** Sorts scopes by their distance from `scope`: itself and its descendants, then each ancestor with its other descendants. */
export function scopesFrom(scope: string, others: readonly string[]): ReadonlySet<string> {
  const sorted = new Set<string>()
  for (let ancestor = scope; ; ancestor = parentOf(ancestor)) {
    sorted.add(ancestor)
    for (const other of others) if (other.startsWith(ancestor)) sorted.add(other)
    if (ancestor === '') return sorted
  }
}

const parentOf = (scope: string) => scope.slice(0, scope.slice(0, -1).lastIndexOf(separator) + 1)

/** Returns the scope name of a component that is a scope of its own. `assignScopes` must have run before. */
export const scopeNameOf = (component: ComponentConfig) => scopeNames.get(component)
const scopeNames = new WeakMap<ComponentConfig, string>()

/**
 * Finds sibling components that contain equal ids, and makes each of them a scope. Also searches their descendants and sheets. Returns the
 * ids of all interactive components, except those in sheets.
 */
export function assignScopes(siblings: readonly ComponentConfig[], parent?: ComponentConfig): ReadonlySet<string> {
  const ids = new Set(parent && isInteractive(parent) ? [parent.id] : [])
  const repeatedIds = new Set<string>()
  const idsOfSiblings = siblings.map(component => {
    if (component instanceof ContainerComponent) for (const { content } of component.modals ?? []) assignScopes(content)
    const idsInside = assignScopes(childrenOf(component), component)
    for (const id of idsInside) (ids.has(id) ? repeatedIds : ids).add(id)
    return idsInside
  })
  if (repeatedIds.size > 0)
    keysOf(siblings).forEach((key, index) => {
      const component = siblings[index]
      if (component && Array.from(idsOfSiblings[index] ?? []).some(id => repeatedIds.has(id)))
        scopeNames.set(component, key)
    })
  return ids
}

/** True if the component has events or a form field. */
const isInteractive = (component: ComponentConfig) => {
  const { events, attributes } = component as { events?: readonly unknown[]; attributes?: FieldAttributes }
  // `form_id` may be empty, but every input has the attribute `is_required`.
  return Boolean(events?.length || attributes?.form_id) || attributes?.is_required !== undefined
}

/** Identifies a field on the page. `path` is the scope followed by the field's id. */
export const fieldPath = (formId: string, path: string) => `${formId}\n${path}`

/** Returns the paths of all components on the page and in its sheets. */
export function fieldPathsOn(root: ComponentConfig): ReadonlySet<string> {
  const sheets = Array.from(modalsOf(root), ({ id = '', content }) => [...pathsIn(content, sheetScope(id))])
  return new Set([...pathsIn([root]), ...sheets.flat()])
}

function* pathsIn(components: readonly ComponentConfig[], parentScope = ''): Generator<string> {
  for (const component of components) {
    const name = scopeNameOf(component)
    const scope = name === undefined ? parentScope : scopeIn(parentScope, name)
    const { attributes } = component as { attributes?: FieldAttributes }
    yield fieldPath(attributes?.form_id ?? '', scope + component.id)
    yield* pathsIn(childrenOf(component), scope)
  }
}
