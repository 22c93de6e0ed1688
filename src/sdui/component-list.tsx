import { useState } from 'react'
import type { ComponentConfig } from './component-config'
import styles from './component-list.module.css'
import { keysOf } from './components/component'
import { SduiComponents } from './sdui-components'

/** Components below each other. A long list stands in groups, of which only those near the screen are laid out. */
export function ComponentList({ of }: { of: readonly ComponentConfig[] }) {
  const [drawn, setDrawn] = useState(() => ({ of, groups: groupsOf(of, []) }))
  const groups = drawn.of === of ? drawn.groups : groupsOf(of, drawn.groups)
  if (drawn.of !== of) setDrawn({ of, groups })

  const isLong = groups.length > 1 || undefined
  return (
    <div className={styles.list} data-long={isLong}>
      {groups.map(({ key, components }) => (
        <div key={key} className={styles.group} data-far={isLong}>
          <SduiComponents of={components} />
        </div>
      ))}
    </div>
  )
}

interface Group {
  readonly key: number
  readonly components: ComponentConfig[]
  /** Of its components. */
  readonly keys: string[]
}

/**
 * A component that moved to another group would lose its state. When the page is renewed, each stays in the group where it
 * was before, and new ones join those above them.
 */
function groupsOf(components: readonly ComponentConfig[], before: readonly Group[]): readonly Group[] {
  const size = components.length > 40 ? 10 : 40
  const keys = keysOf(components)
  const groupBefore = new Map(before.flatMap(({ key, keys }) => keys.map(component => [component, key])))
  const endOfGroup = new Map(keys.map((key, place) => [groupBefore.get(key), place]))
  const groups = new Map<number, Group>()
  let nextKey = Math.max(-1, ...before.map(({ key }) => key)) + 1
  let current: Group | undefined

  components.forEach((component, place) => {
    const key = keys[place] ?? ''
    const known = groupBefore.get(key)
    const isFull = current && current.keys.length >= size && (endOfGroup.get(current.key) ?? 0) < place
    const begins = known === undefined ? !current || isFull : !groups.has(known)
    if (begins) {
      current = { key: known ?? nextKey++, components: [], keys: [] }
      groups.set(current.key, current)
    }
    current?.components.push(component)
    current?.keys.push(key)
  })
  return [...groups.values()]
}
