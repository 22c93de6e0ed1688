import { expect, test } from 'vitest'
import { designIconByName } from './design-icon'

test.each([
  ['search', 'OutlineIcons', 0xf1d5],
  ['edit', 'OutlineIcons', 0xf156],
  ['noimage', 'OutlineIcons', 0xf19e],
  ['world', 'OutlineIcons', 0xf20b],
  ['filledClose', 'FilledIcons', 0xf12c],
  ['filledWhatsapp', 'FilledIcons', 0xf1a5],
  ['filledMinus2', 'OutlineIcons', 0xf15f],
])('finds the icon %s in the font %s', (name, font, codePoint) => {
  expect(designIconByName(name)).toEqual({ name, font, codePoint })
})

test.each(['Search', '', 'constructor'])('returns undefined for the unknown name "%s"', name => {
  expect(designIconByName(name)).toBeUndefined()
})
