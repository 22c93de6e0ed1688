/** Pads a number with a leading zero: 5 becomes "05". */
export const twoDigits = (number: number) => String(number).padStart(2, '0')
