import { expect, onTestFinished, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from '../testing'
import { ListItem, ListItemText } from './list-item'

test.each([
  ['ends with an ellipsis in a wide row', 328, 'Devolución de la Farmacia Botica Alba', false],
  ['wraps in a narrow row', 200, 'Devolución de Telar', true],
])('a text with maxLines={1} %s', (_, width, name, isWhole) => {
  render(
    <div style={{ inlineSize: width }}>
      <ListItem trailing="-$2,800.00">
        <ListItemText maxLines={1}>{name}</ListItemText>
      </ListItem>
    </div>,
  )
  const text = page.getByText(name).element()
  expect(text.scrollWidth <= text.clientWidth && text.scrollHeight <= text.clientHeight).toBe(isWhole)
})

test.each([
  ['stays beside a short text', 'Recarga', '-$110.000', false],
  ['wraps below a word that would break', 'Movimentações', 'Ver todas', true],
])('with a large text size, the end of the row %s', (_, name, trailing, isBelow) => {
  document.documentElement.style.fontSize = '160%'
  onTestFinished(() => {
    document.documentElement.style.fontSize = ''
  })
  render(
    <div style={{ inlineSize: 360 }}>
      <ListItem size="large" leading="+" trailing={<div style={{ inlineSize: 110 }}>{trailing}</div>}>
        <span style={{ font: `var(--text${isBelow ? 20 : 14}Regular)` }}>{name}</span>
      </ListItem>
    </div>,
  )
  const [start, end] = [name, trailing].map(text => page.getByText(text).element().getBoundingClientRect())
  expect((end?.top ?? 0) >= (start?.bottom ?? 0)).toBe(isBelow)
})

const code = 'A1B2C3D4E5F6G7H8J9K0L1M2N3P4A1B2C3D4E5F6G7H8J9K0L1M2N3P4'
test.each([
  ['in the middle', code, 'Activa'],
  ['at the end', 'Código', code],
])('a long code %s of a row wraps, and the button beside it stays visible', (_, text, trailing) => {
  render(
    <div style={{ inlineSize: 328 }}>
      <ListItem
        trailing={
          <span style={{ display: 'flex' }}>
            <ListItemText maxLines={4}>{trailing}</ListItemText>
            <button type="button">Copiar</button>
          </span>
        }
      >
        <ListItemText>{text}</ListItemText>
      </ListItem>
    </div>,
  )
  const elements = [page.getByText(code), page.getByRole('button')].map(locator => locator.element())
  const row = document.querySelector('main > div')?.getBoundingClientRect()
  for (const element of elements) {
    expect(element.getBoundingClientRect().right).toBeLessThanOrEqual(row?.right ?? 0)
    expect(element.scrollWidth).toBeLessThanOrEqual(element.clientWidth)
  }
})
