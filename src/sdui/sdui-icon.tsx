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
 * fetched when it comes near the screen, once the row's texts are painted.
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
  if (!(target instanceof HTMLElement) || !target.dataset.url || target.dataset.state) return
  if (target.className === styles.icon) show(target, target.dataset.url)
  else color(target, target.dataset.url)
})

function show(icon: HTMLElement, url: string, state = 'open') {
  icon.style.setProperty('--picture', `url(${JSON.stringify(url)})`)
  icon.dataset.state = state
}

async function color(icon: HTMLElement, url: string) {
  icon.dataset.state = 'loading'
  try {
    const { foreign } = await openPictureToColor(url)
    show(icon, url, foreign ? 'foreign' : 'open')
    // Captures leave it out, as its server keeps its bytes from web pages.
    if (foreign) icon.dataset.foreign = 'true'
  } catch {
    icon.dataset.state = 'failed'
  }
}
