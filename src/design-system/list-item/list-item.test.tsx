import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { show } from '../testing'
import { ListItem, ListItemText } from './list-item'

test.each([
  ['ends with an ellipsis in a wide row', 328, 'Devolución de la Farmacia Botica Alba', false],
  ['wraps in a narrow row', 200, 'Devolución de Telar', true],
])('a text with maxLines={1} %s', (_, width, name, isWhole) => {
  show(
    <div style={{ inlineSize: width }}>
      <ListItem trailing="-$2,800.00">
        <ListItemText maxLines={1}>{name}</ListItemText>
      </ListItem>
    </div>,
  )
  const text = page.getByText(name).element()
  expect(text.scrollHeight <= text.clientHeight).toBe(isWhole)
})
