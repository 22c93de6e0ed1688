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
  expect(text.scrollHeight <= text.clientHeight).toBe(isWhole)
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
    <div style={{ inlineSize: 360, overflowWrap: 'anywhere' }}>
      <ListItem size="large" leading="+" trailing={<div style={{ inlineSize: 110 }}>{trailing}</div>}>
        <span style={{ font: `var(--text${isBelow ? 20 : 14}Regular)` }}>{name}</span>
      </ListItem>
    </div>,
  )
  const [start, end] = [name, trailing].map(text => page.getByText(text).element().getBoundingClientRect())
  expect((end?.top ?? 0) >= (start?.bottom ?? 0)).toBe(isBelow)
})
