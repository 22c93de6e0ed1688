import { loadPictureWithCors } from '../../../design-system/remote-assets/load-picture'
import styles from './sdui-icon.module.css'

interface Props {
  readonly url: string
  readonly size: number
  /** A CSS color that replaces the colors of the image. */
  readonly tint?: string
}

/** The icon of a list item. It has no React state or effects, because a page may contain thousands of icons. */
export const SduiIcon = ({ url, size, tint }: Props) => (
  <span
    key={url}
    ref={scheduleImage}
    className={tint ? styles.tinted : styles.icon}
    data-url={url}
    style={tint ? { inlineSize: size, color: tint } : { inlineSize: size }}
  />
)

const scheduledIcons: HTMLElement[] = []

function scheduleImage(icon: HTMLElement | null) {
  if (!icon) return
  if (scheduledIcons.length === 0) requestAnimationFrame(() => requestAnimationFrame(loadScheduledImages)) // after the paint
  scheduledIcons.push(icon)
}

function loadScheduledImages() {
  for (const icon of scheduledIcons.splice(0))
    if (!supportsVisibilityEvent || !icon.closest('[data-far]')) loadImage(icon)
}

/** Browsers without this event load all images at once. */
const supportsVisibilityEvent = 'ContentVisibilityAutoStateChangeEvent' in window

// Load the icons of a list when they come near the viewport. An `IntersectionObserver` for thousands of them would slow down scrolling.
document.addEventListener(
  'contentvisibilityautostatechange',
  event => {
    const { target, skipped } = event as ContentVisibilityAutoStateChangeEvent
    if (skipped || !(target instanceof HTMLElement)) return
    delete target.dataset.far
    for (const icon of target.querySelectorAll<HTMLElement>('[data-url]')) loadImage(icon)
  },
  { capture: true },
)

function loadImage(icon: HTMLElement) {
  const { url, state } = icon.dataset
  if (!url || state) return
  if (icon.className === styles.icon) showImage(icon, url)
  else showTintedImage(icon, url)
}

function showImage(icon: HTMLElement, url: string, state = 'open') {
  icon.style.setProperty('--picture', `url(${JSON.stringify(url)})`)
  icon.dataset.state = state
}

async function showTintedImage(icon: HTMLElement, url: string) {
  icon.dataset.state = 'loading'
  try {
    const { withoutCors } = await loadPictureWithCors(url)
    showImage(icon, url, withoutCors ? 'without-cors' : 'open')
    // Screenshots omit these images, because a canvas can't read images without CORS.
    if (withoutCors) icon.dataset.withoutCors = 'true'
  } catch {
    icon.dataset.state = 'failed'
  }
}
