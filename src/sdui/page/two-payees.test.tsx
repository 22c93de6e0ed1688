import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { DevelopmentHost } from '../../../dev-host/host/development-host'
import { delay } from '../../host-bridge/call-host'
import { reloadBlockers } from '../../screen-kit/mutations/reload-blockers'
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

const card = (who: string, sum: number, id = 'card') => ({
  type: 'ContainerComponent',
  id,
  style: { name: 'shortcutContainer' },
  attributes: {},
  content: [amount(sum), { ...button(`Pagar a ${who}`, pay({ who })), id: 'pay' }],
})

const refusal = JSON.stringify({ code: 'balance', message: 'Sin saldo' })

const press = (name: string) => page.getByRole('button', { name, exact: true }).click()
const paid = (host: DevelopmentHost) => host.requests.flatMap(({ path, body }) => (path === 'pay' ? [body] : []))

async function go(host: DevelopmentHost, name: string, ...content: readonly Json[]) {
  host.replyNext('banking-accounts/sdui/', answer(pageOf(...content)))
  await press(name)
}

test('A sheet shows and orders what is its own, also while an order of another one still runs', async () => {
  const sheet = (who: string, sum: number) => ({ id: who, content: [amount(sum), button('Pagar', pay({ who }))] })
  const show = (id: string) => cell(id, { type: 'quillmore-modal-toggle', data: { show: true, id } })
  const host = await openPage([show('Ana'), show('Luis')], { modals: [sheet('Ana', 100), sheet('Luis', 900)] })
  const look = async (who: string, sum: string) => {
    await press(who)
    await expect.element(page.getByLabelText('Monto')).toHaveValue(sum)
  }
  const close = async () => {
    host.back()
    await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  }
  await look('Ana', '$100.00')
  await page.getByLabelText('Monto').fill('50')
  const end = host.holdNext('pay')
  await press('Pagar')
  await close()
  await look('Luis', '$900.00')
  await press('Pagar')
  await expect
    .poll(() => paid(host))
    .toEqual([
      { who: 'Ana', amount: 50 },
      { who: 'Luis', amount: 900 },
    ])
  await close()
  await look('Ana', '$50.00')
  end()
})

test('Each card of one template shows and orders what is its own, also when one has come while the other is filled in', async () => {
  const reload = cell('Renovar', { type: 'mobile-api-native', data: { action_name: 'reload-sdui' } })
  const host = await openPage([reload, card('Ana', 100)], { toolbar: bar })
  await page.getByLabelText('Monto').fill('50')
  await go(host, 'Renovar', reload, card('Ana', 100), card('Luis', 900))
  await expect.element(page.getByLabelText('Monto').last()).toHaveValue('$900.00')
  const end = host.holdNext('pay')
  await press('Pagar a Ana')
  await press('Pagar a Luis')
  await expect
    .poll(() => paid(host))
    .toEqual([
      { who: 'Ana', amount: 50 },
      { who: 'Luis', amount: 900 },
    ])
  end()
})

test('Cards of a sheet, cards without ids and inputs without a form are kept apart, too', async () => {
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
  await order(host, 'Pagar a Ana', 'Pagado')
  await press('Ver')
  await order(host, 'Pagar a Eva', 'Pagado')
  expect(paid(host)).toEqual([
    { who: 'Ana', amount: 100 },
    { who: 'Eva', amount: 30 },
  ])
})

test('Of several cards, the one that was filled in last counts, also after another page', async () => {
  const cards = [card('Ana', 100), card('Luis', 900)]
  const host = await openPage([...cards, button('Pagar', pay()), cell('Ver', open('more'))], { toolbar: bar })
  await page.getByLabelText('Monto').first().fill('50')
  await go(host, 'Ver', cell('Otra'))
  await expect.element(page.getByText('Otra')).toBeVisible()
  await expect.element(page.getByLabelText('Monto').first()).not.toBeVisible()
  await back(host, 'Ver')
  await order(host, 'Pagar', 'Pagado')
  expect(paid(host)).toEqual([{ amount: 50 }])
})

