import { expect, test } from 'vitest'
import { cdp, type Locator, page, userEvent } from 'vitest/browser'
import type { DevelopmentHost } from '../../../dev-host/host/development-host'
import { button, openModule } from '../../../dev-host/testing/open-module'
import { delay } from '../../host-bridge/call-host'
import { countryCodes, countryForCode } from '../../host-bridge/country'
import { answer, cell, openPage, pageWith } from '../testing/open-page'

type Json = Readonly<Record<string, unknown>>

const field = (type: string, id: string, attributes: Json, events: readonly Json[] = []) => ({
  type,
  id,
  attributes: { form_id: 'form', ...attributes },
  events,
})
const send = (method = 'post') =>
  field('ButtonComponent', 'send', { text: 'Enviar' }, [
    { action: { type: 'http-request', data: { path: 'orders', method } } },
  ])
const toggle = (...ids: string[]) => ({
  action: { type: 'mobile-api-visibility', data: { params: { show: ids, hide: ids } } },
})
const name = field('TextAmountInputComponent', 'name', {
  text_attributes: { hint: 'Nombre', text_input_validator: {} },
})

const submit = button('Enviar')
const sent = (host: DevelopmentHost) => host.requests.findLast(({ path }) => path.startsWith('orders'))

/** Opens the sheet of a picker and selects an option. */
async function choose(picker: string, option: string) {
  await button(new RegExp(picker)).click()
  await page.getByRole('dialog').getByRole('button', { name: option }).click()
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
}

test('a long form can be submitted when all required fields are valid', async () => {
  const host = await openModule({ country: 'CO', route: 'account-basics/version=1&country=CO&flow=forms' })
  await page.getByLabelText('¿A quién le envías?').fill('Ana María')
  await userEvent.type(page.getByLabelText('Monto'), '20000')
  await expect.element(page.getByText('$20.080')).toBeVisible()
  await page.getByRole('switch').click()
  await expect.element(page.getByText('$21.980')).toBeVisible()
  await page.getByText('Cada mes').click()
  await page.getByRole('checkbox').click()
  await expect.element(button('Programar')).toBeDisabled()

  await choose('Tipo de documento', 'Cédula de ciudadanía')
  await expect.element(button('Programar')).toBeDisabled()
  await page.getByLabelText('Número de documento').fill('10203040')
  await button('Programar').click()

  await expect
    .poll(() => host.requests.at(-1)?.body)
    .toEqual({
      name: 'Ana María',
      document: 'CC',
      number: '10203040',
      mail: '',
      amount: 20000,
      reason: 'gift',
      frequency: 'monthly',
      express: true,
      terms: true,
    })
})

const chipsOf = (...texts: readonly string[]) => texts.map(text => ({ text, value: text, selectable: true }))
const chips = (attributes: Json) =>
  field('ChipGroupComponent', 'chips', {
    chips: [
      { text: 'Uno', value: 1, selectable: true },
      { text: 'Dos', value: { id: 2 }, selectable: true, toggled: true },
      { text: 'Tres', value: 3 },
    ],
    ...attributes,
  })
const options = [
  { text: 'Semanal', value: 'week' },
  { text: 'Mensual', value: 'month' },
]
const press = (text: string) => () => page.getByText(text).click()
const check = (role: string) => () => page.getByRole(role).click()

