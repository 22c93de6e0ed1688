/**
 * The digits of a phone number as operators know it. A number from a contact or a chat brings the country's code along, which
 * goes where the rest is a number by itself.
 */
export function nationalNumber(text: string, country: string, isNumber: (digits: string) => boolean) {
  const digits = text.replace(/\D/g, '')
  const code = new RegExp(`^(?:00)?${callingCodes[country] ?? ''}`)
  const rest = digits.replace(code, '')
  return !isNumber(digits) && isNumber(rest) ? rest : digits
}

/** Chats still write the 1 and the 9 by which mobile phones were once told apart. */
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
