import type { Reply } from './module-connection'

/** All that has passed between host and module, in its order. */
export class Journal {
  readonly entries: JournalEntry[] = []

  constructor(private readonly changed: () => void) {}

  add(entry: Pick<JournalEntry, 'from' | 'name' | 'argument'> & { readonly subject?: string }): JournalEntry {
    const [kind, key] = kinds[entry.name] ?? ['call']
    const added = { subject: subjectOf(entry.argument, key), ...entry, kind, id: this.entries.length, at: Date.now() }
    this.entries.push(added)
    this.changed()
    return added
  }

  /** Entries are never changed but replaced, so that only the changed row is drawn again. */
  addReply({ id, at }: JournalEntry, answer: Reply) {
    const entry = this.entries[id]
    if (entry?.at !== at) return // cleared meanwhile
    this.entries[id] = { ...entry, reply: answer, duration: Date.now() - at }
    this.changed()
  }

  /** Something is missing or wrong, and a developer should see it. */
  warn(subject: string, argument?: unknown) {
    this.add({ from: 'host', name: 'warning', subject, argument })
  }

  clear() {
    this.entries.length = 0
    this.changed()
  }

  /** What the module has sent with each call of this method. */
  argumentsOf<Argument>(method: string): Argument[] {
    return this.entries.filter(({ name }) => name === method).map(({ argument }) => argument as Argument) // its own words
  }
}

export interface JournalEntry {
  readonly id: number
  readonly at: number
  readonly from: 'module' | 'host'
  readonly kind: EntryKind
  /** The method, or what it is when it is no call. */
  readonly name: string
  /** What it is about: a path, a message id, an event's name. */
  readonly subject?: string | undefined
  readonly argument?: unknown
  readonly reply?: Reply
  /** Milliseconds to the answer. */
  readonly duration?: number
}

export const entryKinds = ['call', 'request', 'message', 'event', 'log', 'realtime', 'warning'] as const
export type EntryKind = (typeof entryKinds)[number]

/** The kind of each method, and which part of its argument says what it is about. */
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
