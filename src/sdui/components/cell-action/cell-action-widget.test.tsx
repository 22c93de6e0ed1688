import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openPage } from '../../testing/open-page'

test('a press on the button in a row doesn’t run the action of the row', async () => {
  const event = (name: string) => [{ analytics: { name } }]
  const host = await openPage([
    {
      type: 'CellComponent',
      id: 'card',
      attributes: { title_text: 'Tarjeta digital' },
      events: event('row'),
      actions: [{ type: 'CellActionComponent', id: 'copy', attributes: {}, events: event('button') }],
    },
  ])
  await page.getByRole('button', { name: 'copy' }).click()
  await page.getByRole('button', { name: 'Tarjeta digital' }).click()
  expect(host.events.map(({ event }) => event)).toEqual(['button', 'row'])
})
