import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { DevelopmentHost } from '../../../dev-host/host/development-host'
import { delay } from '../../host-bridge/call-host'
import { reloadBlockers } from '../../screen-kit/navigation/reload-blockers'
import { answer, cell, openPage, pageWith } from '../testing/open-page'

type Json = Readonly<Record<string, unknown>>

const bar = {
  type: 'ToolbarComponent',
  id: 'bar',
  style: { name: 'lightToolbarStyle' },
  attributes: { title: 'Transferir', support_quillmore_on_back_pressed: true },
}
const pageOf = (...content: readonly Json[]) => ({
  type: 'ContainerComponent',
  id: 'page',
  style: { name: 'whiteContainer' },
  attributes: {},
  toolbar: bar,
  content,
})
const amount = (default_value = 0) => ({
  type: 'TextAmountInputComponent',
  id: 'amount',
  attributes: {
    form_id: 'form',
    sub_type: 'amount',
    amount_attributes: { default_input_text: 'Monto', default_value, amount_input_validator: { max_amount: 1e6 } },
  },
})
const text = (id: string) => ({
  type: 'TextAmountInputComponent',
  id,
  attributes: { form_id: 'form', text_attributes: { hint: id, text_input_validator: {} } },
})
const button = (name: string, action?: Json) => ({
  type: 'ButtonComponent',
  id: name,
  attributes: { form_id: 'form', text: name },
  events: action && [{ action }],
})
const pay = (params: Json = {}) => ({ type: 'http-request', data: { path: 'pay', method: 'POST', params } })
const open = (flow: string) => ({
  type: 'quillmore-navigation',
  data: { path: `account-basics/version=1&country=MX&flow=${flow}`, clean: false },
})

const card = (who: string, value: number, id = 'card') => ({
  type: 'ContainerComponent',
  id,
  style: { name: 'shortcutContainer' },
  attributes: {},
  content: [amount(value), { ...button(`Pagar a ${who}`, pay({ who })), id: 'pay' }],
})

const rejection = JSON.stringify({ code: 'balance', message: 'Sin saldo' })

const press = (name: string) => page.getByRole('button', { name, exact: true }).click()
const paid = (host: DevelopmentHost) => host.requests.flatMap(({ path, body }) => (path === 'pay' ? [body] : []))

/** Presses a button that opens or refetches a page, which then has the given content. */
async function loadPage(host: DevelopmentHost, name: string, ...content: readonly Json[]) {
  host.replyNext('banking-accounts/sdui/', answer(pageOf(...content)))
  await press(name)
}

test('each sheet has its own form values, and can pay while the payment of another sheet is running', async () => {
  const sheet = (who: string, value: number) => ({ id: who, content: [amount(value), button('Pagar', pay({ who }))] })
  const show = (id: string) => cell(id, { type: 'quillmore-modal-toggle', data: { show: true, id } })
  const host = await openPage([show('Ana'), show('Luis')], { modals: [sheet('Ana', 100), sheet('Luis', 900)] })
  const openSheet = async (who: string, value: string) => {
    await press(who)
    await expect.element(page.getByLabelText('Monto')).toHaveValue(value)
  }
  const close = async () => {
    host.back()
    await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  }
  await openSheet('Ana', '$100.00')
  await page.getByLabelText('Monto').fill('50')
  const respond = host.holdNext('pay')
  await press('Pagar')
  await close()
  await openSheet('Luis', '$900.00')
  await press('Pagar')
  await expect
    .poll(() => paid(host))
    .toEqual([
      { who: 'Ana', amount: 50 },
      { who: 'Luis', amount: 900 },
    ])
  await close()
  await openSheet('Ana', '$50.00')
  respond()
})

test('cards with equal ids have their own form values, even if a refetch adds the second card later', async () => {
  const reload = cell('Renovar', { type: 'mobile-api-native', data: { action_name: 'reload-sdui' } })
  const host = await openPage([reload, card('Ana', 100)], { toolbar: bar })
  await page.getByLabelText('Monto').fill('50')
  await loadPage(host, 'Renovar', reload, card('Ana', 100), card('Luis', 900))
  await expect.element(page.getByLabelText('Monto').last()).toHaveValue('$900.00')
  const respond = host.holdNext('pay')
  await press('Pagar a Ana')
  await press('Pagar a Luis')
  await expect
    .poll(() => paid(host))
    .toEqual([
      { who: 'Ana', amount: 50 },
      { who: 'Luis', amount: 900 },
    ])
  respond()
})

