import { openPictureAt } from '../design-system/remote-assets/open-picture'
import styles from './sdui-icon.module.css'
import { sduiColor } from './tokens/sdui-color'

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

/** The one that "left_icon" names, with the attributes that go with it. */
export const leftIcon = (attributes: LeftIcon) =>
  attributes.left_icon && (
    <SduiIcon
      url={attributes.left_icon}
      size={attributes.left_icon_size ?? 16}
      tint={
        attributes.left_icon_style === 'icon' ? sduiColor(attributes.left_icon_tint_color, 'grayContentA') : undefined
      }
    />
  )

interface LeftIcon {
  readonly left_icon?: string
  readonly left_icon_size?: number
  /** The colour counts for an "icon" alone; other pictures keep their own. */
  readonly left_icon_style?: string
  readonly left_icon_tint_color?: string
}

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