test.each<[string, Json, (() => Promise<void>)[], Json]>([
  [
    'a required checkbox',
    field('CheckboxComponent', 'box', { is_required: true, is_valid: false }),
    [check('checkbox')],
    { box: true },
  ],
  [
    'a disabled checkbox',
    field('CheckboxComponent', 'box', { is_enabled: false }),
    [() => submit.click({ trial: true }), () => page.getByRole('checkbox').click({ force: true })],
    { box: false },
  ],
  ['a switch', field('SwitchCellComponent', 'on', { toggled: true }), [check('switch')], { on: false }],
  [
    'a radio group',
    field('RadioGroupComponent', 'often', { options, is_full_element_click: true }),
    [press('Semanal'), press('Mensual')],
    { often: 'month' },
  ],
  [
    'a radio group after a tap on a text, which selects nothing',
    field('RadioGroupComponent', 'often', { options }),
    [press('Semanal')],
    { often: '' },
  ],
  ['an unchanged picker', field('PickerCellComponent', 'often', { picker_list: options }), [], { often: 'week' }],
  [
    'a picker',
    field('PickerCellComponent', 'often', { picker_list: options }),
    [press('Semanal'), press('Mensual')],
    { often: 'month' },
  ],
  ['a picker without options', field('PickerCellComponent', 'often', { is_required: true, is_valid: false }), [], {}],
  ['an initially selected chip', chips({}), [], { chips: { id: 2 } }],
  ['the first chip by default', chips({ chips: chipsOf('Uno', 'Dos') }), [], { chips: 'Uno' }],
  ['a selected chip', chips({ is_grid_view: true }), [press('Uno')], { chips: 1 }],
  ['several chips', chips({ mode: 'multiple' }), [press('Uno')], { chips: [1, { id: 2 }] }],
  ['a deselected chip', chips({ mode: 'multiple' }), [press('Dos')], {}],
])('a form sends the visible value of %s', async (_, component, presses, body) => {
  const host = await openPage([component, send()])
  for (const press of presses) await press()
  await submit.click()
  await expect.poll(() => sent(host)?.body).toEqual(body)
})

test.each(countryCodes)('amounts are sent with the same precision as they are shown: %s', async country => {
  const amount = (id: string, events: readonly Json[] = [], attributes: Json = {}) =>
    field(
      'TextAmountInputComponent',
      id,
      {
        sub_type: 'amount',
        amount_attributes: { default_input_text: id, amount_input_validator: { max_amount: 1e7 }, ...attributes },
      },
      events,
    )
  const formula = (target: string, input: string) => ({
    type: 'onchanged',
    action: { type: 'math-evaluation', data: { expressions: [{ target, input }] } },
  })
  const content = [
    amount('paid', [formula('fee', '{paid} / 3')], { default_value: 1234.567 }),
    amount('fee', [formula('paid', '{fee} * 3')]),
    send(),
  ]
  const host = await openPage(content, {}, host => host.changeSettings({ country }))
  const { symbol, decimalSeparator, thousandsSeparator, maxFractionDigits } = countryForCode(country).currency
  const shown = (id: string) => {
    const { value } = page.getByLabelText(id).element() as HTMLInputElement // the label belongs to an input
    return Number(value.replace(symbol, '').replaceAll(thousandsSeparator, '').replace(decimalSeparator, '.'))
  }
  const hasCents = maxFractionDigits > 0

  await expect.poll(() => shown('fee')).toBe(hasCents ? 411.52 : 411)
  await submit.click()
  await expect
    .poll(() => sent(host)?.body)
    .toEqual(hasCents ? { paid: 1234.56, fee: 411.52 } : { paid: 1234, fee: 411 })

  await page.getByLabelText('fee').fill('')
  await userEvent.type(page.getByLabelText('fee'), hasCents ? `1000${decimalSeparator}1` : '1000')
  await expect.poll(() => shown('paid')).toBe(hasCents ? 3000.3 : 3000)
  expect(shown('fee')).toBe(hasCents ? 1000.1 : 1000)
  await submit.click()
  await expect.poll(() => sent(host)?.body).toEqual({ paid: shown('paid'), fee: shown('fee') })
})

test('a form sends its latest text, encoded in the query, even if a choice has saved an earlier text', async () => {
  const host = await openPage([
    name,
    field('RadioGroupComponent', 'often', { options, is_full_element_click: true }),
    send('get'),
  ])
  await page.getByLabelText('Nombre').fill('Ana')
  await page.getByText('Mensual').click()
  await page.getByLabelText('Nombre').fill('../a?b=1&often=x#')
  await submit.click()
  await expect.poll(() => sent(host)?.path).toBe('orders?name=..%2Fa%3Fb%3D1%26often%3Dx%23&often=month')
})