test('cards in a sheet, cards without ids and inputs without a form id have their own values', async () => {
  const input = (header_text: string) => ({
    type: 'SwitchCellComponent',
    id: 'switch',
    attributes: { form_id: '', header_text },
  })
  const show = cell('Ver', { type: 'quillmore-modal-toggle', data: { show: true, id: 'sheet' } })
  const host = await openPage([input('Uno'), input('Dos'), show, card('Ana', 100, ''), card('Luis', 900, '')], {
    modals: [{ id: 'sheet', content: [card('Eva', 30), card('Leo', 40)] }],
  })
  await page.getByRole('switch').first().click()
  await expect.element(page.getByRole('switch').last()).not.toBeChecked()
  await submitPayment(host, 'Pagar a Ana', 'Pagado')
  await press('Ver')
  await submitPayment(host, 'Pagar a Eva', 'Pagado')
  expect(paid(host)).toEqual([
    { who: 'Ana', amount: 100 },
    { who: 'Eva', amount: 30 },
  ])
})

test('a button outside the cards sends the values of the last edited card, even after another page was open', async () => {
  const cards = [card('Ana', 100), card('Luis', 900)]
  const host = await openPage([...cards, button('Pagar', pay()), cell('Ver', open('more'))], { toolbar: bar })
  await page.getByLabelText('Monto').first().fill('50')
  await loadPage(host, 'Ver', cell('Otra'))
  await expect.element(page.getByText('Otra')).toBeVisible()
  await expect.element(page.getByLabelText('Monto').first()).not.toBeVisible()
  await goBack(host, 'Ver')
  await submitPayment(host, 'Pagar', 'Pagado')
  expect(paid(host)).toEqual([{ amount: 50 }])
})

test('two payments on the same realtime channel each receive their own status', async () => {
  const data = { path: 'pay', method: 'POST', channel_name: 'orders', timeout: 30_000 }
  const fallback = { action: { type: 'mobile-api-toast', data: { message: 'Sin respuesta' } } }
  const payWithStatus = (who: string) =>
    cell(who, { type: 'quillmore-firebase', data: { ...data, fallback, fallback_timeout: fallback, params: { who } } })
  const host = await openPage([payWithStatus('Ana'), payWithStatus('Luis')])
  for (const who of ['Ana', 'Luis']) {
    host.replyNext('pay', answer({ path: `orders/${who}`, transaction_id: who }))
    await press(who)
    await expect.poll(() => paid(host)).toContainEqual({ who })
  }
  for (const who of ['Ana', 'Luis']) {
    const params = { action: { type: 'mobile-api-toast', data: { message: `Pagado a ${who}` } } }
    host.sendEvent('orders', { event: JSON.stringify({ state: 'SUCCESS', transaction_id: who, params }) })
  }
  await expect.poll(() => host.alerts.map(({ message }) => message)).toEqual(['Pagado a Ana', 'Pagado a Luis'])
})

/** Presses a button that sends a payment, and waits for the alert with its result. */
async function submitPayment(host: DevelopmentHost, name: string, result: string) {
  if (result === 'Sin saldo') host.failNext('pay', rejection)
  else host.replyNext('pay', answer({ action: { type: 'mobile-api-toast', data: { message: result } } }))
  const alertCount = host.alerts.length
  await press(name)
  await expect.poll(() => host.alerts.slice(alertCount).map(({ message }) => message)).toContain(result)
}

const goBack = async (host: DevelopmentHost, textBelow: string) => {
  host.back()
  await expect.element(page.getByText(textBelow)).toBeVisible()
}

