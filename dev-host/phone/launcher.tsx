import { DsIcon } from '../../src/design-system/icons/ds-icon'
import type { DevelopmentHost } from '../host/development-host'
import { personOf } from '../host/settings'
import styles from './launcher.module.css'
import { type EntryPoint, type Service, services } from './services'

/** The home of the super-app. Its buttons open the module. */
export function Launcher({ host }: { host: DevelopmentHost }) {
  return (
    <div className={styles.launcher}>
      <h2>Hello, {personOf(host.settings)?.name ?? 'stranger'}</h2>
      <p>This is the super-app. Everything below opens the module.</p>
      <ul>
        {services.map(service => (
          <li key={service.name}>
            <button type="button" onClick={() => open(host, service)}>
              <DsIcon name={service.icon} size={28} color="var(--accentBrand)" />
              {service.name}
            </button>
          </li>
        ))}
      </ul>
    </div>
  )
}

const routeForCountry = (country: string, { route, mexicanRoute = route }: EntryPoint) =>
  country === 'MX' ? mexicanRoute : route

async function open(host: DevelopmentHost, service: Service) {
  const entryPoint =
    'entryPoints' in service
      ? await host.screen.show({ type: 'sheet', title: service.name }, service.entryPoints)
      : service
  if (entryPoint) await host.open(routeForCountry(host.settings.country, entryPoint), entryPoint.argument)
}