/** Taps twice at the same position, even if another element is there after the first tap. */
async function doubleTap(control: Locator) {
  const { left, top, width, height } = control.element().getBoundingClientRect()
  const { x, y } = frameElement?.getBoundingClientRect() ?? { x: 0, y: 0 }
  const finger = { x: x + left + width / 2, y: y + top + height / 2 }
  for (const pause of [150, 600]) {
    await cdp().send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [finger] })
    await cdp().send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
    await delay(pause)
  }
}

test.each([
  ['an empty field', 'Nombre', '', () => page.getByText('Nombre')],
  ['the button that clears a field', 'Nombre', 'Luz', () => button('Borrar el texto')],
  ['the button that clears a search', 'Busca', 'Luz', () => button('Borrar el texto')],
])('after a double tap on %s, the user can type in the field', async (_, label, before, tapped) => {
  await openPage([
    name,
    { type: 'SearchViewComponent', id: 'search', attributes: { hint_label: 'Busca' }, options: [] },
  ])
  const field = page.getByLabelText(label)
  if (before) await field.fill(before)
  else await expect.element(field).toBeVisible()
  await delay(600)
  await doubleTap(tapped())
  await userEvent.keyboard('Ana')
  await expect.element(field).toHaveValue('Ana')
})

test.each([
  ['the event of the list', options, send().events],
  ['the events of the options', options.map(option => ({ ...option, events: send().events })), []],
])(
  'each choice is sent once by %s, even while the previous request is running and the form is invalid',
  async (_, options, events) => {
    const group = field('RadioGroupComponent', 'often', { options, is_full_element_click: true }, events)
    const host = await openPage([{ ...name, attributes: { ...name.attributes, is_valid: false } }, group])
    const respond = host.holdNext('orders')
    for (const { text } of options) await page.getByText(text).click()
    await expect.poll(() => sent(host)?.body).toEqual({ often: 'month' })
    respond()
    await expect.element(page.getByRole('radio').last()).toBeChecked()
    expect(host.requests.filter(({ path }) => path === 'orders')).toHaveLength(2)
  },
)

test('one option shows a field, and another option clears and hides it', async () => {
  const host = await openPage([
    field('PickerCellComponent', 'pick', {
      picker_list: [
        { text: 'Sin nota', value: 'no' },
        { text: 'Con nota', value: 'yes', event: toggle('name') },
      ],
    }),
    {
      ...name,
      attributes: {
        ...name.attributes,
        text_attributes: { hint: 'Nombre', text_input_validator: { regex: '.', error_message: 'Escribe algo' } },
        is_visible: false,
        is_valid: false,
      },
    },
    send(),
  ])
  await choose('Sin nota', 'Con nota')
  await expect.element(submit).toBeDisabled()
  await page.getByLabelText('Nombre').fill('Ana')
  await choose('Con nota', 'Con nota')
  await expect.element(page.getByLabelText('Nombre')).toHaveValue('Ana')
  await expect.element(submit).toBeEnabled()

  await choose('Con nota', 'Sin nota')
  await expect.element(page.getByLabelText('Nombre')).not.toBeInTheDocument()
  await submit.click()
  await expect.poll(() => sent(host)?.body).toEqual({ pick: 'no' })

  await choose('Sin nota', 'Con nota')
  await expect.element(page.getByLabelText('Nombre')).toHaveValue('')
  await expect.element(submit).toBeDisabled()
  expect(page.getByText('Escribe algo').query()).toBeNull()
})

