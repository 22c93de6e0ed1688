import { type ComponentConfig, type FieldAttributes, getChildren, getReactKeys } from './component'
import { getModals, modalsOf } from './container-modal'

import { childScope, modalScope } from './scopes'

/** Returns the scope name that `assignScopes` has given the component, if any. */
export const getScopeName = (component: ComponentConfig) => scopeNames.get(component)
const scopeNames = new WeakMap<ComponentConfig, string>()

/** Gives components a scope if they contain the same ids, such as the cards of a list. Returns the ids of all interactive components. */
export function assignScopes(siblings: readonly ComponentConfig[], parent?: ComponentConfig): ReadonlySet<string> {
  const ids = new Set(parent && isInteractive(parent) ? [parent.id] : [])
  const repeatedIds = new Set<string>()
  const idsOfSiblings = siblings.map(component => {
    for (const { content } of modalsOf(component)) assignScopes(content)
    const idsInside = assignScopes(getChildren(component), component)
    for (const id of idsInside) (ids.has(id) ? repeatedIds : ids).add(id)
    return idsInside
  })
  if (repeatedIds.size > 0)
    getReactKeys(siblings).forEach((key, index) => {
      const component = siblings[index]
      if (component && Array.from(idsOfSiblings[index] ?? []).some(id => repeatedIds.has(id)))
        scopeNames.set(component, key)
    })
  return ids
}

const isInteractive = (component: ComponentConfig) => {
  const { events, attributes } = component as { events?: readonly unknown[]; attributes?: FieldAttributes }
  // `form_id` may be empty, but every input has the attribute `is_required`.
  return Boolean(events?.length || attributes?.form_id) || attributes?.is_required !== undefined
}

/** Identifies a field on the page. `path` consists of its scope and its id. */
export const fieldKey = (formId: string, path: string) => `${formId}\n${path}`

/** Returns the field keys of all components on the page and in its modals. */
export function getFieldKeys(root: ComponentConfig): ReadonlySet<string> {
  const modals = Array.from(getModals(root), ({ id = '', content }) => [...collectFieldKeys(content, modalScope(id))])
  return new Set([...collectFieldKeys([root]), ...modals.flat()])
}

function* collectFieldKeys(components: readonly ComponentConfig[], parentScope = ''): Generator<string> {
  for (const component of components) {
    const name = getScopeName(component)
    const scope = name === undefined ? parentScope : childScope(parentScope, name)
    const { attributes } = component as { attributes?: FieldAttributes }
    yield fieldKey(attributes?.form_id ?? '', scope + component.id)
    yield* collectFieldKeys(getChildren(component), scope)
  }
}
