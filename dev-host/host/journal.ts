import type { Reply } from './module-connection'

/** Records everything that the host and the module send each other, in chronological order. */
export class Journal {
  readonly entries: JournalEntry[] = []

  constructor(private readonly onChange: () => void) {}

  add(entry: Pick<JournalEntry, 'from' | 'name' | 'argument'> & { readonly subject?: string }): JournalEntry {
    const [kind, key] = kinds[entry.name] ?? ['call']
    const newEntry = {
      subject: subjectOf(entry.argument, key),
      ...entry,
      kind,
      id: this.entries.length,
      timestamp: Date.now(),
    }
    this.entries.push(newEntry)
    this.onChange()
    return newEntry
  }

  /** Adds the reply to a call. Creates a new entry, because React re-renders a row only if its entry is a new object. */
  addReply({ id, timestamp }: JournalEntry, reply: Reply) {
    const entry = this.entries[id]
    if (entry?.timestamp !== timestamp) return // the journal was cleared after the call
    this.entries[id] = { ...entry, reply, duration: Date.now() - timestamp }
    this.onChange()
  }

  /** Adds a warning for the developer, such as about missing mock data. */
  warn(subject: string, argument?: unknown) {
    this.add({ from: 'host', name: 'warning', subject, argument })
  }

  clear() {
    this.entries.length = 0
    this.onChange()
  }

  /** Returns the arguments of all calls to a method. */
  argumentsOf<Argument>(method: string): Argument[] {
    return this.entries.filter(({ name }) => name === method).map(({ argument }) => argument as Argument) // trusted, because it comes from the module
  }
}

export interface JournalEntry {
  readonly id: number
  readonly timestamp: number
  readonly from: 'module' | 'host'
  readonly kind: EntryKind
  /** The name of the called method, or "back", "stream" or "warning" if the entry isn't a call. */
  readonly name: string
  /** A short description, such as the path of a request, a message ID or the name of an event. */
  readonly subject?: string | undefined
  readonly argument?: unknown
  readonly reply?: Reply
  /** Milliseconds until the reply. */
  readonly duration?: number
}

export const entryKinds = ['call', 'request', 'message', 'event', 'log', 'realtime', 'warning'] as const
export type EntryKind = (typeof entryKinds)[number]

/** By method, the kind of the journal entry, and the property of the argument that the entry shows as its subject. */
const kinds: Record<string, readonly [kind: EntryKind, key?: string]> = {
  makeRequestMethod: ['request', 'path'],
  customMessageMethod: ['message', 'messageId'],
  platformCustomMessageMethod: ['message', 'messageId'],
  navigateToMethod: ['message', 'path'],
  navigateBackMethod: ['message'],
  back: ['message'],
  eventMethod: ['event', 'event'],
  logMethod: ['log', 'message'],
  makeRealtimeMethod: ['realtime', 'path'],
  stream: ['realtime'],
  warning: ['warning'],
  showAlertMethod: ['call', 'message'],
  shareToMethod: ['call', 'message'],
  copyToClipboardMethod: ['call', 'message'],
  launchDeeplinkMethod: ['call', 'deeplink'],
  openUrlMethod: ['call', 'url'],
}

function subjectOf(argument: unknown, key?: string) {
  if (typeof argument === 'string') return argument
  return key && typeof argument === 'object' ? String((argument as Record<string, unknown> | null)?.[key]) : undefined
}
