/** True for amounts such as "$0", "S/ 0" and "R$ 0,00", but not for "0" or "$0.50". */
export const isZeroAmount = (text: string) => /^\D+0([.,]0+)?$/.test(text.trim())