test('a total is recomputed after a refetch with another fee', async () => {
  const amount = (id: string, fee?: number) => {
    const data = { expressions: [{ target: 'total', input: `{sum} + ${fee}` }] }
    const amount_attributes = { default_input_text: id, amount_input_validator: { max_amount: 1000 } }
    const events = fee === undefined ? [] : [{ type: 'onchanged', action: { type: 'math-evaluation', data } }]
    return field('TextAmountInputComponent', id, { sub_type: 'amount', amount_attributes }, events)
  }
  const homeWith = (fee: number) => home(amount('sum', fee), amount('total'), send())
  const host = await openModule({ country: 'MX' }, host => host.replyNext('home/views', homeWith(5)))
  await page.getByLabelText('sum').fill('100')
  await expect.element(page.getByLabelText('total')).toHaveValue('$105.00')
  host.replyNext('home/views', homeWith(10))
  await host.pushMessage('reloadSdui')
  await expect.element(page.getByLabelText('total')).toHaveValue('$110.00')
  await submit.click()
  await expect.poll(() => sent(host)?.body).toEqual({ sum: 100, total: 110 })
})

test('an invalid form disables only the buttons that start a mutation', async () => {
  const required = { ...name, attributes: { ...name.attributes, is_valid: false } }
  const [submitEvent] = send().events
  const help = { action: { type: 'mobile-api-toast', data: { message: 'Ayuda' } } }
  await openPage([
    required,
    field('ButtonComponent', 'later', { text: 'Luego', type: 'secondary' }, submitEvent ? [submitEvent] : []),
    field('DoubleButtonComponent', 'two', {
      buttons: [
        { text: 'Tarjeta', event: submitEvent },
        { text: 'Ayuda', event: help },
      ],
    }),
  ])
  const enabled = () => ['Luego', 'Tarjeta', 'Ayuda'].filter(name => !button(name).element().hasAttribute('disabled'))
  await expect.element(button('Ayuda')).toBeVisible()
  expect(enabled()).toEqual(['Ayuda'])
  await page.getByLabelText('Nombre').fill('Ana')
  await expect.poll(enabled).toEqual(['Luego', 'Tarjeta', 'Ayuda'])
})

test('a required field in a sheet counts only while the sheet is open, and its value is sent after closing', async () => {
  const open = { type: 'quillmore-modal-toggle', data: { show: true, id: 'sheet' } }
  const required = { ...name, attributes: { ...name.attributes, is_valid: false } }
  const host = await openPage([cell('Agregar nota', open), send()], {
    modals: [{ id: 'sheet', content: [required] }],
  })
  await page.getByText('Agregar nota').click()
  await expect.element(page.getByLabelText('Nombre')).toBeVisible()
  await expect.element(submit).toBeDisabled()
  host.back()
  await submit.click()
  await expect.poll(() => sent(host)?.body).toEqual({})

  await page.getByText('Agregar nota').click()
  await page.getByLabelText('Nombre').fill('Ana')
  host.back()
  await submit.click()
  await expect.poll(() => sent(host)?.body).toEqual({ name: 'Ana' })
})

const home = (...content: readonly Json[]) =>
  answer({ type: 'ContainerComponent', id: 'home', style: { name: 'whiteContainer' }, attributes: {}, content })

test('after a refetch, the form keeps the entered values and validates them with the new rules', async () => {
  const options = (...texts: readonly string[]) => ({ picker_list: texts.map(text => ({ text, value: text })) })
  const homeWith = (max_amount: number, hour: string) =>
    home(
      field('LabelComponent', 'balance', { text: 'Saldo', value: `$${max_amount}` }),
      field('TextAmountInputComponent', 'amount', {
        sub_type: 'amount',
        amount_attributes: { default_input_text: 'Monto', amount_input_validator: { max_amount } },
      }),
      field('PickerCellComponent', 'hour', options('9:00', hour)),
      field('PickerCellComponent', 'day', options('Lunes', 'Martes')),
      send(),
    )
  const host = await openModule({ country: 'MX' }, host => host.replyNext('home/views', homeWith(100, '10:00')))
  await page.getByLabelText('Monto').fill('500')
  await choose('9:00', '10:00')
  await choose('Lunes', 'Martes')
  await expect.element(submit).toBeDisabled()

  host.replyNext('home/views', homeWith(1000, '11:00'))
  await host.pushMessage('reloadSdui')
  await expect.element(page.getByText('$1000')).toBeVisible()
  await submit.click()
  await expect.poll(() => sent(host)?.body).toEqual({ amount: 500, hour: '9:00', day: 'Martes' })
})

