import { useId } from 'react'
import { DsIcon } from '../../src/design-system/icons/ds-icon'
import type { OpenSurface } from '../host/phone-screen'
import styles from './surface-view.module.css'

/** One native-looking surface: a page with its title bar, a sheet from below, or a question in the middle. */
export function SurfaceView({ surface }: { surface: OpenSurface }) {
  const { type: look, title, text, address, picture, choices, choose } = surface
  const titleId = useId()
  // The last choice leads back; a page has it in its title bar.
  const wayOut = look === 'page' ? choices.at(-1) : undefined
  return (
    <div className={styles.surface} data-look={look}>
      <section role="dialog" aria-labelledby={titleId}>
        <header>
          {wayOut && (
            // biome-ignore lint/a11y/noAutofocus: so that it can be left by key
            <button type="button" autoFocus aria-label={wayOut} onClick={() => choose(wayOut)}>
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
          {(wayOut ? choices.slice(0, -1) : choices).map((choice, index) => (
            // biome-ignore lint/a11y/noAutofocus: what asks has the focus, as on a phone
            <button key={choice} type="button" autoFocus={index === 0} onClick={() => choose(choice)}>
              {choice}
            </button>
          ))}
        </footer>
      </section>
    </div>
  )
}

/** Many sites refuse to be framed, so the page is only named here. */
function WebAddress({ address }: { address: string }) {
  if (!/^https?:/.test(address)) return <p>{address}</p>
  return (
    <a href={address} target="_blank" rel="noreferrer">
      {address}
    </a>
  )
}
