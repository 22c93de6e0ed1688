import { useId } from 'react'
import { DsIcon } from '../../src/design-system/icons/ds-icon'
import type { OpenSurface } from '../host/phone-screen'
import styles from './surface-view.module.css'

/** Renders a page, sheet or dialog of the super-app. */
export function SurfaceView({ surface }: { surface: OpenSurface }) {
  const { type, title, text, address, picture, choices, choose } = surface
  const titleId = useId()
  // The last choice closes the surface. A page shows it as a back button in the header.
  const backLabel = type === 'page' ? choices.at(-1) : undefined
  return (
    <div className={styles.surface} data-type={type}>
      <section role="dialog" aria-labelledby={titleId}>
        <header>
          {backLabel && (
            // biome-ignore lint/a11y/noAutofocus: allows closing the page with the keyboard
            <button type="button" autoFocus aria-label={backLabel} onClick={() => choose(backLabel)}>
              <DsIcon name="arrowLeft" />
            </button>
          )}
          <h2 id={titleId}>{title}</h2>
        </header>
        <div className={styles.content}>
          {picture && <img src={`data:image/png;base64,${picture}`} alt={title} />}
          {text && <p>{text}</p>}
          {address && <WebAddress address={address} />}
        </div>
        <footer>
          {(backLabel ? choices.slice(0, -1) : choices).map((choice, index) => (
            // biome-ignore lint/a11y/noAutofocus: a dialog takes the focus, as on a phone
            <button key={choice} type="button" autoFocus={index === 0} onClick={() => choose(choice)}>
              {choice}
            </button>
          ))}
        </footer>
      </section>
    </div>
  )
}

/** Shows only a link, because many websites don't allow iframes. */
function WebAddress({ address }: { address: string }) {
  if (!/^https?:/.test(address)) return <p>{address}</p>
  return (
    <a href={address} target="_blank" rel="noreferrer">
      {address}
    </a>
  )
}
