import { useId } from 'react'
import { DsIcon } from '../../src/design-system/icons/ds-icon'
import type { OpenOverlay } from '../host/phone-screen'
import styles from './overlay-view.module.css'

/** Renders a page, sheet or dialog of the super-app. */
export function OverlayView({ overlay }: { overlay: OpenOverlay }) {
  const { type, title, text, url, picture, choices, choose } = overlay
  const titleId = useId()
  // The last choice closes the overlay. On a page, it is the back button in the header.
  const backLabel = type === 'page' ? choices.at(-1) : undefined
  return (
    <div className={styles.overlay} data-type={type}>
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
          {url && <WebLink url={url} />}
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

/** Links to a website instead of showing it in an iframe, which many websites don't allow. */
function WebLink({ url }: { url: string }) {
  if (!/^https?:/.test(url)) return <p>{url}</p>
  return (
    <a href={url} target="_blank" rel="noreferrer">
      {url}
    </a>
  )
}
