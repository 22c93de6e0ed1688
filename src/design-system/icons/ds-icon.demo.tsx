import { DsIcon } from './ds-icon'
import styles from './ds-icon.demo.module.css'
import { filledIconNames, type IconName, outlineIconNames } from './icon-names'

export const Outline = () => <Glyphs names={outlineIconNames} />
export const Filled = () => <Glyphs names={filledIconNames} />

function Glyphs({ names }: { names: readonly IconName[] }) {
  return (
    <ul className={styles.glyphs}>
      {names.map(name => (
        <li key={name}>
          <DsIcon name={name} size={32} />
          {name}
        </li>
      ))}
    </ul>
  )
}
