import { useState } from 'react'
import type { ComponentConfig } from '../../engine/component'
import { getReactKeys } from '../../engine/component'
import { SduiComponents } from '../../engine/sdui-components'
import styles from './component-list.module.css'

/** Renders components in a column. In long lists, the browser skips the layout of components outside the viewport. */
export function ComponentList({ components }: { components: readonly ComponentConfig[] }) {
  const [rendered, setRendered] = useState(() => ({ components, groups: groupComponents(components, []) }))
  const groups = rendered.components === components ? rendered.groups : groupComponents(components, rendered.groups)
  if (rendered.components !== components) setRendered({ components, groups })

  const isLong = groups.length > 1 || undefined
  return (
    <div className={styles.list} data-long={isLong}>
      {groups.map(({ key, components }) => (
        <div key={key} className={styles.group} data-far={isLong}>
          <SduiComponents components={components} />
        </div>
      ))}
    </div>
  )
}

interface Group {
  readonly key: number
  readonly components: ComponentConfig[]
  readonly componentKeys: string[]
}

/** Splits long lists into groups of 10. After a refetch, each component stays in its group, so that React keeps its state. */
function groupComponents(components: readonly ComponentConfig[], previous: readonly Group[]): readonly Group[] {
  const size = components.length > 40 ? 10 : 40
  const keys = getReactKeys(components)
  const previousGroups = new Map(
    previous.flatMap(({ key, componentKeys }) => componentKeys.map(componentKey => [componentKey, key])),
  )
  const lastIndexes = new Map(keys.map((key, index) => [previousGroups.get(key), index]))
  const groups = new Map<number, Group>()
  let nextKey = Math.max(-1, ...previous.map(({ key }) => key)) + 1
  let current: Group | undefined

  components.forEach((component, index) => {
    const key = keys[index] ?? ''
    const previousGroup = previousGroups.get(key)
    const isFull = current && current.componentKeys.length >= size && (lastIndexes.get(current.key) ?? 0) < index
    const startsGroup = previousGroup === undefined ? !current || isFull : !groups.has(previousGroup)
    if (startsGroup) {
      current = { key: previousGroup ?? nextKey++, components: [], componentKeys: [] }
      groups.set(current.key, current)
    }
    current?.components.push(component)
    current?.componentKeys.push(key)
  })
  return [...groups.values()]
}
