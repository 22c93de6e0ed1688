import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { show } from '../testing'
import { ListItem, ListItemText } from './list-item'

test.each([
  ['ends in an ellipsis', 328, 'Devolución de la Farmacia Botica Alba', false],
  ['takes more where a line holds a word or two', 200, 'Devolución de Telar', true],
])('A name that is to have one line %s', (_, width, name, isWhole) => {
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
