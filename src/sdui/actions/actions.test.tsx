import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { tapTwice } from '../../../dev-host/testing/open-module'
import { delay } from '../../host-bridge/call-host'
import { answer, cell, openPage, pageWith } from '../testing/open-page'

const flow = { module: 'movements', action_name: 'detail', method: 'get' }
const position = { latitude: 19.43, longitude: -99.13 }

/** Each action with the host method that it calls, and a part of the argument. */
test.each([
  [
    'mobile-api-navigation',
    { ...flow, params: { q: 'a b&c', n: 1 } },
    'customMessageMethod',
    {
      messageId: 'navigateTo',
      params: '{"url":"mobile-api/movements/detail?q=a%20b%26c&n=1&","clean":false}',
    },
  ],
  [
    'mobile-api-clean-navigation',
    flow,
    'customMessageMethod',
    {
      messageId: 'navigateTo',
      params: '{"url":"mobile-api/movements/detail?","clean":true}',
    },
  ],
  [
    'open-PDF',
    'https://a.mx/x.pdf',
    'customMessageMethod',
    { messageId: 'goToDownloadPdf', params: 'https://a.mx/x.pdf' },
  ],
  [
    'mobile-api-clipboard-copy',
    { content_value: '646', action_text: 'Copiada' },
    'copyToClipboardMethod',
    {
      message: '646',
      label: 'ZELPY_COPY_MESSAGE',
      alertInfoMessage: 'Copiada',
    },
  ],
  [
    'mobile-api-deeplink',
    { deeplink: 'app://x' },
    'launchDeeplinkMethod',
    { deeplink: 'app://x', validatePassword: false },
  ],
  [
    'mobile-api-toast',
    { message: 'Cuidado', is_warning: true },
    'showAlertMethod',
    { message: 'Cuidado', alertType: 'error' },
  ],
  ['http-request', { path: 'cards/7', method: 'get' }, 'makeRequestMethod', { path: 'cards/7', requestMethod: 'get' }],
  ['mobile-api-share-text', { message: 'Hola' }, 'shareToMethod', { message: 'Hola' }],
  ['open-settings', { flow_id: 'location' }, 'openSettingsMethod', undefined],
  ['open-url', { url_to_open: 'https://a.mx' }, 'openUrlMethod', { url: 'https://a.mx', open_url_type: 'internalUrl' }],
  [
    'open-map',
    { url: 'https://maps.mx/{latitude},{longitude}/{zoom}' },
    'openUrlMethod',
    {
      url: `https://maps.mx/${position.latitude},${position.longitude}/6`,
    },
  ],
  [
    'mobile-api-native',
    {
      action_name: 'change_pin',
      params: { contract_code: 'C', contract_type: 'T', is_physical_inactive: false, is_secured_card: true },
    },
    'customMessageMethod',
    {
      messageId: 'changePin',
      params:
        '{"contract_code":"C","contract_type":"T","is_physical_inactive":false,"is_secured_card":true,"validate_password":false,"action_name":"change_pin"}',
    },
  ],
  [
    'mobile-api-native',
    { action_name: 'open-external-url', url: 'https://a.mx' },
    'openUrlMethod',
    { open_url_type: 'externalUrl' },
  ],
  [
    'mobile-api-native',
    { action_name: 'home-entrance-toast', message: 'Hola' },
    'showAlertMethod',
    { alertType: 'info' },
  ],
  ['mobile-api-form-submit', flow, 'logMethod', { message: 'Unimplemented action: FormSubmitAction' }],
])('pressing a cell with %s %j calls the host', async (type, data, method, argument) => {
  const host = await openPage([cell('Ir', { type, data })], {}, host =>
    host.replyNext(
      'getLocationMethod',
      JSON.stringify({ locationResultType: 'success', result: JSON.stringify(position) }),
    ),
  )
  await page.getByText('Ir').click()
  await expect
    .poll(() => host.journal.entries.findLast(({ name }) => name === method))
    .toMatchObject(argument ? { argument } : {})
})

