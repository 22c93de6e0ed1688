import '../../src/design-system/tokens/base.css'
import { type ComponentType, type CSSProperties, useState } from 'react'
import { createRoot } from 'react-dom/client'
import { connect } from '../../src/host-bridge/connection'
import { DevelopmentHost } from '../host/development-host'
import styles from './catalogue.module.css'

/**
 * Every widget in its states. Each component exported by a `*.demo.tsx` beside a widget stands here under its name.
 * The address chooses what is shown: ?only=button&palette=dark&text=1.3&lang=pt
 */
function Catalogue() {
  const address = new URLSearchParams(location.search)
  const [palette, setPalette] = useState(address.get('palette') ?? 'light')
  const [textSize, setTextSize] = useState(Number(address.get('text') ?? 1))
  const only = address.get('only')

  return (
    <div data-palette={palette} className={styles.page}>
      <style>{`:root { font-size: ${textSize * 100}% }`}</style>
      {!only && (
        <header className={styles.header}>
          <h1>Catalogue</h1>
          <Choice name="Palette" value={palette} options={['light', 'dark']} choose={setPalette} />
          <Choice name="Text" value={textSize} options={[0.85, 1, 1.3, 1.6]} choose={setTextSize} />
          <Choice
            name="Language"
            value={address.get('lang') ?? navigator.language}
            options={['es', 'pt', 'en']}
            choose={lang => location.replace(`?lang=${lang}`)}
          />
        </header>
      )}
      {widgets
        .filter(({ name }) => !only || name === only)
        .map(({ name, demos }) => (
          <section key={name} id={name} className={styles.widget}>
            <h2>{name}</h2>
            {demos.map(([title, Demo]) => (
              <div key={title} className={styles.demo}>
                <h3>{title}</h3>
                <Demo />
              </div>
            ))}
          </section>
        ))}
    </div>
  )
}

interface ChoiceProps<T> {
  name: string
  value: T
  options: readonly T[]
  choose: (value: T) => void
}

function Choice<T extends string | number>({ name, value, options, choose }: ChoiceProps<T>) {
  return (
    <fieldset className={styles.choice} style={{ '--options': options.length } as CSSProperties}>
      <legend>{name}</legend>
      {options.map(option => (
        <button key={option} type="button" aria-pressed={option === value} onClick={() => choose(option)}>
          {option}
        </button>
      ))}
    </fieldset>
  )
}

const modules = import.meta.glob<Record<string, ComponentType>>('../../src/**/*.demo.tsx', { eager: true })
const widgets = Object.entries(modules).map(([path, demos]) => ({
  name: path.split('/').at(-1)?.replace('.demo.tsx', '') ?? path,
  demos: Object.entries(demos),
}))

// Pictures ask the host where they are kept.
connect(new DevelopmentHost().openPort())

const root = document.getElementById('catalogue')
if (root) createRoot(root).render(<Catalogue />)
