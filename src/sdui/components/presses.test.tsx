import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { suppressTaps } from '../../design-system/press/tap-tracker'
import { openPage } from '../testing/open-page'

const report = (name: string) => [{ analytics: { name } }]
const promotion = (attributes: object) => ({
  type: 'PromotionComponent',
  id: 'offer',
  style: { name: 'shortcutPromotionStyle' },
  attributes: { title: 'Gana **5 %** en todo', ...attributes },
})
const flexibleButton = (attributes: object) => ({
  type: 'FlexibleButtonComponent',
  id: 'shops',
  style: { name: 'mainButton' },
  attributes: { text: 'Ver tiendas', icon: '', ...attributes },
})
const balance = {
  type: 'CardBalanceComponent',
  id: 'card',
  style: { name: '' },
  attributes: { card_title: 'Mi tarjeta' },
}
const image = (attributes: object) => ({
  type: 'ImageComponent',
  id: 'friends',
  attributes: { url: 'data:,', ...attributes },
})

test.each([
  ['only the button of a promotion can be pressed', promotion({ action_text: 'Activar' }), 'Activar'],
  ['a promotion without a button can be pressed as a whole', promotion({}), 'Gana 5 % en todo'],
  [
    'a promotion that shows its progress can’t be pressed',
    promotion({ action_text: 'Activar', show_progress: true }),
    undefined,
  ],
  ['a card with a balance can be pressed as a whole', balance, 'Mi tarjeta'],
  ['a button can be pressed', flexibleButton({}), 'Ver tiendas'],
  ['an enabled button can be pressed', flexibleButton({ is_button_enabled: true }), 'Ver tiendas'],
  ['a disabled button can’t be pressed', flexibleButton({ is_button_enabled: false }), undefined],
  ['an image can be pressed', image({}), 'friends'],
  ['a disabled image can’t be pressed', image({ is_enabled: false, tag_text: 'Pronto' }), undefined],
])('%s', async (_, component, name) => {
  const last = { type: 'ButtonComponent', id: 'last', attributes: { text: 'Fin' }, events: report('last') }
  const host = await openPage([{ ...component, events: report('pressed') }, last])
  await expect.element(page.getByRole('button', { name: 'Fin' })).toBeVisible()
  const enabled = page.getByRole('button', { disabled: false }).elements()
  expect(enabled).toHaveLength(name ? 2 : 1)
  if (!name) return
  await page.getByRole('button', { name, exact: true }).click()
  expect(host.events.map(({ event }) => event)).toEqual(['pressed'])
})

const card = (content: readonly object[]) => ({
  type: 'ContainerComponent',
  id: 'card',
  style: { name: 'whiteContainer' },
  attributes: {},
  events: report('card'),
  content,
})

test('a tap in a sheet does not press the card that has opened it', async () => {
  const picker = {
    form_id: 'f',
    header_text: 'Banco',
    subtitle_picker_modal: 'Elige',
    picker_list: [{ text: 'A', value: 'a' }],
  }
  const host = await openPage([card([{ type: 'PickerCellComponent', id: 'bank', attributes: picker }])])
  await page.getByText('Banco').click()
  await page.getByRole('heading', { name: 'Elige' }).click()
  await page.getByRole('button', { name: 'A', exact: true }).click()
  await expect.element(page.getByRole('heading', { name: 'Elige' })).not.toBeInTheDocument()
  expect(host.events).toEqual([])
})

test('a card and the button in it can be pressed separately', async () => {
  const host = await openPage([
    card([
      {
        type: 'TextCellComponent',
        id: 'text',
        style: { name: 'regularStyle' },
        attributes: { middle_text: 'Renta' },
      },
      { type: 'ButtonComponent', id: 'pay', attributes: { text: 'Pagar' }, events: report('button') },
    ]),
  ])
  await page.getByRole('button', { name: 'Pagar', exact: true }).click()
  await page.getByText('Renta').click()
  expect(host.events.map(({ event }) => event)).toEqual(['button', 'card'])
})

test('while taps are suppressed, a card ignores presses, but the row in it can be scrolled', async () => {
  const row = { type: 'HorizontalScrollContainerComponent', id: 'strip', style: { name: '' }, attributes: {} }
  const text = { type: 'LabelComponent', id: 'text', attributes: { text: 'Renta', value: '' } }
  const host = await openPage([card([{ ...row, content: [text] }])])
  const label = page.getByText('Renta')
  await expect.element(label).toBeVisible()
  suppressTaps(500)
  const { x, y } = label.element().getBoundingClientRect()
  const target = document.elementFromPoint(x + 1, y + 1)
  expect(target).toBe(label.element())
  if (target instanceof HTMLElement) target.click()
  expect(host.events).toEqual([])
})
