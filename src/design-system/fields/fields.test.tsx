import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { cdp, page, userEvent } from 'vitest/browser'
import { countryForCode } from '../../host-bridge/country'
import { render } from '../testing'
import { DsAmountField } from './ds-amount-field'
import { DsSearchField } from './ds-search-field'
import { DsTextField } from './ds-text-field'

function Amount({ country, initial }: { country: string; initial: string }) {
  const [text, setText] = useState(initial)
  return <DsAmountField label="Monto" currency={countryForCode(country).currency} value={text} onChange={setText} />
}

/** Returns the text of the field with a "|" at the caret: "$1|,234". */
function caretText() {
  const { value, selectionStart } = page.getByRole('textbox').element() as HTMLInputElement // the test renders a single input
  return `${value.slice(0, selectionStart ?? 0)}|${value.slice(selectionStart ?? 0)}`
}

function editAt(country: string, marked: string) {
  render(<Amount country={country} initial={marked.replaceAll('|', '')} />)
  const input = page.getByRole('textbox').element() as HTMLInputElement // the test renders a single input
  input.focus()
  input.setSelectionRange(marked.indexOf('|'), marked.lastIndexOf('|') - (marked.split('|').length - 2))
}

test.each([
  ['MX', '|', '1234.5', '$1,234.5|'],
  ['CO', '|', '1234567,89', '$1.234.567,89|'],
  ['USA', 'US$ 1|', '{Backspace}', '|'],
  ['MX', '$1|,234', '9', '$19|,234'],
  ['MX', '$12|3', '45', '$12,45|3'],
  ['MX', '$1,|234', '{Backspace}{Backspace}', '$|234'],
  ['MX', '$1|,234', '{Delete}{Delete}', '$1|34'],
  ['MX', '$1|,2|34', '5', '$1,5|34'],
  ['MX', '$1,2|34.56', 'x', '$1,2|34.56'],
  ['BR', 'R$1.2|34,56', '7', 'R$12.7|34,56'],
])('in %s, the text "%s" and the keys %s result in "%s"', async (country, start, keys, result) => {
  editAt(country, start)
  await userEvent.keyboard(keys)
  expect(caretText()).toBe(result)
})

test.each([
  ['MX', '$50', '9', '$9|50'],
  ['MX', '$1,250', '{Backspace}{Backspace}7', '$127|'],
  ['USA', 'US$ 0.56', '{Backspace}{Backspace}{Backspace}{Backspace}', '|'],
])('in %s, a tap beside the amount %s and the keys %s result in "%s"', async (country, initial, keys, result) => {
  render(<Amount country={country} initial={initial} />)
  await page.getByRole('textbox').click({ position: { x: 1, y: 10 } })
  await userEvent.keyboard(keys)
  expect(caretText()).toBe(result)
})

test.each([
  ['into the middle', 'MX', '$1|,234', '$550 ', '$1,550|,234'],
  ['with the decimal separator of another country', 'BR', '|', '1234.56', 'R$1.234,56|'],
  ['over the last group of digits', 'MX', '$1,|500|', '75', '$175|'],
  ['over the cents', 'BR', 'R$1.500|,00|', '.5', 'R$1.500,5|'],
])('pastes an amount %s', async (_, country, start, text, result) => {
  editAt(country, start)
  await cdp().send('Input.insertText', { text })
  expect(caretText()).toBe(result)
})

test('a double tap on the label, or a tap just above the text, places the caret after the text', async () => {
  render(<DsTextField label="Alias" value="Casa" onChange={vi.fn()} />)
  const field = page.getByRole('textbox')
  await userEvent.dblClick(page.getByText('Alias'))
  await expect.element(field).toHaveFocus()
  expect(caretText()).toBe('Casa|')
  await field.click({ position: { x: 150, y: 1 } })
  expect(caretText()).toBe('Casa|')
})

test('an amount stays in its place when the user taps it', async () => {
  const { currency } = countryForCode('MX')
  render(<DsAmountField variant="header" aria-label="Monto" currency={currency} value="$1,234" onChange={vi.fn()} />)
  const field = page.getByRole('textbox')
  const { x } = field.element().getBoundingClientRect()
  await field.click()
  expect(field.element().getBoundingClientRect().x).toBe(x)
})

