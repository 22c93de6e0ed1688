import type { Reply } from './module-connection'

/** Records all messages between the host and the module, in chronological order. */
export class Journal {
  readonly entries: JournalEntry[] = []

  constructor(private readonly changed: () => void) {}

  add(entry: Pick<JournalEntry, 'from' | 'name' | 'argument'> & { readonly subject?: string }): JournalEntry {
    const [kind, key] = kinds[entry.name] ?? ['call']
    const newEntry = {
      subject: subjectOf(entry.argument, key),
      ...entry,
      kind,
      id: this.entries.length,
      at: Date.now(),
    }
    this.entries.push(newEntry)
    this.changed()
    return newEntry
  }

  /** Replaces the entry instead of changing it, so that React only re-renders its row. */
  addReply({ id, at }: JournalEntry, reply: Reply) {
    const entry = this.entries[id]
    if (entry?.at !== at) return // the journal was cleared after the call
    this.entries[id] = { ...entry, reply, duration: Date.now() - at }
    this.changed()
  }

  /** Adds a warning for the developer. */
  warn(subject: string, argument?: unknown) {
    this.add({ from: 'host', name: 'warning', subject, argument })
  }

  clear() {
    this.entries.length = 0
    this.changed()
  }

  /** Returns the arguments of all calls of a method. */
  argumentsOf<Argument>(method: string): Argument[] {
    return this.entries.filter(({ name }) => name === method).map(({ argument }) => argument as Argument) // trusted, because it comes from the module
  }
}

export interface JournalEntry {
  readonly id: number
  readonly at: number
  readonly from: 'module' | 'host'
  readonly kind: EntryKind
  /** The name of the method. Entries that aren't calls have the names "back", "stream" and "warning". */
  readonly name: string
  /** The path, message id or event name. */
  readonly subject?: string | undefined
  readonly argument?: unknown
  readonly reply?: Reply
  /** Milliseconds until the reply. */
  readonly duration?: number
}

export const entryKinds = ['call', 'request', 'message', 'event', 'log', 'realtime', 'warning'] as const
export type EntryKind = (typeof entryKinds)[number]

/** The kind of each method, and the key of the subject in its argument. */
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
