import { memo, useState } from 'react'
import type { DevelopmentHost } from '../host/development-host'
import { type EntryKind, entryKinds, type JournalEntry } from '../host/journal'
import styles from './journal-view.module.css'

/** Lists everything that the host and the module have sent each other, the latest first. */
export function JournalView({ host }: { host: DevelopmentHost }) {
  const [kind, setKind] = useState<EntryKind | 'all'>('all')
  const [search, setSearch] = useState('')
  const { entries } = host.journal
  const entriesOfKind = (kind: EntryKind | 'all') =>
    kind === 'all' ? entries : entries.filter(entry => entry.kind === kind)
  const matches = entriesOfKind(kind).filter(entry => searchTextOf(entry).includes(search.toLowerCase()))

  return (
    <section className={styles.journal} aria-label="Journal">
      <header>
        {(['all', ...entryKinds] as const).map(option => (
          <label key={option} data-kind={option}>
            <input type="radio" name="kind" checked={option === kind} onChange={() => setKind(option)} />
            {option} <small>{entriesOfKind(option).length}</small>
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
        {matches
          .slice(-maxEntries)
          .reverse()
          .map(entry => (
            <EntryRow key={`${entry.timestamp} ${entry.id}`} entry={entry} />
          ))}
      </ol>
      {matches.length > maxEntries && (
        <p>{matches.length - maxEntries} older entries are hidden. Use the search to find them.</p>
      )}
    </section>
  )
}

const maxEntries = 300

const searchTextOf = ({ name, subject }: JournalEntry) => `${name} ${subject ?? ''}`.toLowerCase()

const EntryRow = memo(function EntryRow({ entry }: { entry: JournalEntry }) {
  const [isOpen, setIsOpen] = useState(false)
  const { kind, from, name, subject, timestamp, duration, argument, reply } = entry
  const hasFailed = isErrorLog(argument) || (reply && ('error' in reply || isErrorReply(reply.result)))
  const isCall = name.endsWith('Method')

  return (
    <li data-kind={kind} data-failed={hasFailed || undefined}>
      <details onToggle={event => setIsOpen(event.currentTarget.open)}>
        <summary>
          <time>{new Date(timestamp).toLocaleTimeString('en-GB')}</time>
          <span role="img" aria-label={from === 'module' ? 'To the host' : 'To the module'}>
            {from === 'module' ? '→' : '←'}
          </span>
          <span className={styles.subject}>{subject ?? name}</span>
          {subject && <span className={styles.name}>{name}</span>}
          <span className={styles.duration}>{duration === undefined ? isCall && '…' : `${duration} ms`}</span>
        </summary>
        {isOpen && <pre>{formatJson({ sent: argument, ...reply })}</pre>}
      </details>
    </li>
  )
})

/** Formats a value as JSON. Nested JSON strings are shown as objects, and long strings such as images are truncated. */
function formatJson(value: unknown) {
  return JSON.stringify(
    value,
    (_, nested) => {
      if (typeof nested !== 'string') return nested
      try {
        const content = JSON.parse(nested)
        return typeof content === 'object' ? content : nested
      } catch {
        return nested.length > 2000 ? `${nested.slice(0, 200)}… (${nested.length} characters)` : nested
      }
    },
    2,
  )
}

const isErrorLog = (argument: unknown) =>
  typeof argument === 'object' && argument !== null && 'logLevel' in argument && argument.logLevel === 'e'

const isErrorReply = (result: unknown) => typeof result === 'string' && /"(requestR|r)esultType":"error"/.test(result)