test('a refetch repeats the request with which the page was opened, whatever the user has entered since', async () => {
  const next = (name: string) => button(name, open('to%3Fwho%3D{form.who}'))
  const reload = cell('Renovar', { type: 'mobile-api-native', data: { action_name: 'reload-sdui' } })
  const host = await openPage([text('who'), next('Seguir')])
  await page.getByLabelText('who').fill('Ana')
  await loadPage(host, 'Seguir', cell('A Ana'), reload, text('who'), next('Otro'))
  await expect.element(page.getByText('A Ana')).toBeVisible()
  await page.getByLabelText('who').last().fill('Luis')
  await loadPage(host, 'Otro', cell('A Luis'))
  await expect.element(page.getByText('A Luis')).toBeVisible()
  await goBack(host, 'A Ana')
  await loadPage(host, 'Renovar', cell('Aún a Ana'))
  await expect.element(page.getByText('Aún a Ana')).toBeVisible()
  const pageRequests = host.requests.slice(1).map(({ path, body }) => [path.split('?')[1], body])
  expect(pageRequests).toEqual(['Ana', 'Luis', 'Ana'].map(who => [`who=${who}`, { who }]))
})

test('values entered on a page are sent from there and from the next pages, but not from the pages below', async () => {
  const host = await openPage([text('who'), button('Seguir', open('to%3Fwho%3D{form.who}'))])
  await page.getByLabelText('who').fill('Ana')
  await loadPage(host, 'Seguir', cell('A Ana', open('date')), button('Pagar', pay()))
  await loadPage(host, 'A Ana', text('who'), text('date'), button('Ver', open('calendar')))
  await page.getByLabelText('date').fill('lunes') // only on the new page
  await page.getByLabelText('who').last().fill('Luis')
  await loadPage(host, 'Ver', cell('Calendario'), button('Pagar ya', pay()))
  await press('Pagar ya')
  await expect.poll(() => paid(host)).toEqual([{ who: 'Luis', date: 'lunes' }])
  await goBack(host, 'Ver')
  await goBack(host, 'A Ana')
  await press('Pagar')
  await expect.poll(() => paid(host)).toHaveLength(2)
  expect(paid(host)[1]).toEqual({ who: 'Ana' })
})

test('a soft token only starts the payment that has requested one last', async () => {
  const payWithToken = (who: string) => ({
    type: 'mobile-api-open-native-flow',
    data: {
      message_id: 'askToken',
      data_to_send: { component_id: 'Pagar' },
      on_success_action: { action: pay({ who }) },
    },
  })
  const host = await openPage([button('A Ana', payWithToken('Ana')), cell('Otra', open('luis'))])
  await press('A Ana')
  await loadPage(host, 'Otra', button('A Luis', payWithToken('Luis')))
  await press('A Luis')
  await host.pushMessage('softToken', { component_id: 'Pagar', result: 'T-1' })
  const once = [expect.objectContaining({ who: 'Luis' })]
  await expect.poll(() => paid(host)).toEqual(once)
  host.back()
  await expect.element(page.getByRole('button', { name: 'A Ana' })).toBeVisible()
  await delay(300)
  expect(paid(host)).toEqual(once)
})

test('the values of two pages are sent until a payment succeeds, without values that the user has discarded', async () => {
  const host = await openPage([cell('Transferir', open('first'))])
  const openSummary = async (...inputs: readonly Json[]) => {
    await loadPage(host, 'Transferir', ...inputs, button('Seguir', open('second')))
    if (inputs.length > 0) await page.getByLabelText('who').last().fill('Ana')
    await loadPage(host, 'Seguir', amount(70), button('Pagar', pay()))
    await expect.element(page.getByLabelText('Monto')).toBeVisible()
  }
  await openSummary(text('who'))
  await goBack(host, 'Seguir')
  await goBack(host, 'Transferir')
  await openSummary()
  await submitPayment(host, 'Pagar', 'Pagado')
  expect(paid(host)).toEqual([{ amount: 70 }])
  await goBack(host, 'Seguir')
  await goBack(host, 'Transferir')

  await openSummary(text('who'))
  for (const result of ['Sin saldo', 'Pagado', 'Pagado']) await submitPayment(host, 'Pagar', result)
  const allValues = { who: 'Ana', amount: 70 }
  expect(paid(host).slice(1)).toEqual([allValues, allValues, { amount: 70 }])
})

