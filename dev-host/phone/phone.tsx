import { ProgressRing } from '../../src/design-system/loader/progress-ring'
import type { DevelopmentHost } from '../host/development-host'
import { Launcher } from './launcher'
import { ModuleFrame } from './module-frame'
import styles from './phone.module.css'
import { SurfaceView } from './surface-view'
import { Toasts } from './toasts'

/** The module on a phone, and over it what the super-app shows. */
export function Phone({ host, start }: { host: DevelopmentHost; start: number }) {
  const { screen, settings } = host
  const { country, person, language, system } = settings
  const isCovered = host.isAway || screen.surfaces.length > 0

  return (
    <section
      className={styles.phone}
      aria-label="Phone"
      data-palette={system}
      onKeyDown={event => event.key === 'Escape' && host.back()}
    >
      {/* What the module learns at its start makes it start anew. */}
      <ModuleFrame key={[country, person, language, system, start].join()} host={host} isCovered={isCovered} />
      {host.isAway && <Launcher host={host} />}
      {screen.surfaces.map(surface => (
        <SurfaceView key={surface.id} surface={surface} />
      ))}
      {screen.isLoading && (
        <div className={styles.loading}>
          <ProgressRing size={44} />
        </div>
      )}
      <Toasts screen={screen} />
    </section>
  )
}
