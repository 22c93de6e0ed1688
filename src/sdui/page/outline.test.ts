import { expect, test } from 'vitest'
import '../actions/actions-event'
import { CellComponent } from '../components/cell/cell-component'
import { outlineOf } from './outline'

const card = (text: string, path: string, id = 'card') => {
  const action = { type: 'quillmore-navigation', data: { path, clean: false } }
  return CellComponent.read({ id, attributes: { title_text: text }, events: [{ action }] })
}

test('A page has the same outline for as long as a press anywhere on it does the same', () => {
  const outline = outlineOf([card('Saldo: $100', 'pockets/landing')])
  expect(outlineOf([card('Saldo: $90', 'pockets/landing')])).toBe(outline)
  for (const other of [
    [card('Saldo: $100', 'rewards/home')],
    [card('Saldo: $100', 'pockets/landing', 'other')],
    [card('Aviso', 'rewards/home'), card('Saldo: $100', 'pockets/landing')],
  ])
    expect(outlineOf(other)).not.toBe(outline)
})