test('The words for two orders on one channel reach each its own', async () => {
  const data = { path: 'pay', method: 'POST', channel_name: 'orders', timeout: 30_000 }
  const fallback = { action: { type: 'mobile-api-toast', data: { message: 'Sin respuesta' } } }
  const order = (who: string) =>
    cell(who, { type: 'quillmore-firebase', data: { ...data, fallback, fallback_timeout: fallback, params: { who } } })
  const host = await openPage([order('Ana'), order('Luis')])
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

/** Presses a button, and waits for the end of what that orders. */
async function order(host: DevelopmentHost, name: string, end: string) {
  if (end === 'Sin saldo') host.failNext('pay', refusal)
  else host.replyNext('pay', answer({ action: { type: 'mobile-api-toast', data: { message: end } } }))
  const told = host.alerts.length
  await press(name)
  await expect.poll(() => host.alerts.slice(told).map(({ message }) => message)).toContain(end)
}

const back = async (host: DevelopmentHost, below: string) => {
  host.back()
  await expect.element(page.getByText(below)).toBeVisible()
}

test('A page stays that for which it was opened, whoever is chosen on it or above', async () => {
  const next = (name: string) => button(name, open('to%3Fwho%3D{form.who}'))
  const reload = cell('Renovar', { type: 'mobile-api-native', data: { action_name: 'reload-sdui' } })
  const host = await openPage([text('who'), next('Seguir')])
  await page.getByLabelText('who').fill('Ana')
  await go(host, 'Seguir', cell('A Ana'), reload, text('who'), next('Otro'))
  await expect.element(page.getByText('A Ana')).toBeVisible()
  await page.getByLabelText('who').last().fill('Luis')
  await go(host, 'Otro', cell('A Luis'))
  await expect.element(page.getByText('A Luis')).toBeVisible()
  await back(host, 'A Ana')
  await go(host, 'Renovar', cell('Aún a Ana'))
  await expect.element(page.getByText('Aún a Ana')).toBeVisible()
  const asked = host.requests.slice(1).map(({ path, body }) => [path.split('?')[1], body])
  expect(asked).toEqual(['Ana', 'Luis', 'Ana'].map(who => [`who=${who}`, { who }]))
})

test('What is filled in above goes along with what is ordered there, and changes nothing below', async () => {
  const host = await openPage([text('who'), button('Seguir', open('to%3Fwho%3D{form.who}'))])
  await page.getByLabelText('who').fill('Ana')
  await go(host, 'Seguir', cell('A Ana', open('date')), button('Pagar', pay()))
  await go(host, 'A Ana', text('who'), text('date'), button('Ver', open('calendar')))
  await page.getByLabelText('who').last().fill('Luis')
  await page.getByLabelText('date').fill('lunes')
  await go(host, 'Ver', cell('Calendario'), button('Pagar ya', pay()))
  await press('Pagar ya')
  await expect.poll(() => paid(host)).toEqual([{ who: 'Luis', date: 'lunes' }])
  await back(host, 'Ver')
  await back(host, 'A Ana')
  await press('Pagar')
  await expect.poll(() => paid(host)).toHaveLength(2)
  expect(paid(host)[1]).toEqual({ who: 'Ana' })
})

test('The host’s token orders only what has asked for one last', async () => {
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
  await go(host, 'Otra', button('A Luis', payWithToken('Luis')))
  await press('A Luis')
  await host.pushMessage('softToken', { component_id: 'Pagar', result: 'T-1' })
  const once = [expect.objectContaining({ who: 'Luis' })]
  await expect.poll(() => paid(host)).toEqual(once)
  host.back()
  await expect.element(page.getByRole('button', { name: 'A Ana' })).toBeVisible()
  await delay(300)
  expect(paid(host)).toEqual(once)
})

test('What two pages have collected is sent until it is done, and nothing of what was given up', async () => {
  const host = await openPage([cell('Transferir', open('first'))])
  const begin = async (...chosen: readonly Json[]) => {
    await go(host, 'Transferir', ...chosen, button('Seguir', open('second')))
    if (chosen.length > 0) await page.getByLabelText('who').last().fill('Ana')
    await go(host, 'Seguir', amount(70), button('Pagar', pay()))
    await expect.element(page.getByLabelText('Monto')).toBeVisible()
  }
  await begin(text('who'))
  await back(host, 'Seguir')
  await back(host, 'Transferir')
  await begin()
  await order(host, 'Pagar', 'Pagado')
  expect(paid(host)).toEqual([{ amount: 70 }])
  await back(host, 'Seguir')
  await back(host, 'Transferir')

  await begin(text('who'))
  for (const end of ['Sin saldo', 'Pagado', 'Pagado']) await order(host, 'Pagar', end)
  const whole = { who: 'Ana', amount: 70 }
  expect(paid(host).slice(1)).toEqual([whole, whole, { amount: 70 }])
})

test('Where a renewed page no longer asks for the amount, the one with which it was opened is paid', async () => {
  const reload = cell('Renovar', { type: 'mobile-api-native', data: { action_name: 'reload-sdui' } })
  const host = await openPage([amount(), button('Seguir', open('second'))])
  await page.getByLabelText('Monto').fill('50')
  await go(host, 'Seguir', amount(70), reload, button('Pagar', pay()))
  await expect.element(page.getByLabelText('Monto').last()).toHaveValue('$70.00')
  await go(host, 'Renovar', cell('Pagas $50'), button('Pagar', pay()))
  await expect.element(page.getByText('Pagas $50')).toBeVisible()
  await press('Pagar')
  await expect.poll(() => paid(host)).toEqual([{ amount: 50 }])
})

test('A switch that orders goes back when that is refused, and else stays until the page says otherwise', async () => {
  const freezing = (toggled: boolean) => {
    const attributes = { form_id: 'form', header_text: 'Congelar', toggled }
    return { type: 'SwitchCellComponent', id: 'freeze', attributes, events: [{ action: pay() }] }
  }
  const reload = { type: 'mobile-api-native', data: { action_name: 'reload-sdui' } }
  const host = await openPage([freezing(false), cell('Renovar', reload)])
  const control = page.getByRole('switch')
  host.failNext('pay', refusal)
  await control.click()
  await expect.poll(() => host.alerts).toHaveLength(1)
  await expect.element(control).not.toBeChecked()
  host.replyNext('pay', answer({}))
  await control.click()
  await expect.poll(() => host.alerts).toHaveLength(2)
  await expect.element(control).toBeChecked()
  for (const [time, isFrozen] of [false, true, false].entries()) {
    await delay(500) // a press of its own
    await go(host, 'Renovar', freezing(isFrozen), cell('Renovar', reload), cell(`Vez ${time}`))
    await expect.element(page.getByText(`Vez ${time}`)).toBeVisible()
    if (time < 2) await expect.element(control).toBeChecked()
    else await expect.element(control).not.toBeChecked()
  }
})

test.each([
  ['done', undefined, true],
  ['refused, too', refusal, false],
])(
  'A switch that is turned on and off in a hurry shows what holds when the last order is refused and the first %s',
  async (_, failure, isOn) => {
    const attributes = { form_id: 'form', header_text: 'Congelar' }
    const host = await openPage([
      { type: 'SwitchCellComponent', id: 'freeze', attributes, events: [{ action: pay() }] },
    ])
    const control = page.getByRole('switch')
    const end = host.holdNext('pay', failure)
    await control.click()
    await expect.poll(() => paid(host)).toHaveLength(1)
    host.failNext('pay', refusal)
    await control.click()
    await expect.poll(() => host.alerts).toHaveLength(1)
    await expect.element(control).toBeChecked()
    end()
    await expect.poll(() => host.alerts).toHaveLength(2)
    expect((control.element() as HTMLInputElement).checked).toBe(isOn)
  },
)

test('A card that gets a second one beside it was shown before, and orders nothing again', async () => {
  const seen = (who: string) => ({ ...card(who, 100), events: [{ type: 'show', action: pay({ who }) }] })
  const reload = cell('Renovar', { type: 'mobile-api-native', data: { action_name: 'reload-sdui' } })
  const host = await openPage([reload, seen('Ana')], { toolbar: bar })
  await expect.poll(() => paid(host)).toEqual([{ who: 'Ana' }])
  await go(host, 'Renovar', reload, seen('Ana'), seen('Luis'))
  await expect.poll(() => paid(host)).toContainEqual({ who: 'Luis' })
  expect(paid(host)).toEqual([{ who: 'Ana' }, { who: 'Luis' }])
})

test('An order is waited for, also when its press has replaced its page', async () => {
  const toast = (message: string) => ({ action: { type: 'mobile-api-toast', data: { message } } })
  const data = { path: 'pay', method: 'POST', channel_name: 'orders', timeout: 30_000 }
  const end = toast('Sin respuesta')
  const order = { type: 'quillmore-firebase', data: { ...data, fallback: end, fallback_timeout: end } }
  const next = open('next')
  const actions = [order, { ...next, data: { ...next.data, replace: true } }]
  const host = await openPage([cell('Pagar', { type: 'mobile-api-multiple-actions', data: { params: { actions } } })])
  host.replyNext('pay', answer({ path: 'orders/1' }))
  await go(host, 'Pagar', cell('Gracias'))
  await expect.element(page.getByText('Gracias')).toBeVisible()
  await delay(500)
  expect(reloadBlockers.size).toBe(1)
  host.sendEvent('orders', { event: JSON.stringify({ state: 'SUCCESS', params: toast('Pagado') }) })
  await expect.poll(() => host.alerts.map(({ message }) => message)).toEqual(['Pagado'])
  expect(reloadBlockers.size).toBe(0)
})

const store = (form_id: string, params: Json) => ({ type: 'local-storage', data: { add: { form_id, params } } })
const reload = { type: 'mobile-api-native', data: { action_name: 'reload-sdui' } }
const many = (...actions: readonly Json[]) => ({ type: 'mobile-api-multiple-actions', data: { params: { actions } } })
const asked = (host: DevelopmentHost, flow: string) =>
  host.requests.filter(({ path }) => path.split('?')[0]?.endsWith(`/${flow}`))

test('Of cards that nobody has touched the first counts; of several, the latest, with what only the others ask for', async () => {
  const ask = (...fields: readonly Json[]) => ({ ...card('', 0), content: fields })
  const host = await openPage([ask(amount(10), text('note')), ask(amount(20), text('tip')), button('Pagar', pay())])
  await order(host, 'Pagar', 'Pagado')
  await page.getByLabelText('note').fill('Gracias')
  await page.getByLabelText('tip').fill('5')
  await order(host, 'Pagar', 'Pagado')
  expect(paid(host)).toEqual([
    { amount: 10, note: '', tip: '' },
    { amount: 20, note: 'Gracias', tip: '5' },
  ])
})

test('What is stored above changes for what a page below is read, in its path as in its body', async () => {
  const host = await openPage([cell('Ver', many(store('f', { month: 'abril' }), open('list%3Fof%3D{f.month}')))])
  await go(host, 'Ver', cell('Filtrar', open('filter')))
  await go(host, 'Filtrar', cell('Mayo', many(store('f', { month: 'mayo' }), reload)))
  await press('Mayo')
  await back(host, 'Filtrar')
  await expect.poll(() => asked(host, 'list')).toHaveLength(2)
  expect(asked(host, 'list').map(({ path, body }) => [path.split('?')[1], body])).toEqual([
    ['of=abril', { month: 'abril' }],
    ['of=mayo', { month: 'mayo' }],
  ])
})

test('A page that is asked for with POST is asked for again only by who stands before it', async () => {
  const send = open('sent')
  const host = await openPage([cell('Enviar', { ...send, data: { ...send.data, method: 'POST' } })])
  await go(host, 'Enviar', cell('Seguir', open('next')), cell('Renovar', reload))
  await go(host, 'Seguir', cell('Pagar', pay()), cell('Renovar todo', reload))
  await order(host, 'Pagar', 'Pagado')
  await press('Renovar todo')
  await expect.poll(() => asked(host, 'next')).toHaveLength(2)
  await back(host, 'Seguir')
  await delay(300)
  expect(asked(host, 'sent')).toHaveLength(1)
  await press('Renovar')
  await expect.poll(() => asked(host, 'sent')).toHaveLength(2)
})

test('What a page orders when it is left is sent, once', async () => {
  const host = await openPage([cell('Reservar', open('seat'))])
  const events = [{ type: 'abandon', action: pay({ release: 7 }) }]
  host.replyNext('banking-accounts/sdui/', answer({ ...pageOf(cell('Reservado')), events }))
  await press('Reservar')
  await expect.element(page.getByText('Reservado')).toBeVisible()
  await back(host, 'Reservar')
  await expect.poll(() => paid(host)).toEqual([{ release: 7 }])
  await delay(300)
  expect(paid(host)).toHaveLength(1)
})

test('A choice that has asked for a quote stays after a look at another page', async () => {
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
  await go(host, 'Ayuda', cell('Consejos'))
  await expect.element(page.getByText('Consejos')).toBeVisible()
  host.replyNext(
    'banking-accounts/sdui/',
    answer(pageWith([term, cell('Ayuda', open('help')), button('Pagar', pay())])),
  )
  await back(host, 'Ayuda')
  await press('Pagar')
  await expect.poll(() => paid(host)).toEqual([{ term: '6' }])
})
