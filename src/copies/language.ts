import { type CopyLanguage, copyLanguages } from './define-copies'

/** The device's locale, "es-MX"; a page address may override it with ?lang=pt-BR. */
export const deviceLocale =
  new URLSearchParams(globalThis.location?.search).get('lang') ?? globalThis.navigator?.language ?? 'en'

export const currentCopyLanguage: CopyLanguage = copyLanguages.find(language => deviceLocale.includes(language)) ?? 'en'