const toast = (message: string) => ({ type: 'mobile-api-toast', data: { message } })
const native = (data: object) => ({ type: 'mobile-api-native', data })
test.each([
  ['a toast', native({ action_name: 'home-entrance-toast', message: 'Hola' }), 1],
  ['a balance that the host reloads', native({ action_name: 'reload-balance' }), 1],
  ['a reload of the page itself', native({ action_name: 'reload-sdui' }), 2],
  ['a copied text', { type: 'mobile-api-clipboard-copy', data: { content_value: '646', action_text: 'Copiada' } }, 1],
  ['a share sheet', { type: 'mobile-api-share-text', data: { message: 'Hola' } }, 1],
  ['the location', { type: 'location-status', data: { on_success_action: { action: toast('Sigue') } } }, 1],
  ['a checkout', native({ action_name: 'card_payment', contract_code: 'C' }), 2],
  ['a browser', native({ action_name: 'open-url', url: 'https://a.mx' }), 2],
  ['the settings', { type: 'open-settings', data: { flow_id: 'location' } }, 2],
])('when the user returns from %s, the page refetches only if data may have changed', async (_, action, times) => {
  const host = await openPage([cell('Ir', action)])
  await page.getByText('Ir').click()
  await delay(300)
  document.dispatchEvent(new Event('visibilitychange'))
  await delay(300)
  const fetches = () => host.requests.filter(({ path }) => path.startsWith('banking-accounts/sdui/'))
  await expect.poll(fetches).toHaveLength(times)
})

const messages = (host: Awaited<ReturnType<typeof openPage>>) => host.alerts.map(({ message }) => message)

test('a double tap sends one request, whose response contains the next action', async () => {
  const data = { path: 'cards/activate', method: 'POST', params: { id: 7 } }
  const host = await openPage([cell('Activar', { type: 'http-request', data })])
  host.changeSettings({ delay: 50 })
  host.replyNext(
    'cards/activate',
    answer({ action: toast('Listo'), analytics: { name: 'CARD_ACTIVE', params: { a: 'b' } } }),
  )
  await page.getByText('Activar').dblClick()
  await expect.poll(() => messages(host)).toEqual(['Listo'])
  expect(host.requests.filter(({ path }) => path === 'cards/activate')).toMatchObject([
    { requestMethod: 'post', body: { id: 7 }, extraHeader: { 'Mobile-API-Version': '3.0.1' } },
  ])
  await expect.poll(() => host.events.at(-1)).toEqual({ event: 'CARD_ACTIVE', params: { a: 'b' } })
})

test('a rejected request shows the reason, and later actions in the list still run', async () => {
  const request = { type: 'http-request', data: { path: 'a?x=1', method: 'get', params: { q: '&y=2' } } }
  const all = { type: 'mobile-api-multiple-actions', data: { params: { actions: [request, toast('Sigue')] } } }
  const host = await openPage([cell('Todo', all)], {}, host => host.failNext('a?x=1', 'No disponible'))
  await page.getByText('Todo').click()
  await expect.poll(() => messages(host)).toEqual(['Sigue', 'No disponible'])
  expect(host.requests.at(-1)).toMatchObject({ path: 'a?x=1&q=%26y%3D2', body: {} })
})

const pay = { type: 'http-request', data: { path: 'pay', method: 'POST', show_loader: false } }
const askToken = (next: object) => ({
  type: 'mobile-api-open-native-flow',
  data: { message_id: 'askToken', data_to_send: { component_id: 'Pagar' }, on_success_action: { action: next } },
})
const payWithToken = askToken(pay)
const openReceipt = {
  type: 'quillmore-navigation',
  data: { path: 'account-basics/version=1&country=MX&flow=receipt', clean: false },
}
const listen = {
  type: 'quillmore-firebase',
  data: {
    path: 'start',
    method: 'post',
    channel_name: 'statuses',
    timeout: 100,
    fallback: { action: toast('No empezó') },
    fallback_timeout: { action: toast('Sin respuesta') },
  },
}
const listenLonger = { ...listen, data: { ...listen.data, timeout: 30_000 } }

test.each([
  ['runs the action of a final status', ['PENDING', 'DONE', 'CONNECTION_CLOSED'], ['Pagado']],
  ['runs the timeout action if the topic closes too early', ['PENDING', 'CONNECTION_CLOSED'], ['Sin respuesta']],
  ['runs the timeout action after statuses without an action', ['PROCESSING', 'CONNECTION_CLOSED'], ['Sin respuesta']],
])('a realtime request %s', async (_, states, expected) => {
  const host = await openPage([cell('Pagar', listen)], {}, host => host.replyNext('start', answer({ path: 'topic/1' })))
  await page.getByText('Pagar').click()
  await expect
    .poll(() => host.journal.argumentsOf('makeRealtimeMethod'))
    .toMatchObject([{ channelName: 'statuses', path: 'topic/1', timeout: 100 }])
  host.sendEvent('statuses', { event: 'no JSON' })
  for (const state of states)
    host.sendEvent('statuses', {
      event: JSON.stringify({ state, params: state === 'DONE' ? { action: toast('Pagado') } : null }),
    })
  await expect.poll(() => messages(host)).toEqual(expected)
})

