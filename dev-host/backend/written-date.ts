/** A date as the backend writes it for its users, in each language. */
export function writtenDate(date: Date, parts: Intl.DateTimeFormatOptions) {
  const inLanguage = (language: string) => date.toLocaleString(language, parts)
  return { es: inLanguage('es'), pt: inLanguage('pt'), en: inLanguage('en') }
}
