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
    ref={expectPicture}
    className={tint ? styles.tinted : styles.icon}
    data-url={url}
    style={tint ? { inlineSize: size, color: tint } : { inlineSize: size }}
  />
)

const expecting: HTMLElement[] = []

function expectPicture(icon: HTMLElement | null) {
  if (!icon) return
  if (expecting.length === 0) requestAnimationFrame(() => requestAnimationFrame(fetchExpected)) // after they are painted
  expecting.push(icon)
}

function fetchExpected() {
  for (const icon of expecting.splice(0)) if (!groupsTell || !icon.closest('[data-far]')) fetchPicture(icon)
}

/** The first WebViews of Chrome 108 may not know the event below by its name. */
const groupsTell = 'ContentVisibilityAutoStateChangeEvent' in window

/** Groups of a long list tell when they come near the screen. Thousands of icons that are watched make scrolling falter. */
document.addEventListener(
  'contentvisibilityautostatechange',
  event => {
    const { target, skipped } = event as ContentVisibilityAutoStateChangeEvent
    if (skipped || !(target instanceof HTMLElement)) return
    delete target.dataset.far
    for (const icon of target.querySelectorAll<HTMLElement>('[data-url]')) fetchPicture(icon)
  },
  { capture: true },
)

function fetchPicture(icon: HTMLElement) {
  const { url, state } = icon.dataset
  if (!url || state) return
  if (icon.className === styles.icon) show(icon, url)
  else color(icon, url)
}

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