test('an accepted payment removes the sent values, even if another action of its list fails', async () => {
  const openUrl = { type: 'open-url', data: { url_to_open: 'https://a.mx' } }
  const actions = [{ type: 'http-request', data: { path: 'pay', method: 'POST' } }, openUrl]
  const list = { type: 'mobile-api-multiple-actions', data: { params: { actions } } }
  const host = await openPage([text('who'), button('Seguir', open('next'))])
  await page.getByLabelText('who').fill('Ana')
  await loadPage(host, 'Seguir', cell('Resumen'), button('Pagar', list), button('Pagar más', pay()))
  await expect.element(page.getByText('Resumen')).toBeVisible()
  host.replyNext('pay', answer({}))
  host.failNext('openUrlMethod')
  await press('Pagar')
  await expect.poll(() => host.alerts).toHaveLength(1)
  await delay(1000)
  await press('Pagar más')
  await expect.poll(() => paid(host)).toEqual([{ who: 'Ana' }, {}])
})

test('if a refetch removes the amount input, the amount of the previous page is paid', async () => {
  const reload = cell('Renovar', { type: 'mobile-api-native', data: { action_name: 'reload-sdui' } })
  const host = await openPage([amount(), button('Seguir', open('second'))])
  await page.getByLabelText('Monto').fill('50')
  await loadPage(host, 'Seguir', amount(70), reload, button('Pagar', pay()))
  await expect.element(page.getByLabelText('Monto').last()).toHaveValue('$70.00')
  await loadPage(host, 'Renovar', cell('Pagas $50'), button('Pagar', pay()))
  await expect.element(page.getByText('Pagas $50')).toBeVisible()
  await press('Pagar')
  await expect.poll(() => paid(host)).toEqual([{ amount: 50 }])
})

test('a switch is reset if its request is rejected, and otherwise keeps its state until a refetch returns another one', async () => {
  const freezeSwitch = (toggled: boolean) => {
    const attributes = { form_id: 'form', header_text: 'Congelar', toggled }
    return { type: 'SwitchCellComponent', id: 'freeze', attributes, events: [{ action: pay() }] }
  }
  const reload = { type: 'mobile-api-native', data: { action_name: 'reload-sdui' } }
  const host = await openPage([freezeSwitch(false), cell('Renovar', reload)])
  const control = page.getByRole('switch')
  host.failNext('pay', rejection)
  await control.click()
  await expect.poll(() => host.alerts).toHaveLength(1)
  await expect.element(control).not.toBeChecked()
  host.replyNext('pay', answer({}))
  await control.click()
  await expect.poll(() => host.alerts).toHaveLength(2)
  await expect.element(control).toBeChecked()
  for (const [time, isFrozen] of [false, true, false].entries()) {
    await delay(500) // otherwise it would count as a double tap
    await loadPage(host, 'Renovar', freezeSwitch(isFrozen), cell('Renovar', reload), cell(`Vez ${time}`))
    await expect.element(page.getByText(`Vez ${time}`)).toBeVisible()
    if (time < 2) await expect.element(control).toBeChecked()
    else await expect.element(control).not.toBeChecked()
  }
})

test.each([
  ['succeeds', undefined, true],
  ['is rejected as well', rejection, false],
])(
  'a switch turned on and off quickly shows the actual state if the second request is rejected and the first %s',
  async (_, failure, isOn) => {
    const attributes = { form_id: 'form', header_text: 'Congelar' }
    const host = await openPage([
      { type: 'SwitchCellComponent', id: 'freeze', attributes, events: [{ action: pay() }] },
    ])
    const control = page.getByRole('switch')
    const respond = host.holdNext('pay', failure)
    await control.click()
    await expect.poll(() => paid(host)).toHaveLength(1)
    host.failNext('pay', rejection)
    await control.click()
    await expect.poll(() => host.alerts).toHaveLength(1)
    await expect.element(control).toBeChecked()
    respond()
    await expect.poll(() => host.alerts).toHaveLength(2)
    expect((control.element() as HTMLInputElement).checked).toBe(isOn)
  },
)

