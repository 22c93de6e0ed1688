import { ProgressRing } from '../../src/design-system/loader/progress-ring'
import type { DevelopmentHost } from '../host/development-host'
import { Launcher } from './launcher'
import { ModuleFrame } from './module-frame'
import styles from './phone.module.css'
import { SurfaceView } from './surface-view'
import { Toasts } from './toasts'

/** A simulated phone: the module, and the pages, dialogs and toasts of the super-app on top. */
export function Phone({ host, restartCount }: { host: DevelopmentHost; restartCount: number }) {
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
      {/* The module reads these settings only at its start, so the key restarts it after a change. */}
      <ModuleFrame key={[country, person, language, system, restartCount].join()} host={host} isCovered={isCovered} />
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
