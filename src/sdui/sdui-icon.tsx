import { openPictureAt } from '../design-system/remote-assets/open-picture'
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
export const SduiIcon = ({ url, size, tint }: Props) => (
  <span
    key={url}
    className={tint ? styles.tinted : styles.icon}
    data-url={url}
    style={tint ? { inlineSize: size, color: tint } : { inlineSize: size }}
  />
)

/** The browser starts an icon's animation once it lays it out. Thousands that are observed instead make scrolling falter. */
document.addEventListener('animationstart', ({ target }) => {
  if (target instanceof HTMLElement && target.dataset.url && !target.dataset.state) show(target, target.dataset.url)
})

async function show(icon: HTMLElement, url: string) {
  icon.dataset.state = 'loading'
  try {
    const { src, foreign } = await openPictureAt(url)
    icon.style.setProperty('--picture', `url("${src}")`)
    icon.dataset.state = foreign ? 'foreign' : 'open'
    // Captures leave it out, as its server keeps its bytes from web pages.
    if (foreign) icon.dataset.foreign = 'true'
  } catch {
    icon.dataset.state = 'failed'
  }
}
