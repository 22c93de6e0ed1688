import { type ComponentConfig, heldBy, keysOf } from '../components/component'
import { ContainerComponent, modalsOf } from '../components/container/container-component'
import type { FieldAttributes } from '../forms/use-form-field'

/**
 * A part of a page has ids of its own: the page itself, a sheet over it, or one of several components that a template has made beside each
 * other, such as the cards of a carousel. It is known by its place, and so is what stands in it.
 */
export const scopeIn = (part: string, name: string) => `${part}${name}${end}`
const end = '\t'

export const sheetScope = (name: string) => scopeIn('', `sheet ${name}`)
export const isInSheet = (part: string) => part.startsWith('sheet ')

/** Parts as they are met on the way out of one: itself, what stands in it, what it stands in, and what else stands there. */
export function scopesFrom(part: string, others: readonly string[]): ReadonlySet<string> {
  const met = new Set<string>()
  for (let around = part; ; around = around.slice(0, around.slice(0, -1).lastIndexOf(end) + 1)) {
    met.add(around)
    for (const other of others) if (other.startsWith(around)) met.add(other)
    if (around === '') return met
  }
}

/** The name of the part that a component is, if it is one: see `findParts`. */
export const scopeNameOf = (component: ComponentConfig) => parts.get(component)
const parts = new WeakMap<ComponentConfig, string>()

/**
 * Finds the parts among components that stand beside each other, in them, and in their sheets. Gives the ids of all that can be used
 * outside of the sheets.
 */
export function assignScopes(siblings: readonly ComponentConfig[], holder?: ComponentConfig): ReadonlySet<string> {
  const all = new Set(holder && isUsed(holder) ? [holder.id] : [])
  const repeated = new Set<string>()
  const idsOf = siblings.map(component => {
    if (component instanceof ContainerComponent) for (const { content } of component.modals ?? []) assignScopes(content)
    const ids = assignScopes(heldBy(component), component)
    for (const id of ids) (all.has(id) ? repeated : all).add(id)
    return ids
  })
  if (repeated.size > 0)
    keysOf(siblings).forEach((key, place) => {
      const component = siblings[place]
      if (component && Array.from(idsOf[place] ?? []).some(id => repeated.has(id))) parts.set(component, key)
    })
  return all
}

const isUsed = (component: ComponentConfig) => {
  const { events, attributes } = component as { events?: readonly unknown[]; attributes?: FieldAttributes }
  // An input has a field also where its form has no name.
  return Boolean(events?.length || attributes?.form_id) || attributes?.is_required !== undefined
}

/** Where a field stands, and for which form. */
export const fieldPath = (formId: string, place: string) => `${formId}\n${place}`

/** The places of all fields that a page may hold, also in its sheets. */
export function fieldPathsOn(root: ComponentConfig): ReadonlySet<string> {
  const sheets = Array.from(modalsOf(root), ({ id = '', content }) => [...placesIn(content, sheetScope(id))])
  return new Set([...placesIn([root]), ...sheets.flat()])
}

function* placesIn(components: readonly ComponentConfig[], around = ''): Generator<string> {
  for (const component of components) {
    const name = scopeNameOf(component)
    const part = name === undefined ? around : scopeIn(around, name)
    const { attributes } = component as { attributes?: FieldAttributes }
    yield fieldPath(attributes?.form_id ?? '', part + component.id)
    yield* placesIn(heldBy(component), part)
  }
}