test.each([
  ['an action', { action: toast('Pagado') }, ['Pagado']],
  ['no action', {}, ['Listo']],
])('a sheet that waits for a request closes after a response with %s', async (_, response, expected) => {
  const modals = [{ id: 'sheet', content: [cell('Pagar', listen)] }]
  const open = { type: 'quillmore-modal-toggle', data: { show: true, id: 'sheet' } }
  const host = await openPage([cell('Abrir', open)], { modals }, host => host.replyNext('start', answer(response)))
  await page.getByText('Abrir').click()
  await page.getByText('Pagar').click()
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  expect(messages(host)).toEqual(expected)
})

test.each([
  { type: 'mobile-api-native', data: { action_name: 'card_payment', contract_code: 'C' } },
  { type: 'mobile-api-multiple-actions', data: { params: { actions: [{ type: 'open-PDF', data: 'https://a.mx' }] } } },
])('a double tap on $type opens one screen of the host, and a later tap opens another', async action => {
  const host = await openPage([cell('Abrir', action)])
  await page.getByText('Abrir').dblClick()
  await delay(600)
  expect(host.messages).toHaveLength(1)
  await page.getByText('Abrir').click()
  await expect.poll(() => host.messages).toHaveLength(2)
})

const rejection = JSON.stringify({ requestResultType: 'error', message: '{"code":"no","message":"Sin saldo"}' })
test.each([
  ['an accepted request', pay, answer({}), 'Listo'],
  ['a rejected request', pay, rejection, 'Pagar · Sin saldo'],
  ['a message in the response', pay, answer({ action: toast('Pagado') }), 'Pagado'],
  ['that the response may be a rejection', pay, answer({ action: openReceipt }), 'Pagar · No sabemos'],
  ['that the final status is unknown', listenLonger, answer({ path: 'topic/1' }), 'Sin respuesta'],
])('after the user has left the page of a payment, an alert reports %s', async (_, action, response, alert) => {
  const host = await openPage([cell('Pagar', action)])
  let respond = (_reply: string) => {}
  host.replyNext(action.data.path, new Promise<string>(resolve => (respond = resolve)))
  await page.getByText('Pagar').click()
  await expect.poll(() => host.requests.at(-1)?.path).toBe(action.data.path)
  await host.navigateTo('pockets/your_pockets', { clearStack: true })
  respond(response)
  await expect.poll(() => messages(host)).toEqual([expect.stringContaining(alert)])
})

test('an alert about a payment from a sheet names the pressed button, also after the user has left the module', async () => {
  const remote_attributes = { path: 'sheet', method: 'get' }
  const host = await openPage([
    cell('Abrir', { type: 'quillmore-modal-toggle', data: { show: true, type: 'remote', remote_attributes } }),
  ])
  host.replyNext('sheet', answer({ content: [cell('Pagar $90', listenLonger)] }))
  await page.getByText('Abrir').click()
  const respond = host.holdNext('start', '{"code":"no","message":"Sin saldo"}')
  await page.getByText('Pagar $90').click()
  await expect.poll(() => host.requests.at(-1)?.path).toBe('start')
  await host.navigateTo('pockets/your_pockets', { clearStack: true })
  await expect.element(page.getByText('Tus bolsillos')).toBeVisible()
  host.back()
  await expect.poll(() => host.isModuleHidden).toBe(true)
  respond()
  await expect.poll(() => messages(host)).toEqual(['Pagar $90 · Sin saldo'])
})

