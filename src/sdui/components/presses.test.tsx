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
  ['a promotion with an action, by its button', promotion({ action_text: 'Activar' }), 'Activar'],
  ['a promotion without one, as a whole', promotion({}), 'Gana 5 % en todo'],
  ['no promotion that is being activated', promotion({ action_text: 'Activar', show_progress: true }), undefined],
  ['a card by its name', balance, 'Mi tarjeta'],
  ['a button', flexibleButton({}), 'Ver tiendas'],
  ['a button that is said to be enabled', flexibleButton({ is_button_enabled: true }), 'Ver tiendas'],
  ['no button that is said not to be', flexibleButton({ is_button_enabled: false }), undefined],
  ['a picture', image({}), 'friends'],
  ['no picture that leads nowhere yet', image({ is_enabled: false, tag_text: 'Pronto' }), undefined],
])('A user can press %s', async (_, component, name) => {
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

test('What is tapped in a sheet that a card has opened is no press on the card', async () => {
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

test('A card can be pressed around the button that it holds', async () => {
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

test('While taps are held, a card isn’t pressed, and the strip that it holds can be swiped', async () => {
  const strip = { type: 'HorizontalScrollContainerComponent', id: 'strip', style: { name: '' }, attributes: {} }
  const text = { type: 'LabelComponent', id: 'text', attributes: { text: 'Renta', value: '' } }
  const host = await openPage([card([{ ...strip, content: [text] }])])
  const words = page.getByText('Renta')
  await expect.element(words).toBeVisible()
  suppressTaps(500)
  const { x, y } = words.element().getBoundingClientRect()
  const touched = document.elementFromPoint(x + 1, y + 1)
  expect(touched).toBe(words.element())
  if (touched instanceof HTMLElement) touched.click()
  expect(host.events).toEqual([])
})
