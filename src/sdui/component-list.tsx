import type { ComponentConfig } from './component-config'
import styles from './component-list.module.css'
import { SduiComponents } from './sdui-components'

/** Components below each other. From some length on, only what is on the screen is laid out. */
export const ComponentList = ({ of }: { of: readonly ComponentConfig[] }) => (
  <div className={of.length > 40 ? styles.long : styles.list}>
    <SduiComponents of={of} />
  </div>
)
