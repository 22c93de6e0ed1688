import { memo, useState } from 'react'
import type { DevelopmentHost } from '../host/development-host'
import { type EntryKind, entryKinds, type JournalEntry } from '../host/journal'
import styles from './journal-view.module.css'

/** Everything that passes between host and module, the latest first. */
export function JournalView({ host }: { host: DevelopmentHost }) {
  const [kind, setKind] = useState<EntryKind | 'all'>('all')
  const [search, setSearch] = useState('')
  const { entries } = host.journal
  const ofKind = (kind: EntryKind | 'all') => (kind === 'all' ? entries : entries.filter(entry => entry.kind === kind))
  const found = ofKind(kind).filter(entry => searchTextOf(entry).includes(search.toLowerCase()))

  return (
    <section className={styles.journal} aria-label="Journal">
      <header>
        {(['all', ...entryKinds] as const).map(option => (
          <label key={option} data-kind={option}>
            <input type="radio" name="kind" checked={option === kind} onChange={() => setKind(option)} />
            {option} <small>{ofKind(option).length}</small>
          </label>
        ))}
        <input
          type="search"
          aria-label="Search"
          placeholder="Search"
          value={search}
          onChange={event => setSearch(event.target.value)}
        />
        <button type="button" onClick={() => host.journal.clear()}>
          Clear
        </button>
      </header>
      <ol>
        {found
          .slice(-maxEntries)
          .reverse()
          .map(entry => (
            <EntryRow key={`${entry.at} ${entry.id}`} entry={entry} />
          ))}
      </ol>
      {found.length > maxEntries && <p>{found.length - maxEntries} earlier ones: search for them.</p>}
    </section>
  )
}

const maxEntries = 300

const searchTextOf = ({ name, subject }: JournalEntry) => `${name} ${subject ?? ''}`.toLowerCase()

const EntryRow = memo(function EntryRow({ entry }: { entry: JournalEntry }) {
  const [isOpen, setIsOpen] = useState(false)
  const { kind, from, name, subject, at, duration: took, argument, reply: answer } = entry
  const hasFailed = isErrorLog(argument) || (answer && ('error' in answer || isErrorReply(answer.result)))
  const isCall = name.endsWith('Method')

  return (
    <li data-kind={kind} data-failed={hasFailed || undefined}>
      <details onToggle={event => setIsOpen(event.currentTarget.open)}>
        <summary>
          <time>{new Date(at).toLocaleTimeString('en-GB')}</time>
          <span role="img" aria-label={from === 'module' ? 'To the host' : 'To the module'}>
            {from === 'module' ? '→' : '←'}
          </span>
          <span className={styles.subject}>{subject ?? name}</span>
          {subject && <span className={styles.name}>{name}</span>}
          <span className={styles.took}>{took === undefined ? isCall && '…' : `${took} ms`}</span>
        </summary>
        {isOpen && <pre>{formatJson({ sent: argument, ...answer })}</pre>}
      </details>
    </li>
  )
})

/** JSON within texts is opened up, and long texts, such as pictures, are cut. */
function formatJson(value: unknown) {
  return JSON.stringify(
    value,
    (_, part) => {
      if (typeof part !== 'string') return part
      try {
        const content = JSON.parse(part)
        return typeof content === 'object' ? content : part
      } catch {
        return part.length > 2000 ? `${part.slice(0, 200)}… (${part.length} characters)` : part
      }
    },
    2,
  )
}

const isErrorLog = (argument: unknown) =>
  typeof argument === 'object' && argument !== null && 'logLevel' in argument && argument.logLevel === 'e'

const isErrorReply = (result: unknown) => typeof result === 'string' && /"(requestR|r)esultType":"error"/.test(result)