test.each([
  ['cell', {}],
  ['form button', { type: 'ButtonComponent', attributes: { form_id: 'f', text: 'Confirmar' } }],
])('the soft token for a pressed %s is sent with the next request', async (_, component) => {
  const request = { type: 'http-request', data: { path: 'confirm', method: 'post' } }
  const requestToken = {
    type: 'mobile-api-open-native-flow',
    data: {
      message_id: 'askToken',
      data_to_send: { component_id: 'Confirmar' },
      on_success_action: { action: request },
      on_error_action: { action: toast('Sin token') },
    },
  }
  const host = await openPage([cell('Confirmar', requestToken, component)])
  const sendToken = (result: string) => host.pushMessage('softToken', { component_id: 'Confirmar', result })
  await sendToken('not requested')
  await page.getByText('Confirmar').click()
  await sendToken('')
  await expect.poll(() => messages(host)).toEqual(['Sin token'])
  await page.getByText('Confirmar').click()
  await sendToken('T-1')
  await expect.poll(() => host.requests.at(-1)).toMatchObject({ path: 'confirm', body: { soft_token: 'T-1' } })
})

test('the page after a payment is requested without the payment token, but its own payment contains it', async () => {
  const host = await openPage([cell('Pagar', payWithToken)])
  host.replyNext('pay', answer({ action: openReceipt }))
  const payMore = { type: 'http-request', data: { path: 'pay/more', method: 'POST' } }
  const button = { type: 'ButtonComponent', attributes: { form_id: 'page', text: 'Pagar más' } }
  host.replyNext('MX/receipt', answer(pageWith([cell('Pagar más', payMore, button)])))
  await page.getByText('Pagar').click()
  await host.pushMessage('softToken', { component_id: 'Pagar', result: 'T-1' })
  await expect.element(page.getByText('Pagar más')).toBeVisible()
  await delay(1000)
  await page.getByText('Pagar más').click()
  const requests = () => host.requests.filter(request => JSON.stringify(request).includes('T-1'))
  await expect.poll(() => requests().map(({ path }) => path)).toEqual(['pay', 'pay/more'])
})

test('the page after a payment is requested without the token, even if the payment didn’t contain it', async () => {
  const actions = [{ ...pay, data: { ...pay.data, params: { amount: 7 } } }] // only these parameters are sent
  const payment = askToken({ type: 'mobile-api-multiple-actions', data: { params: { actions } } })
  const host = await openPage([cell('Pagar', payment), cell('Ver', openReceipt)])
  host.replyNext('pay', answer({}))
  await page.getByText('Pagar').click()
  await host.pushMessage('softToken', { component_id: 'Pagar', result: 'T-1' })
  await expect.poll(() => messages(host)).toEqual(['Listo'])
  await delay(1000)
  await page.getByText('Ver').click()
  await expect.poll(() => host.requests.at(-1)?.path).toContain('MX/receipt')
  expect(JSON.stringify(host.requests.at(-1))).not.toContain('T-1')
})

test('all payments keep the token, also when they are repeated, but the next page omits it', async () => {
  const host = await openPage([cell('Pagar', askToken(openReceipt))])
  const saveFavorite = { type: 'http-request', data: { path: 'favorite', method: 'POST' } }
  const data = { params: { actions: [saveFavorite, listenLonger] } }
  const confirm = { type: 'ButtonComponent', attributes: { form_id: 'page', text: 'Confirmar' } }
  const content = cell('Confirmar', { type: 'mobile-api-multiple-actions', data }, confirm)
  host.replyNext('MX/receipt', answer(pageWith([content, cell('Ver', openReceipt)])))
  await page.getByText('Pagar').click()
  await host.pushMessage('softToken', { component_id: 'Pagar', result: 'T-1' })

  const sendPayment = async () => {
    await expect.element(page.getByText('Confirmar')).toBeVisible()
    await delay(1000)
    host.replyNext('favorite', answer({}))
    await page.getByText('Confirmar').click()
  }
  host.replyNext('start', answer({ path: 'topic/1' }))
  await sendPayment()
  await expect.poll(() => host.journal.argumentsOf('makeRealtimeMethod')).toHaveLength(1)
  const rejection = { state: 'REJECTED', params: { action: toast('Sin saldo') } }
  host.sendEvent('statuses', { event: JSON.stringify(rejection) })
  await expect.poll(() => messages(host)).toContain('Sin saldo')

  host.failNext('start')
  await sendPayment()
  await expect.poll(() => messages(host)).toContain('Sin respuesta')

  const payments = host.requests.filter(({ path }) => ['favorite', 'start'].includes(path))
  expect(payments.map(({ body }) => body)).toEqual(Array(4).fill({ soft_token: 'T-1' }))
  await delay(1000)
  host.replyNext('MX/receipt', answer(cell('Recibo')))
  await page.getByText('Ver').click()
  await expect.element(page.getByText('Recibo')).toBeVisible()
  expect(JSON.stringify(host.requests.at(-1))).not.toContain('T-1')
})

