/** Removes the country code from a phone number if the number is only valid without the code. */
export function nationalNumber(text: string, country: string, isValid: (digits: string) => boolean) {
  const digits = text.replace(/\D/g, '')
  const code = new RegExp(`^(?:00)?${callingCodes[country] ?? ''}`)
  const withoutCode = digits.replace(code, '')
  return !isValid(digits) && isValid(withoutCode) ? withoutCode : digits
}

/** Regular expressions for the calling code of each country. In Argentina and Mexico, mobile numbers may have another digit after it. */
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
