import '../src/design-system/tokens/base.css'
import { useState } from 'react'
import { createRoot } from 'react-dom/client'
import { DevelopmentHost } from './host/development-host'
import { initialSettings, saveSettings } from './initial-settings'
import { Controls } from './panel/controls'
import { JournalView } from './panel/journal-view'
import { Phone } from './phone/phone'
import styles from './super-app.module.css'
import { useHost } from './use-host'

const host = new DevelopmentHost({ ...initialSettings(), interactive: true, eventInterval: 800 })
host.onChange(() => saveSettings(host.settings))

/** The development page: a simulated phone that shows the module, a control panel, and a journal of all messages. */
function SuperApp() {
  useHost(host)
  const [restartCount, setRestartCount] = useState(0)
  const hidePanel = new URLSearchParams(location.search).has('bare')

  return (
    <main className={styles.superApp} data-palette="light" data-bare={hidePanel || undefined}>
      <Phone host={host} restartCount={restartCount} />
      {!hidePanel && (
        <>
          <Controls host={host} restart={() => setRestartCount(restartCount + 1)} />
          <JournalView host={host} />
        </>
      )}
    </main>
  )
}

const root = document.getElementById('super-app')
if (root) createRoot(root).render(<SuperApp />)
