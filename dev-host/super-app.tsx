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

const host = new DevelopmentHost({ ...initialSettings(), isAttended: true, pace: 800 })
host.onChange(() => saveSettings(host.settings))

/** The module on a phone, and beside it what it says to its host and how the host behaves. */
function SuperApp() {
  useHost(host)
  const [start, setStart] = useState(0)
  const isBare = new URLSearchParams(location.search).has('bare')

  return (
    <main className={styles.superApp} data-palette="light" data-bare={isBare || undefined}>
      <Phone host={host} start={start} />
      {!isBare && (
        <>
          <Controls host={host} restart={() => setStart(start + 1)} />
          <JournalView host={host} />
        </>
      )}
    </main>
  )
}

const root = document.getElementById('super-app')
if (root) createRoot(root).render(<SuperApp />)
