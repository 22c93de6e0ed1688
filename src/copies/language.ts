import { type CopyLanguage, copyLanguages } from './define-copies'

/** The device's locale, such as "es-MX". The URL parameter `lang` overrides it. */
export const deviceLocale =
  new URLSearchParams(globalThis.location?.search).get('lang') ?? globalThis.navigator?.language ?? 'en'

export const currentCopyLanguage: CopyLanguage = copyLanguages.find(language => deviceLocale.includes(language)) ?? 'en'
