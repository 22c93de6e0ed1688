import '../../src/design-system/tokens/base.css'
import { type ComponentType, useState } from 'react'
import { createRoot } from 'react-dom/client'
import { currentCopyLanguage } from '../../src/copies/language'
import { applyTextZoom } from '../../src/design-system/tokens/text-zoom'
import { connect } from '../../src/host-bridge/connection'
import { DevelopmentHost } from '../host/development-host'
import { Choice } from '../panel/choice'
import styles from './catalogue.module.css'

/**
 * Shows every component of the design system in all its states. Each export of a `*.demo.tsx` file is a demo. The URL can contain options,
 * such as `?palette=dark&text=1.3&lang=pt`. With `?only=button`, the page shows a single component.
 */
function Catalogue() {
  const [url, setUrl] = useState(() => new URL(location.href))
  const palette = url.searchParams.get('palette') ?? 'light'
  const textSize = Number(url.searchParams.get('text') ?? 1)
  const only = url.searchParams.get('only')

  function set(name: string, value: string | number) {
    const next = new URL(location.href)
    next.searchParams.set(name, String(value))
    history.replaceState(null, '', next)
    setUrl(next)
    // The module reads the language only when the page loads.
    if (name === 'lang') location.reload()
  }

  return (
    <div data-palette={palette} className={styles.catalogue}>
      <style>{`:root { font-size: ${textSize * 100}% }`}</style>
      {!only && (
        <>
          <button type="button" className={styles.open} popoverTarget="index">
            All components
          </button>
          <div id="index" popover="auto" className={styles.index}>
            <h1>Catalogue</h1>
            <Choice label="Palette" value={palette} options={palettes} onChange={value => set('palette', value)} />
            <Choice label="Text" value={textSize} options={textSizes} onChange={value => set('text', value)} />
            <Choice
              label="Language"
              value={currentCopyLanguage}
              options={languages}
              onChange={value => set('lang', value)}
            />
            <nav>
              {components.map(({ name }) => (
                <a key={name} href={`#${name}`} onClick={() => document.getElementById('index')?.hidePopover()}>
                  {toWords(name)}
                </a>
              ))}
            </nav>
          </div>
        </>
      )}
      <div lang="es">
        {components
          .filter(({ name, file }) => !only || only === name || only === file)
          .map(({ name, demos }) => (
            <section
              key={name}
              id={name}
              className={styles.component}
              data-full-width={fullWidthComponents.has(name) || undefined}
            >
              <h2 lang="en">{toWords(name)}</h2>
              {demos.map(([title, Demo]) => (
                <div key={title} className={styles.demo}>
                  <h3 lang="en">{toWords(title)}</h3>
                  <div className={styles.preview}>
                    <Demo />
                  </div>
                </div>
              ))}
            </section>
          ))}
      </div>
    </div>
  )
}

const palettes = [
  ['Light', 'light'],
  ['Dark', 'dark'],
] as const
const textSizes = [0.85, 1, 1.3, 1.6].map(size => [`${size * 100}%`, size] as const)
const languages = [
  ['ES', 'es'],
  ['PT', 'pt'],
  ['EN', 'en'],
] as const

/** Turns names such as "icon-button" and "LongText" into words. */
const toWords = (name: string) => name.replaceAll('-', ' ').replace(/\B[A-Z]/g, letter => ` ${letter.toLowerCase()}`)

/** Components that are shown without horizontal margins. */
const fullWidthComponents = new Set([
  'carousel',
  'dates',
  'feedback',
  'fields',
  'list-item',
  'loader',
  'result',
  'shrinking-header',
  'support-bubble',
  'tab-bar',
  'toolbar',
])

const modules = import.meta.glob<Record<string, ComponentType>>('../../src/**/*.demo.tsx', { eager: true })
const components = Object.entries(modules).map(([path, demos]) => {
  const [file = '', name = ''] = path.split('/').reverse()
  return { name, file: file.replace('.demo.tsx', ''), demos: Object.entries(demos) }
})

applyTextZoom()
// The components that show images need a host, because they ask it for the cache directory.
connect(new DevelopmentHost().openPort())

const root = document.getElementById('catalogue')
if (root) createRoot(root).render(<Catalogue />)
