import { openPictureToColor } from '../design-system/remote-assets/open-picture'
import styles from './sdui-icon.module.css'

interface Props {
  readonly url: string
  readonly size: number
  /** A colour for CSS: only the picture's shape is drawn. */
  readonly tint?: string
}

/**
 * The small picture of a row. There may be thousands, so it is one element without state or effects, and its picture is
 * fetched when it comes near the screen.
 */
export const SduiIcon = ({ url, size, tint }: Props) =>
  tint ? (
    <span key={url} className={styles.tinted} data-url={url} style={{ inlineSize: size, color: tint }} />
  ) : (
    <img key={url} className={styles.icon} src={url} alt="" loading="lazy" style={{ inlineSize: size }} />
  )

const settle = ({ type, target }: Event) => {
  if (target instanceof HTMLImageElement && target.className === styles.icon)
    target.dataset.state = type === 'load' ? 'open' : 'failed'
}
document.addEventListener('load', settle, true)
document.addEventListener('error', settle, true)

/** The browser starts an icon's animation once it lays it out. Thousands that are observed instead make scrolling falter. */
document.addEventListener('animationstart', ({ target }) => {
  if (target instanceof HTMLElement && target.dataset.url && !target.dataset.state) color(target, target.dataset.url)
})

async function color(icon: HTMLElement, url: string) {
  icon.dataset.state = 'loading'
  try {
    const { src, foreign } = await openPictureToColor(url)
    icon.style.setProperty('--picture', `url("${src}")`)
    icon.dataset.state = foreign ? 'foreign' : 'open'
    // Captures leave it out, as its server keeps its bytes from web pages.
    if (foreign) icon.dataset.foreign = 'true'
  } catch {
    icon.dataset.state = 'failed'
  }
}
