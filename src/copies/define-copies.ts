/** The languages that the module speaks, in the order in which the device's locale is searched for them. */
export const copyLanguages = ['es', 'en', 'pt'] as const
export type CopyLanguage = (typeof copyLanguages)[number]

/**
 * The texts of one screen that the host translates: each member with its translation id.
 *
 *     export const PocketWallCopies = hostCopies('PocketWallCopies', 'pay_pockets_wall_', { title: 'title' })
 */
export function hostCopies<Member extends string>(
  name: string,
  prefix: string,
  suffixes: Record<Member, string>,
): HostCopies<Member> {
  const members = Object.entries<string>(suffixes)
  return {
    kind: 'host',
    name,
    suffixes,
    // its entries are those of `suffixes`
    ids: Object.fromEntries(members.map(([member, suffix]) => [member, prefix + suffix])) as Record<Member, string>,
  }
}

/** The same members under the other edition's prefix. */
export const withPrefix = <Member extends string>(generic: HostCopies<Member>, prefix: string): HostCopies<Member> =>
  hostCopies(generic.name, prefix, generic.suffixes)

export interface HostCopies<Member extends string = string> {
  readonly kind: 'host'
  readonly name: string
  readonly suffixes: Readonly<Record<Member, string>>
  /** Translation ids, in the order in which they are asked for. */
  readonly ids: Readonly<Record<Member, string>>
}

/**
 * The texts of one screen that the module brings along, or reads from the remote copies service. They are gated: the
 * screen isn't shown before each of them is there.
 *
 *     gatedCopies('PocketsListCopies', {
 *       title: { es: 'Tus bolsillos', en: 'Your pockets', pt: 'Seus bolsos' },
 *       exit: 'Salir',
 *       hero: remote('pay_rewards_home_mx_hero', 'Beneficios'),
 *     })
 */
export const gatedCopies = <Member extends string>(
  name: string,
  members: Record<Member, CopyDefinition | CountryCopies>,
): GatedCopies<Member> => ({ kind: 'gated', name, members })

export interface GatedCopies<Member extends string = string> {
  readonly kind: 'gated'
  readonly name: string
  readonly members: Readonly<Record<Member, CopyDefinition | CountryCopies>>
}

/** One text for every language, a text for each language, or a text of the remote copies service. */
export type CopyDefinition = LocalText | RemoteCopy
export type LocalText = string | LocalizedCopy
export type LocalizedCopy = Readonly<Record<CopyLanguage, string>>

export interface RemoteCopy {
  readonly remoteKey: string
  readonly fallback?: LocalText
}
export const remoteCopy = (remoteKey: string, fallback?: LocalText): RemoteCopy => ({ remoteKey, fallback })

/** A member whose text differs by country; `global` serves all others. */
export interface CountryCopies {
  readonly byCountry: { readonly [country in CopyCountry]?: CopyDefinition }
}
export type CopyCountry = 'global' | 'mx' | 'co' | 'br' | 'pe' | 'cl'

export type Copies<Member extends string = string> = HostCopies<Member> | GatedCopies<Member>

/** What `useCopy` gives for a screen's copies: each member's text. */
export type CopyTexts<C extends Copies> = C extends Copies<infer Member> ? { readonly [M in Member]: string } : never

/** Under which names the host finds a feature's translations. */
export interface TranslationTables {
  readonly tableNameKey: string
  readonly resourcesBundleNameKey: string
}

/** The names of a feature that has one table, in a bundle of the same name. */
export const translationTables = (feature: string): TranslationTables => ({
  tableNameKey: feature,
  resourcesBundleNameKey: `${feature}Resources`,
})

/** The texts of a page, loaded before its screen is shown. */
export type PageCopies =
  | HostPageCopies
  | { readonly kind: 'gated'; readonly copies: readonly GatedCopies[]; readonly remote?: RemoteCopiesConfig }

interface HostPageCopies {
  readonly kind: 'host'
  readonly tables: TranslationTables
  readonly copies: readonly HostCopies[]
}

export const hostPageCopies = (tables: TranslationTables, ...copies: readonly HostCopies[]): HostPageCopies => ({
  kind: 'host',
  tables,
  copies,
})

export const gatedPageCopies = (...copies: readonly GatedCopies[]): PageCopies => ({ kind: 'gated', copies })

/** Gated texts of which some come from the remote copies service; its answer is kept until the version changes. */
export const remotePageCopies = (remote: RemoteCopiesConfig, ...copies: readonly GatedCopies[]): PageCopies => ({
  kind: 'gated',
  copies,
  remote,
})

export interface RemoteCopiesConfig {
  readonly name: string
  readonly version: string
}