test('a card does not repeat its show event when a refetch adds a second card', async () => {
  const payingCard = (who: string) => ({ ...card(who, 100), events: [{ type: 'show', action: pay({ who }) }] })
  const reload = cell('Renovar', { type: 'mobile-api-native', data: { action_name: 'reload-sdui' } })
  const host = await openPage([reload, payingCard('Ana')], { toolbar: bar })
  await expect.poll(() => paid(host)).toEqual([{ who: 'Ana' }])
  await loadPage(host, 'Renovar', reload, payingCard('Ana'), payingCard('Luis'))
  await expect.poll(() => paid(host)).toContainEqual({ who: 'Luis' })
  expect(paid(host)).toEqual([{ who: 'Ana' }, { who: 'Luis' }])
})

const toast = (message: string) => ({ action: { type: 'mobile-api-toast', data: { message } } })
test.each([
  [{ replace: true }, 'SUCCESS', toast('Pagado'), 'Pagado'],
  [{ clean: true }, 'SUCCESS', toast('Pagado'), 'Pagado'],
  [{ replace: true }, 'APPROVED', { action: open('receipt') }, 'Listo'],
  [{ replace: true }, 'PROCESSING', { action: open('receipt') }, 'Pagar · No sabemos'],
  [{ replace: true }, 'RECHAZADO', { action: open('receipt') }, 'Pagar · No sabemos'],
])(
  'if the press that pays has also closed the page with %j, an alert reports the status %s',
  async (options, state, params, alert) => {
    const data = { path: 'pay', method: 'POST', channel_name: 'orders', timeout: 30_000 }
    const fallback = toast('Sin respuesta')
    const payment = { type: 'quillmore-firebase', data: { ...data, fallback, fallback_timeout: fallback } }
    const next = open('next')
    const actions = [payment, { ...next, data: { ...next.data, ...options } }]
    const host = await openPage([cell('Pagar', { type: 'mobile-api-multiple-actions', data: { params: { actions } } })])
    host.replyNext('pay', answer({ path: 'orders/1' }))
    await loadPage(host, 'Pagar', cell('Gracias'))
    await expect.element(page.getByText('Gracias')).toBeVisible()
    await delay(500)
    expect(reloadBlockers.size).toBe(1)
    host.replyNext('banking-accounts/sdui/', answer(pageOf(cell('Gracias')))) // refetched after the status
    host.sendEvent('orders', { event: JSON.stringify({ state, params }) })
    await expect.poll(() => host.alerts.map(({ message }) => message)).toEqual([expect.stringContaining(alert)])
    expect(reloadBlockers.size).toBe(0)
    host.back()
    await expect.poll(() => host.isModuleHidden).toBe(true)
  },
)

const store = (form_id: string, params: Json) => ({ type: 'local-storage', data: { add: { form_id, params } } })
const reload = { type: 'mobile-api-native', data: { action_name: 'reload-sdui' } }
const allOf = (...actions: readonly Json[]) => ({ type: 'mobile-api-multiple-actions', data: { params: { actions } } })
const pageRequests = (host: DevelopmentHost, flow: string) =>
  host.requests.filter(({ path }) => path.split('?')[0]?.endsWith(`/${flow}`))

test('a button outside the cards sends the first card, or the last edited one, and fields that only other cards have', async () => {
  const cardWith = (...fields: readonly Json[]) => ({ ...card('', 0), content: fields })
  const host = await openPage([
    cardWith(amount(10), text('note')),
    cardWith(amount(20), text('tip')),
    button('Pagar', pay()),
  ])
  await submitPayment(host, 'Pagar', 'Pagado')
  await page.getByLabelText('note').fill('Gracias')
  await page.getByLabelText('tip').fill('5')
  await submitPayment(host, 'Pagar', 'Pagado')
  expect(paid(host)).toEqual([
    { amount: 10, note: '', tip: '' },
    { amount: 20, note: 'Gracias', tip: '5' },
  ])
})

