import { useMemo } from 'react'
import type { ComponentConfig } from './component-config'
import styles from './component-list.module.css'
import { SduiComponents } from './sdui-components'

/** Components below each other. A long list stands in groups, of which only those near the screen are laid out. */
export function ComponentList({ of }: { of: readonly ComponentConfig[] }) {
  const groups = useMemo(() => (of.length > 40 ? groupsOf(of) : undefined), [of])
  return (
    <div className={styles.list}>
      {groups?.map((group, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: groups keep their places, like the components in them
        <div key={place} className={styles.group}>
          <SduiComponents of={group} />
        </div>
      )) ?? <SduiComponents of={of} />}
    </div>
  )
}

const groupSize = 10

const groupsOf = (components: readonly ComponentConfig[]) =>
  Array.from({ length: Math.ceil(components.length / groupSize) }, (_, place) =>
    components.slice(place * groupSize, (place + 1) * groupSize),
  )