test('a second tap on the cell that has opened a sheet doesn’t press a row in it', async () => {
  const rows = Array.from({ length: 12 }, (_, index) => cell(`Fila ${index}`, toast('Fila')))
  const remote_attributes = { path: 'sheet', method: 'post' }
  const open = { type: 'quillmore-modal-toggle', data: { show: true, type: 'remote', remote_attributes } }
  const host = await openPage([...rows, cell('Detalles', open)])
  host.replyNext('sheet', answer({ content: [...rows, cell('Tasa anual')] }))
  await tapTwice(page.getByRole('button', { name: 'Detalles' }), page.getByText('Tasa anual'))
  expect(messages(host)).toEqual([])
})

test('a filter keeps the first component and the cells that contain the text, ignoring case', async () => {
  const filter = { type: 'quillmore-filter', data: { type: 'CellComponent', filter: 'LUZ' } }
  const inner = {
    type: 'ContainerComponent',
    id: 'inner',
    style: { name: 'whiteContainer' },
    attributes: { needs_vertical_container: true },
    content: [cell('Servicios', filter)],
  }
  await openPage([inner, cell('Agua'), cell('Recibo de luz')])
  await page.getByText('Servicios').click()
  await expect.element(page.getByText('Agua')).not.toBeInTheDocument()
  await expect.element(page.getByText('Recibo de luz')).toBeVisible()
  await expect.element(page.getByText('Servicios')).toBeVisible()
})

test('a search finds cells of each type, ignoring case and accents', async () => {
  const attributes = { header_text: 'Gás Norte', middle_text: 'Factura' }
  const textCell = { type: 'TextCellComponent', id: 'gas', style: { name: 'regularStyle' }, attributes }
  const options = [cell('Agua'), cell('Gas del Sur'), textCell]
  await openPage([{ type: 'SearchViewComponent', id: 'search', attributes: { hint_label: 'Busca' }, options }])
  await page.getByPlaceholder('Busca').fill('GAS')
  await expect.element(page.getByText('Agua')).not.toBeInTheDocument()
  await expect.element(page.getByText('Gás Norte')).toBeVisible()
  await expect.element(page.getByText('Gas del Sur')).toBeVisible()
})

test.each([
  ['a strip', {}],
  ['a grid', { is_grid_view: true }],
  ['a form', { form_id: 'f' }],
])('chips in %s filter the cells and keep inputs and buttons', async (_, attributes) => {
  const chips = ['Luz', 'Agua'].map(text => ({ text, value: text, selectable: true }))
  const search = {
    type: 'SearchViewComponent',
    id: 'search',
    attributes: { hint_label: 'Busca' },
    options: [cell('Gas')],
  }
  await openPage([
    cell('Tus recibos'),
    { type: 'ChipGroupComponent', id: 'chips', attributes: { chips, ...attributes } },
    search,
    { type: 'SpacingComponent', id: 'gap' },
    { type: 'ButtonComponent', id: 'send', attributes: { form_id: 'f', text: 'Pagar' } },
    cell('Luz Norte'),
    cell('Agua Sur'),
  ])
  const chip = (name: string) => page.getByRole('button', { name, exact: true })
  await expect.element(page.getByText('Luz Norte')).toBeVisible()
  await expect.element(page.getByText('Agua Sur')).not.toBeInTheDocument()
  await expect.element(chip('Luz')).toHaveAttribute('aria-pressed', 'true')

  await chip('Agua').click()
  await expect.element(page.getByText('Agua Sur')).toBeVisible()
  await expect.element(page.getByText('Luz Norte')).not.toBeInTheDocument()
  await expect.element(chip('Luz')).toHaveAttribute('aria-pressed', 'false')
  await expect.element(page.getByPlaceholder('Busca')).toBeVisible()
  await expect.element(chip('Pagar')).toBeVisible()
})

