/**
 * Returns the digits of a phone number without the country calling code, which numbers from contacts and chats often include. Keeps the
 * code if the remaining digits aren't a valid number.
 */
export function nationalNumber(text: string, country: string, isValid: (digits: string) => boolean) {
  const digits = text.replace(/\D/g, '')
  const code = new RegExp(`^(?:00)?${callingCodes[country] ?? ''}`)
  const withoutCode = digits.replace(code, '')
  return !isValid(digits) && isValid(withoutCode) ? withoutCode : digits
}

/** Patterns for the calling codes. Numbers from chat apps often contain an extra digit for mobile phones: 9 in Argentina, 1 in Mexico. */
const callingCodes: Readonly<Record<string, string>> = {
  AR: '549?',
  BR: '55',
  CL: '56',
  CO: '57',
  CR: '506',
  EC: '593',
  MX: '521?',
  PE: '51',
  USA: '1',
  UY: '598',
}
