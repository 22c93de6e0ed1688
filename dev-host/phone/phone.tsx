import { ProgressRing } from '../../src/design-system/loader/progress-ring'
import type { DevelopmentHost } from '../host/development-host'
import { Launcher } from './launcher'
import { ModuleFrame } from './module-frame'
import { OverlayView } from './overlay-view'
import styles from './phone.module.css'
import { Toasts } from './toasts'

/** A simulated phone with the module. The pages, dialogs and toasts of the super-app appear on top of it. */
export function Phone({ host, restartCount }: { host: DevelopmentHost; restartCount: number }) {
  const { screen, settings } = host
  const { country, person, language, system } = settings
  const isCovered = host.isModuleHidden || screen.overlays.length > 0

  return (
    <section
      className={styles.phone}
      aria-label="Phone"
      data-palette={system}
      onKeyDown={event => event.key === 'Escape' && host.back()}
    >
      {/* The module reads these settings only at its start. The key therefore restarts it when one of them changes. */}
      <ModuleFrame key={[country, person, language, system, restartCount].join()} host={host} isCovered={isCovered} />
      {host.isModuleHidden && <Launcher host={host} />}
      {screen.overlays.map(overlay => (
        <OverlayView key={overlay.id} overlay={overlay} />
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
