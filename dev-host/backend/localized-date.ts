/** So many days from now; before now, if they are negative. */
export const daysFromNow = (days: number) => new Date(Date.now() + days * 86_400_000)

/** A date as the backend writes it for its users, in each language. */
export function localizedDate(date: Date, parts: Intl.DateTimeFormatOptions) {
  const inLanguage = (language: string) => date.toLocaleString(language, parts)
  return { es: inLanguage('es'), pt: inLanguage('pt'), en: inLanguage('en') }
}