const compose = (text: string) =>
  cdp().send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length })

test('formats an amount from a phone keyboard that composes its text', async () => {
  editAt('MX', '|')
  for (const text of ['1', '12', '123', '1234']) await compose(text)
  await cdp().send('Input.insertText', { text: '1234' })
  expect(caretText()).toBe('$1,234|')
})

test('keeps the valid part of a composed amount instead of an earlier amount', async () => {
  editAt('MX', '|$250.50|')
  for (const text of ['5', '50', '50.', '50.0', '50.00', '50.005']) await compose(text)
  await cdp().send('Input.insertText', { text: '50.005' })
  expect(caretText()).toBe('$50.00|')
})

test('undoes one edit after another', async () => {
  editAt('MX', '|')
  await userEvent.keyboard('1234{Control>}a{/Control}{Backspace}x')
  for (const text of ['$1,234|', '$123|', '$12|']) {
    await userEvent.keyboard('{Control>}z{/Control}')
    expect(caretText()).toBe(text)
  }
})

function Reference({ maxLength }: { maxLength?: number }) {
  const [text, setText] = useState('')
  return <DsTextField label="Referencia" value={text} code={{ maxLength }} onChange={setText} />
}

test('removes spaces and invisible characters from a code before its length is limited', async () => {
  render(<Reference maxLength={10} />)
  await page.getByText('Referencia').click()
  await cdp().send('Input.insertText', { text: '\u202a4400 1209 81\u202c ' })
  expect(caretText()).toBe('4400120981|')
  await userEvent.keyboard('{ArrowLeft}{ArrowLeft}7')
  expect(caretText()).toBe('44001209|81')
  await compose('ab')
  await cdp().send('Input.insertText', { text: 'ab ' })
  expect(caretText()).toBe('44001209|81')
})

test('clears a text that the keyboard is still composing', async () => {
  render(<Reference />)
  await page.getByText('Referencia').click()
  for (const text of ['1', '12']) await compose(text)
  await page.getByRole('button', { name: 'Borrar el texto' }).click()
  await expect.element(page.getByRole('textbox')).toHaveValue('')
  await compose('7')
  await cdp().send('Input.insertText', { text: '7' })
  await expect.element(page.getByRole('textbox')).toHaveValue('7')
})

const changes = vi.fn()

function Alias() {
  const [text, setText] = useState('')
  const change = (next: string) => {
    changes(next)
    setText(next)
  }
  return <DsTextField label="Alias" value={text} onChange={change} />
}

test('clearing the text shows the edit icon again and keeps the focus', async () => {
  render(<Alias />)
  await page.getByLabelText('Alias').fill('Luz')
  await page.getByRole('button', { name: 'Borrar el texto' }).click()
  expect(changes.mock.calls).toEqual([['Luz'], ['']])
  await expect.element(page.getByRole('textbox')).toHaveFocus()
  await expect.element(page.getByRole('button')).not.toBeInTheDocument()
})

test('a search field only has a cancel button if the button has a label', async () => {
  const search = { placeholder: 'Busca', value: '', onChange: () => {}, onCancel: () => {} }
  render(<DsSearchField {...search} cancelLabel="" />)
  await expect.element(page.getByRole('button')).not.toBeInTheDocument()
  render(<DsSearchField {...search} cancelLabel="Cancelar" />)
  await expect.element(page.getByRole('button', { name: 'Cancelar' })).toBeVisible()
})

test('a value with several lines does not overlap its label', async () => {
  const address = 'Avenida Insurgentes Sur 1234, interior 5, Colonia del Valle Centro, Ciudad de México'
  render(<DsTextField label="Dirección" value={address} onPress={() => {}} />)
  const [label, text] = ['Dirección', address].map(content =>
    page.getByText(content, { exact: true }).element().getBoundingClientRect(),
  )
  expect(text?.top).toBeGreaterThanOrEqual(label?.bottom ?? Number.NaN)
})
