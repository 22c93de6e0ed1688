import { DsIcon } from '../../src/design-system/icons/ds-icon'
import type { DevelopmentHost } from '../host/development-host'
import { personOf } from '../host/settings'
import styles from './launcher.module.css'
import { services } from './services'

/** The super-app itself: from here one comes into the module. */
export function Launcher({ host }: { host: DevelopmentHost }) {
  const isMexico = host.settings.country === 'MX'
  return (
    <div className={styles.launcher}>
      <h2>Hello, {personOf(host.settings)?.name ?? 'stranger'}</h2>
      <p>This is the super-app. Everything below opens the module.</p>
      <ul>
        {services.map(({ name, icon, route, mexicanRoute = route }) => (
          <li key={name}>
            <button type="button" onClick={() => host.open(isMexico ? mexicanRoute : route)}>
              <DsIcon name={icon} size={28} color="var(--accentBrand)" />
              {name}
            </button>
          </li>
        ))}
      </ul>
    </div>
  )
}
