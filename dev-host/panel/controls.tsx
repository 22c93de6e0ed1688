import type { ReactNode } from 'react'
import { countryCodes } from '../../src/host-bridge/country'
import type { DevelopmentHost } from '../host/development-host'
import people from '../host/people.json'
import { defaultTreatments } from '../host/treatments'
import { Choice, Select } from './choice'
import styles from './controls.module.css'
import { HostActions } from './host-actions'

/** The control panel. The developer can send messages to the module, change the settings of the phone, and simulate errors. */
export function Controls({ host, restart }: { host: DevelopmentHost; restart: () => void }) {
  const { country, person, language, textSize, system, location, delay, realtime, treatments } = host.settings

  return (
    <section className={styles.controls} aria-label="Controls">
      <Group title="Module">
        <HostActions host={host} restart={restart} />
      </Group>

      <Group title="Phone">
        <Select
          label="Country"
          value={country}
          options={countryCodes.map(code => [code, code])}
          onChange={country => host.changeSettings({ country, language: country === 'BR' ? 'pt' : 'es' })}
        />
        <Select
          label="User"
          value={person}
          options={[
            ['Default', undefined],
            ...(Object.keys(people) as (keyof typeof people)[]).map(key => [people[key].name, key] as const), // the keys of people.json
            ['None', 'nobody'],
          ]}
          onChange={person => host.changeSettings({ person })}
        />
        <Choice
          label="Language"
          value={language}
          options={['es', 'pt', 'en'].map(code => [code, code])}
          onChange={language => host.changeSettings({ language })}
        />
        <Choice
          label="Text"
          value={textSize}
          options={[0.85, 1, 1.3, 1.6].map(size => [`${size * 100}%`, size])}
          onChange={textSize => host.changeSettings({ textSize })}
        />
        <Choice
          label="System"
          value={system}
          options={[
            ['light', 'light'],
            ['dark', 'dark'],
          ]}
          onChange={system => host.changeSettings({ system })}
        />
        <Choice
          label="Location"
          value={location}
          options={[
            ['allowed', 'allowed'],
            ['ask', 'ask'],
            ['denied', 'denied'],
          ]}
          onChange={location => host.changeSettings({ location })}
        />
      </Group>

      <Group title="Replies">
        <Choice
          label="Delay"
          value={delay}
          options={[
            ['none', 0],
            ['½ s', 500],
            ['2 s', 2000],
            ['10 s', 10000],
          ]}
          onChange={delay => host.changeSettings({ delay })}
        />
        <Choice
          label="Realtime"
          value={realtime}
          options={[
            ['answers', 'answers'],
            ['silent', 'silent'],
            ['ends', 'ends'],
            ['fails', 'fails'],
          ]}
          onChange={realtime => host.changeSettings({ realtime })}
        />
      </Group>

      <Group title="Treatments">
        {Object.entries(defaultTreatments).map(([name, defaultValue]) => (
          <label key={name} className={styles.field}>
            {name}
            <input
              value={treatments[name] ?? defaultValue}
              onChange={event => host.changeSettings({ treatments: { ...treatments, [name]: event.target.value } })}
            />
          </label>
        ))}
      </Group>
    </section>
  )
}

const Group = ({ title, children }: { title: string; children: ReactNode }) => (
  <details className={styles.group} open={title !== 'Treatments'}>
    <summary>{title}</summary>
    {children}
  </details>
)
