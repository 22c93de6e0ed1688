/** Returns a date in the future, or in the past if `days` is negative. */
export const daysFromNow = (days: number) => new Date(Date.now() + days * 86_400_000)

/** Formats a date in Spanish, Portuguese and English. The backend sends the text in the user's language. */
export function localizedDate(date: Date, options: Intl.DateTimeFormatOptions) {
  const inLanguage = (language: string) => date.toLocaleString(language, options)
  return { es: inLanguage('es'), pt: inLanguage('pt'), en: inLanguage('en') }
}
