export const copyLanguages = ['es', 'en', 'pt'] as const
export type CopyLanguage = (typeof copyLanguages)[number]

/**
 * Declares the texts of a screen that the host translates. Here, the translation id of the title is "pay_rewards_history_title", and in
 * the Mexican version of the page "pay_rewards_history_mx_title". If other parts of the ids differ in Mexico, `mexico` contains the
 * suffixes for this version.
 *
 *     export const HistoryModuleCopies = hostCopies('HistoryModuleCopies', 'pay_rewards_history_', { title: 'title' })
 */
export const hostCopies = <Member extends string>(
  name: string,
  prefix: string,
  suffixes: Suffixes<Member>,
  { mexico = suffixes }: { readonly mexico?: Suffixes<NoInfer<Member>> & Suffixes<string> } = {},
): HostCopies<Member> => ({
  kind: 'host',
  name,
  ids: addPrefix(prefix, suffixes),
  mexicanIds: addPrefix(`${prefix}mx_`, mexico),
})

type Suffixes<Member extends string> = Readonly<Record<Member, string>>

function addPrefix<Member extends string>(prefix: string, suffixes: Suffixes<Member>) {
  const ids = Object.entries<string>(suffixes).map(([member, suffix]) => [member, prefix + suffix])
  return Object.fromEntries(ids) as Record<Member, string> // has the same keys as `suffixes`
}

export interface HostCopies<Member extends string = string> {
  readonly kind: 'host'
  readonly name: string
  /** The translation id of each text. */
  readonly ids: Readonly<Record<Member, string>>
  readonly mexicanIds: Readonly<Record<Member, string>>
}

/**
 * Declares the texts of a screen that the module translates itself. They are in the code, or come from the backend.
 *
 *     ownCopies('YourPocketsModuleCopies', {
 *       title: { es: 'Tus bolsillos', en: 'Your pockets', pt: 'Seus bolsos' },
 *       exit: 'Salir',
 *       hero: remoteCopy('pay_rewards_home_mx_hero', 'Beneficios'),
 *     })
 */
export const ownCopies = <Member extends string>(
  name: string,
  members: Record<Member, CopyDefinition | CountryCopies>,
): OwnCopies<Member> => ({ kind: 'own', name, members })

export interface OwnCopies<Member extends string = string> {
  readonly kind: 'own'
  readonly name: string
  readonly members: Readonly<Record<Member, CopyDefinition | CountryCopies>>
}

/** One text for all languages, a text for each language, or a text from the backend. */
export type CopyDefinition = LocalText | RemoteCopy
export type LocalText = string | LocalizedCopy
export type LocalizedCopy = Readonly<Record<CopyLanguage, string>>

export interface RemoteCopy {
  readonly remoteKey: string
  readonly fallback?: LocalText
}
export const remoteCopy = (remoteKey: string, fallback?: LocalText): RemoteCopy => ({ remoteKey, fallback })

/** A text that differs by country. `global` is the text for all other countries. */
export interface CountryCopies {
  readonly byCountry: { readonly [country in CopyCountry]?: CopyDefinition }
}
export type CopyCountry = 'global' | 'mx' | 'co' | 'br' | 'pe' | 'cl'

export type Copies<Member extends string = string> = HostCopies<Member> | OwnCopies<Member>

/** The return type of `useCopy`: a string for each declared text. */
export type CopyTexts<C extends Copies> = C extends Copies<infer Member> ? { readonly [M in Member]: string } : never

/** The names under which the host finds the translations of a feature. */
export interface TranslationTables {
  readonly tableNameKey: string
  readonly resourcesBundleNameKey: string
}

export const translationTables = (tableName: string): TranslationTables => ({
  tableNameKey: tableName,
  resourcesBundleNameKey: `${tableName}Resources`,
})

/** All texts of a page. They are loaded before its screen is rendered. */
export type PageCopies =
  HostPageCopies | { readonly kind: 'own'; readonly copies: readonly OwnCopies[]; readonly remote?: RemoteTexts }

export interface HostPageCopies {
  readonly kind: 'host'
  readonly tables: TranslationTables
  readonly copies: readonly HostCopies[]
}

export const hostPageCopies = (tables: TranslationTables, ...copies: readonly HostCopies[]): HostPageCopies => ({
  kind: 'host',
  tables,
  copies,
})

/** Returns the texts of the Mexican version of a page. The host has separate translations for it. */
export const mexicanPageCopies = ({ tables, copies }: HostPageCopies): HostPageCopies =>
  hostPageCopies(
    translationTables(tables.tableNameKey.replace('Feature', 'MXFeature')),
    ...copies.map(group => ({ ...group, ids: group.mexicanIds })),
  )

export const ownPageCopies = (...copies: readonly OwnCopies[]): PageCopies => ({ kind: 'own', copies })

/** Like `ownPageCopies`, for copies with texts from the backend. */
export const remotePageCopies = (remote: RemoteTexts, ...copies: readonly OwnCopies[]): PageCopies => ({
  kind: 'own',
  copies,
  remote,
})

/** Loads texts from the backend. Both functions return undefined if the texts aren't available. */
export interface RemoteTexts {
  readonly readCache: () => Promise<readonly RemoteText[] | undefined>
  readonly fetch: (keys: readonly string[]) => Promise<readonly RemoteText[] | undefined>
}

export interface RemoteText {
  readonly key: string
  readonly value: string
}