test('a stored value also changes the path and body of later requests of the pages below', async () => {
  const host = await openPage([cell('Ver', allOf(store('f', { month: 'abril' }), open('list%3Fof%3D{f.month}')))])
  await loadPage(host, 'Ver', cell('Filtrar', open('filter')))
  await loadPage(host, 'Filtrar', cell('Mayo', allOf(store('f', { month: 'mayo' }), reload)))
  await press('Mayo')
  await goBack(host, 'Filtrar')
  await expect.poll(() => pageRequests(host, 'list')).toHaveLength(2)
  expect(pageRequests(host, 'list').map(({ path, body }) => [path.split('?')[1], body])).toEqual([
    ['of=abril', { month: 'abril' }],
    ['of=mayo', { month: 'mayo' }],
  ])
})

test('a page requested with POST is only refetched by an action on the visible page', async () => {
  const send = open('sent')
  const host = await openPage([cell('Enviar', { ...send, data: { ...send.data, method: 'POST' } })])
  await loadPage(host, 'Enviar', cell('Seguir', open('next')), cell('Renovar', reload))
  await loadPage(host, 'Seguir', cell('Pagar', pay()), cell('Renovar todo', reload))
  await submitPayment(host, 'Pagar', 'Pagado')
  await press('Renovar todo')
  await expect.poll(() => pageRequests(host, 'next')).toHaveLength(2)
  await goBack(host, 'Seguir')
  await delay(300)
  expect(pageRequests(host, 'sent')).toHaveLength(1)
  await press('Renovar')
  await expect.poll(() => pageRequests(host, 'sent')).toHaveLength(2)
})

test.each([
  ['GET', 2],
  ['POST', 1],
])('a failed refetch of a page requested with %s is sent %i times, and one alert appears', async (method, count) => {
  const next = open('next')
  const host = await openPage([cell('Seguir', { ...next, data: { ...next.data, method } })])
  await loadPage(host, 'Seguir', cell('Renovar', reload))
  await expect.element(page.getByText('Renovar')).toBeVisible()
  const before = pageRequests(host, 'next').length
  host.failNext('MX/next')
  host.failNext('MX/next')
  await press('Renovar')
  await delay(4000)
  expect(pageRequests(host, 'next')).toHaveLength(before + count)
  expect(host.alerts).toHaveLength(1)
})

test('a mutation in an abandon event is sent once, and its success isn’t shown', async () => {
  const host = await openPage([cell('Reservar', open('seat'))])
  const events = [{ type: 'abandon', action: pay({ release: 7 }) }]
  host.replyNext('banking-accounts/sdui/', answer({ ...pageOf(cell('Reservado')), events }))
  await press('Reservar')
  await expect.element(page.getByText('Reservado')).toBeVisible()
  host.replyNext('pay', answer({}))
  await goBack(host, 'Reservar')
  await expect.poll(() => paid(host)).toEqual([{ release: 7 }])
  await delay(300)
  expect(paid(host)).toHaveLength(1)
  expect(JSON.stringify(host.journal.argumentsOf('showAlertMethod'))).not.toContain('Listo')
})

test('a choice that has sent a request is kept after another page was open', async () => {
  const options = ['3', '6'].map(value => ({ text: `${value} meses`, value }))
  const attributes = { form_id: 'form', options, is_full_element_click: true }
  const term = {
    type: 'RadioGroupComponent',
    id: 'term',
    attributes,
    events: [{ action: { ...pay(), data: { ...pay().data, path: 'quote' } } }],
  }
  const host = await openPage([term, cell('Ayuda', open('help')), button('Pagar', pay())])
  await page.getByText('6 meses').click()
  await expect.poll(() => host.alerts).toHaveLength(1)
  await loadPage(host, 'Ayuda', cell('Consejos'))
  await expect.element(page.getByText('Consejos')).toBeVisible()
  host.replyNext(
    'banking-accounts/sdui/',
    answer(pageWith([term, cell('Ayuda', open('help')), button('Pagar', pay())])),
  )
  await goBack(host, 'Ayuda')
  await press('Pagar')
  await expect.poll(() => paid(host)).toEqual([{ term: '6' }])
})