test('a sheet from the backend opens after loading, unless the user has closed it', async () => {
  const open = {
    type: 'quillmore-modal-toggle',
    data: { show: true, type: 'remote', remote_attributes: { path: 'sheet', method: 'get', params: { id: 1 } } },
  }
  const host = await openPage([cell('Detalles', open)])
  const sheet = answer({ content: [cell('Tasa anual')], events: [{ analytics: { name: 'SHEET_SEEN' } }] })
  host.replyNext('sheet?id=1', sheet)
  await page.getByText('Detalles').click()
  await expect.element(page.getByText('Tasa anual')).toBeVisible()
  await expect.poll(() => host.events.at(-1)?.event).toBe('SHEET_SEEN')

  host.back()
  await expect.element(page.getByText('Tasa anual')).not.toBeInTheDocument()
  host.changeSettings({ delay: 200 })
  host.replyNext('sheet?id=1', sheet)
  await page.getByText('Detalles').click()
  await expect.element(page.getByRole('progressbar')).toBeVisible()
  host.back()
  await delay(400)
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
})

const payAfterLocation = { type: 'location-status', data: { on_success_action: { action: pay } } }
const quote = { type: 'http-request', data: { path: 'quote', method: 'GET' } }
test.each([
  ['a response and the location', quote, undefined],
  ['the location', payAfterLocation, undefined],
  ['a soft token', payWithToken, 'softToken'],
])(
  'a payment that first needs %s keeps the pressed cell disabled until it has finished',
  async (_, action, replyId) => {
    const host = await openPage([cell('Pagar', action)])
    host.changeSettings({ delay: 1200 })
    host.replyNext('quote', answer({ action: payAfterLocation }))
    await page.getByText('Pagar').click()
    if (replyId) {
      await delay(1900) // longer than the press without a reply
      await host.pushMessage(replyId, { component_id: 'Pagar', result: 'T-1' })
    }
    await expect.poll(() => host.requests.filter(({ path }) => path === 'pay'), { timeout: 5000 }).toHaveLength(1)
    await delay(900)
    expect(document.querySelector('[data-waits]')?.textContent).toBe('Pagar')
    await expect.poll(() => document.querySelector('[data-waits]')).toBeNull()
  },
)

test('a soft token that arrives while another page is visible starts no payment, and the next press requests a new one', async () => {
  const host = await openPage([cell('Pagar', payWithToken)])
  const paid = () => host.requests.filter(({ path }) => path === 'pay').map(({ body }) => body)
  const token = (result: string) => host.pushMessage('softToken', { component_id: 'Pagar', result })
  await page.getByText('Pagar').click()
  await host.navigateTo('pockets/your_pockets')
  await expect.element(page.getByText('Tus bolsillos')).toBeVisible()
  await token('T-1')
  host.back()
  await expect.element(page.getByText('Pagar')).toBeVisible()
  await delay(500)
  expect(paid()).toEqual([])
  await page.getByText('Pagar').click()
  await token('T-2')
  await expect.poll(paid).toEqual([{ soft_token: 'T-2' }])
})

test('a duplicate status opens its page once, and a covered page opens only the page of the latest status', async () => {
  const open = (flow: string) => ({
    type: 'quillmore-navigation',
    data: { path: `account-basics/version=1&country=MX&flow=${flow}`, clean: false },
  })
  const host = await openPage([cell('Pagar', listenLonger)], {}, host =>
    host.replyNext('start', answer({ path: 'topic/1' })),
  )
  host.changeSettings({ delay: 500 })
  const sendStatus = (state: string, flow: string) =>
    host.sendEvent('statuses', { event: JSON.stringify({ state, params: { action: open(flow) } }) })
  await page.getByText('Pagar').click()
  host.replyNext('MX/help', answer(cell('Ayuda')))
  await host.navigateTo('account-basics/version=1&country=MX&flow=help')
  host.changeSettings({ delay: 0 })
  await expect.element(page.getByText('Ayuda')).toBeVisible()
  await expect.poll(() => host.journal.argumentsOf('makeRealtimeMethod')).toHaveLength(1)
  await delay(100)
  host.replyNext('MX/help', answer(cell('Ayuda'))) // refetched after the first status
  sendStatus('PROCESSING', 'processing')
  sendStatus('DONE', 'receipt')
  sendStatus('DONE', 'receipt')
  host.replyNext('MX/test', answer(cell('Pagar'))) // refetched after the mutation
  host.replyNext('MX/receipt', answer(cell('Recibo')))
  host.back()
  await expect.element(page.getByText('Recibo')).toBeVisible()
  sendStatus('DONE', 'receipt')
  host.back()
  await expect.element(page.getByText('Pagar')).toBeVisible()
  await delay(500)
  await expect.element(page.getByText('Pagar')).toBeVisible()
})
