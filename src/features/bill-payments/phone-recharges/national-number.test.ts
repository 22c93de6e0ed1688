import { expect, test } from 'vitest'
import { nationalNumber } from './national-number'

test.each([
  ['+52 55 1234 5678', 'MX', '5512345678'],
  ['+52 1 55 1234 5678', 'MX', '5512345678'],
  ['52 5512 3456', 'MX', '5255123456'],
  ['52551234567', 'MX', '52551234567'],
  ['0057 300 111 2233', 'CO', '3001112233'],
  ['+55 (11) 91234-5678', 'BR', '11912345678'],
  ['+55 11 1234-5678', 'BR', '1112345678'],
  ['(55) 91234-5678', 'BR', '55912345678'],
])('converts %s in %s to %s', (text, country, number) => {
  const isNumber = ({ length }: string) => length === 10 || (country === 'BR' && length === 11)
  expect(nationalNumber(text, country, isNumber)).toBe(number)
})
