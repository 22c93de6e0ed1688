/** Removes the country code and the trunk prefix from a phone number if the rest is a valid number. */
export function nationalNumber(text: string, country: string, isValid: (digits: string) => boolean) {
  const digits = text.replace(/\D/g, '')
  const withoutTrunkPrefix = removeTrunkPrefix(digits, country, isValid)
  if (isValid(withoutTrunkPrefix)) return withoutTrunkPrefix
  const code = new RegExp(`^(?:00)?${callingCodes[country] ?? ''}`)
  const withoutCode = removeTrunkPrefix(digits.replace(code, ''), country, isValid)
  return isValid(withoutCode) ? withoutCode : digits
}

/** Removes the prefix that was dialed before area codes, such as "0" in "011 91234-5678". No area code begins with 0. */
export function removeTrunkPrefix(digits: string, country: string, isValid: (digits: string) => boolean) {
  const withoutPrefix = digits.replace(trunkPrefixes[country] ?? '', '')
  return isValid(withoutPrefix) ? withoutPrefix : digits
}

const trunkPrefixes: Readonly<Record<string, RegExp>> = {
  BR: /^0/,
  MX: /^(?:01|04[45])/,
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