test('required fields stay required while the page is covered, unless a refetch removes them', async () => {
  const help = {
    type: 'quillmore-navigation',
    data: { path: 'account-basics/version=1&country=MX&flow=help', clean: false },
  }
  const required = { ...name, attributes: { ...name.attributes, is_valid: false } }
  const host = await openModule({ country: 'MX' }, host =>
    host.replyNext('home/views', home(cell('Ayuda', help), required, send())),
  )
  const goBack = async () => {
    host.back()
    await expect.element(page.getByText('Ayuda')).toBeVisible()
  }
  const openHelp = async () => {
    host.replyNext('banking-accounts/sdui/', answer(cell('Así funciona')))
    await page.getByText('Ayuda').click()
    await expect.element(page.getByText('Así funciona')).toBeVisible()
  }
  await openHelp()
  await goBack()
  await expect.element(submit).toBeDisabled()

  await openHelp()
  host.replyNext('home/views', home(cell('Ayuda', help), send()))
  await host.pushMessage('reloadSdui')
  await goBack()
  await expect.element(submit).toBeEnabled()
})

test('chips filter the cells of a page, but not the inputs of a form', async () => {
  const filter = { ...chips({ form_id: undefined }), id: 'filter' }
  const filterChips = {
    ...filter,
    attributes: {
      chips: [
        { text: 'Todo', value: 'Pago', selectable: true },
        { text: 'Luz', value: 'LUZ', selectable: true, toggled: true },
      ],
    },
  }
  await openPage([filterChips, cell('Pago de luz'), cell('Pago de agua')])
  await expect.element(page.getByText('Pago de agua')).not.toBeInTheDocument()
  await page.getByText('Todo').click()
  await expect.element(page.getByText('Pago de agua')).toBeVisible()

  await openPage([filterChips, cell('Pago de agua'), name])
  await page.getByText('Todo').click()
  await expect.element(page.getByLabelText('Nombre')).toBeVisible()
})

test('a value is no longer sent after a refetch has removed its option or its form', async () => {
  const picker = (...picker_list: readonly Json[]) =>
    field('PickerCellComponent', 'often', { header_text: 'Frecuencia', picker_list })
  const payee = (form_id?: string) => field('CellComponent', 'payee', { title_text: 'Ana', value: 'Ana', form_id })
  const reload = cell('Renovar', { type: 'mobile-api-native', data: { action_name: 'reload-sdui' } })
  const host = await openPage([picker(...options), payee('form'), reload, send()])
  await choose('Frecuencia', 'Mensual')
  host.replyNext('banking-accounts/sdui/', answer(pageWith([picker(), payee(), cell('Nuevo'), send()])))
  await button('Renovar').click()
  await expect.element(page.getByText('Nuevo')).toBeVisible()
  await submit.click()
  await expect.poll(() => sent(host)?.body).toEqual({})
})

test('a cell and the chips in it are separate fields, even without ids', async () => {
  const chips = field('ChipGroupComponent', '', { chips: chipsOf('Hoy'), is_filterable: false })
  await openPage([{ ...field('CellComponent', '', { title_text: 'Ana', value: 'Ana' }), actions: [chips] }])
  await expect.element(page.getByText('Hoy')).toBeVisible()
})

test('a cell sends its request although the form is invalid, and the entered values stay in the form', async () => {
  const required = { ...name, attributes: { ...name.attributes, is_valid: false } }
  const row = field('CellComponent', 'row', { title_text: 'Avisar' }, send().events)
  const host = await openPage([required, row, send('get')])
  await page.getByText('Avisar').click()
  await expect.poll(() => sent(host)?.body).toEqual({})
  await expect.element(submit).toBeDisabled()
  await page.getByLabelText('Nombre').fill('Ana')
  await expect.element(submit).toBeEnabled()
})
