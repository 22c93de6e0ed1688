import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { cdp, page, userEvent } from 'vitest/browser'
import { countryForCode } from '../../host-bridge/country'
import { show } from '../testing'
import { DsAmountField } from './ds-amount-field'
import { DsSearchField } from './ds-search-field'
import { DsTextField } from './ds-text-field'

function Amount({ country, initial }: { country: string; initial: string }) {
  const [text, setText] = useState(initial)
  return <DsAmountField label="Monto" currency={countryForCode(country).currency} value={text} onChange={setText} />
}

/** The field's text with its caret, "$1|,234". */
function caretText() {
  const { value, selectionStart } = page.getByRole('textbox').element() as HTMLInputElement // the only field shown
  return `${value.slice(0, selectionStart ?? 0)}|${value.slice(selectionStart ?? 0)}`
}

function editAt(country: string, marked: string) {
  show(<Amount country={country} initial={marked.replaceAll('|', '')} />)
  const input = page.getByRole('textbox').element() as HTMLInputElement // the only field shown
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
])('%s: %s and the keys %s give %s', async (country, start, keys, result) => {
  editAt(country, start)
  await userEvent.keyboard(keys)
  expect(caretText()).toBe(result)
})

test('an amount pasted into the middle leaves the caret behind it', async () => {
  editAt('MX', '$1|,234')
  await cdp().send('Input.insertText', { text: '55,0' })
  expect(caretText()).toBe('$1,550|,234')
})

test('money from a place with other marks keeps its cents', async () => {
  editAt('BR', '|')
  await cdp().send('Input.insertText', { text: '1234.56' })
  expect(caretText()).toBe('R$1.234,56|')
})

test('a keyboard that composes its text, as on a phone, types an amount too', async () => {
  editAt('MX', '|')
  for (const text of ['1', '12', '123', '1234'])
    await cdp().send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length })
  await cdp().send('Input.insertText', { text: '1234' })
  expect(caretText()).toBe('$1,234|')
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

test('clearing a text brings the edit icon back and keeps the focus', async () => {
  show(<Alias />)
  await page.getByLabelText('Alias').fill('Luz')
  await page.getByRole('button', { name: 'Borrar el texto' }).click()
  expect(changes.mock.calls).toEqual([['Luz'], ['']])
  await expect.element(page.getByRole('textbox')).toHaveFocus()
  await expect.element(page.getByRole('button')).not.toBeInTheDocument()
})

test('a search has its cancel button only with a label for it', async () => {
  const search = { placeholder: 'Busca', value: '', onChange: () => {}, onCancel: () => {} }
  show(<DsSearchField {...search} cancelLabel="" />)
  await expect.element(page.getByRole('button')).not.toBeInTheDocument()
  show(<DsSearchField {...search} cancelLabel="Cancelar" />)
  await expect.element(page.getByRole('button', { name: 'Cancelar' })).toBeVisible()
})

test('a chosen text of several lines leaves its label free', async () => {
  const address = 'Avenida Insurgentes Sur 1234, interior 5, Colonia del Valle Centro, Ciudad de México'
  show(<DsTextField label="Dirección" value={address} onPress={() => {}} />)
  const [label, text] = ['Dirección', address].map(words =>
    page.getByText(words, { exact: true }).element().getBoundingClientRect(),
  )
  expect(text?.top).toBeGreaterThanOrEqual(label?.bottom ?? Number.NaN)
})
