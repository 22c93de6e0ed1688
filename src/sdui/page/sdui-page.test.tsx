import { expect, onTestFinished, test } from 'vitest'
import { page } from 'vitest/browser'
import { openModule } from '../../../dev-host/testing/open-module'
import { delay } from '../../host-bridge/call-host'
import { shownPagePayments } from '../actions/send-backend-request'
import { answer, cell, openPage } from '../testing/open-page'

test('in Mexico, the module requests the page that the host names, without form values', async () => {
  const host = await openModule({ country: 'MX', route: 'account-basics-mx/init' }, host =>
    host.replyNext('banking-accounts/sdui/', answer(cell('Tu cuenta'))),
  )
  await expect.element(page.getByText('Tu cuenta')).toBeVisible()
  expect(host.requests.at(-1)).toMatchObject({
    requestMethod: 'get',
    requestApi: 'accountBasicsMx',
    path: 'banking-accounts/sdui/account-basics/1/MX/home',
    body: {},
  })
})

test('requests of an action start with the path of the page, without its query', async () => {
  const data = { module: 'limits', action_name: 'raise', method: 'post' }
  const host = await openModule({ route: 'account-basics/version=1&country=CO&flow=card%3Fid%3D7' }, host =>
    host.replyNext('banking-accounts/sdui/', answer(cell('Subir', { type: 'mobile-api-http-request', data }))),
  )
  await page.getByText('Subir').click()
  const base = 'banking-accounts/sdui/account-basics/1/CO/card'
  await expect.poll(() => host.requests.map(({ path }) => path)).toEqual([`${base}?id=7`, `${base}/limits/raise`])
})

test('a page can be retried after the backend has rejected the request', async () => {
  const host = await openModule({ route: 'cashflow/version=1&country=CO&flow=a%5Cb%26c' }, host =>
    host.failNext('banking-accounts/sdui/'),
  )
  await expect.element(page.getByText('Algo pasó')).toBeVisible()
  host.replyNext('banking-accounts/sdui/', answer(cell('Ahora sí')))
  await page.getByRole('button', { name: 'Reintentar' }).click()
  await expect.element(page.getByText('Ahora sí')).toBeVisible()
  expect(host.requests.at(-1)?.path).toBe('banking-accounts/sdui/cashflow/1/CO/a/b&c')
})

test('a page with an unknown component shows the error view', async () => {
  await openPage([{ type: 'NewComponent', id: 'x' }])
  await expect.element(page.getByText('Algo pasó')).toBeVisible()
})

test('a page that fails to render shows the error view, and can be retried', async () => {
  const root = { type: 'ContainerComponent', id: 'page', attributes: {}, content: [cell('Dentro')] }
  const host = await openModule({ route: 'account-basics/version=1&country=MX&flow=odd' }, host =>
    host.replyNext('banking-accounts/sdui/', answer({ ...root, style: { name: 'noSuchStyle' } })),
  )
  await expect.element(page.getByRole('button', { name: 'Salir' })).toBeVisible()
  host.replyNext('banking-accounts/sdui/', answer({ ...root, style: { name: 'whiteContainer' } }))
  await page.getByRole('button', { name: 'Reintentar' }).click()
  await expect.element(page.getByText('Dentro')).toBeVisible()
})

test('any component can be the root of a page, and scrolls if it is higher than the screen', async () => {
  const rows = Array.from(Array(40).keys(), index => cell(`Fila ${index}`))
  const list = {
    type: 'ContainerComponent',
    id: 'list',
    style: { name: 'whiteContainer' },
    attributes: {},
    content: rows,
  }
  await openModule({ route: 'account-basics/version=1&country=MX&flow=list' }, host =>
    host.replyNext('banking-accounts/sdui/', answer(list)),
  )
  const last = page.getByText('Fila 39')
  await expect.element(last).toBeVisible()
  last.element().scrollIntoView()
  await expect.element(last).toBeInViewport()
})

test('a component that fails to render is omitted and logged once, and the others are shown', async () => {
  const container = { type: 'ContainerComponent', attributes: {}, content: [] }
  const host = await openPage([
    cell('Antes'),
    { ...container, id: 'odd', style: { name: 'noSuchStyle' }, content: [cell('Dentro')] },
    cell('Después', undefined, {
      attributes: { title_text: 'Después', title_text_color: 'noColour', title_text_style: '?' },
    }),
  ])
  await expect.element(page.getByText('Después')).toBeVisible()
  await expect.element(page.getByText('Antes')).toBeVisible()
  expect(page.getByText('Dentro').query()).toBeNull()
  expect(host.logs.filter(({ logLevel }) => logLevel === 'e').map(({ exception }) => exception)).toEqual([
    'Error: No element: there is no style "noSuchStyle"',
  ])
})

test('mistakes in the description of a page are logged', async () => {
  const showNote = [{ action: { type: 'mobile-api-visibility', data: { params: { show: ['note'] } } } }]
  const host = await openPage([
    {
      type: 'TextAmountInputComponent',
      id: 'name',
      attributes: { form_id: 'form', text_attributes: { hint: 'Nombre' } },
    },
    { type: 'SwitchCellComponent', id: 'more', attributes: { form_id: 'form', header_text: 'Más' }, events: showNote },
    { type: 'ButtonComponent', id: 'open', attributes: { form_id: 'form', text: 'Ver nota' }, events: showNote },
    cell('Ubicación', { type: 'location-status', data: {} }),
    cell('Compartir', { type: 'mobile-api-share-image', data: {} }),
  ])
  await page.getByRole('switch').click()
  for (const name of ['Ver nota', 'Compartir']) await page.getByRole('button', { name }).click()
  await expect
    .poll(() => host.logs.flatMap(({ message }) => message.split('Mistake in the page: ')[1] ?? []))
    .toEqual([
      'The input "name" has no validator',
      'The component "Ubicación" can\'t run its LocationStatusAction',
      'The form "form" has no field "note"',
      'Only options, checkboxes and switches can show or hide fields: note',
      'The page has no ScreenshotComponent',
    ])
})

test('a line break in a text starts a new line, but is a space in texts of one line', async () => {
  const text = 'Hola\nAna'
  const style = { name: 'lightPrimaryQuickAction' }
  await openPage(
    [
      cell(text, undefined, { attributes: { title_text: text, header_text: text } }),
      { type: 'LabelComponent', id: 'label', attributes: { text, value: '' } },
      { type: 'NotificationComponent', id: 'note', attributes: { primary_text: text, notification_type: '' } },
      {
        type: 'PrimaryQuickActionComponent',
        id: 'action',
        style,
        attributes: { text, image_url: '', direction_mode: '' },
      },
    ],
    {
      toolbar: {
        type: 'ToolbarComponent',
        id: 'bar',
        style: { name: 'lightToolbarStyle' },
        attributes: { title: text },
      },
    },
  )
  // biome-ignore lint/performance/useDomNodeTextContent: `textContent` doesn't depend on the layout
  const count = (pattern: RegExp) => document.body.innerText.match(pattern)?.length
  await expect.poll(() => [count(/Hola\nAna/g), count(/Hola Ana/g)]).toEqual([4, 2])
})

test('stored values are inserted into the next page request, encoded so that they cannot change its path', async () => {
  const host = await openPage([
    cell('Guardar', {
      type: 'local-storage',
      data: { add: { form_id: 'payment', params: { code: 'a/../x?a=1', amount: 12 } } },
    }),
    cell('Seguir', {
      type: 'quillmore-navigation',
      data: {
        path: 'account-basics/version=1&country=MX&flow=pay%5C{payment.amount}%5C{payment.code}%5C{payment.gone}',
        clean: false,
        method: 'POST',
        params: { amount: 13 },
      },
    }),
  ])
  await page.getByText('Guardar').click()
  host.replyNext('banking-accounts/sdui/', answer(cell('Pagar')))
  await page.getByText('Seguir').click()
  await expect.element(page.getByText('Pagar')).toBeVisible()
  expect(host.requests.at(-1)).toMatchObject({
    requestMethod: 'post',
    path: 'banking-accounts/sdui/account-basics/1/MX/pay/12/a%2F..%2Fx%3Fa%3D1/{payment.gone}',
    body: { code: 'a/../x?a=1', amount: 13 },
  })
})

test('an action in a sheet refetches the page and closes the sheet', async () => {
  const reload = { type: 'mobile-api-native', data: { action_name: 'reload-sdui' } }
  const sheet = { type: 'quillmore-modal-toggle', data: { show: true, id: 'sheet' } }
  const host = await openPage([cell('Abrir', sheet)], {
    modals: [{ id: 'sheet', content: [cell('Actualizar', reload)] }],
  })
  await page.getByText('Abrir').click()
  await expect.element(page.getByText('Actualizar')).toBeVisible()
  host.replyNext('banking-accounts/sdui/', answer(cell('Página nueva')))
  await page.getByText('Actualizar').click()
  await expect.element(page.getByText('Página nueva')).toBeVisible()
  await expect.poll(() => document.querySelector('dialog')).toBeNull()
})

test('a page reports once that it was shown and closed, even if another page has covered it', async () => {
  const next = {
    type: 'quillmore-navigation',
    data: { path: 'account-basics/version=1&country=MX&flow=next', clean: false },
  }
  const event = (type: string) => ({ type, analytics: { name: type } })
  const host = await openPage([cell('Seguir', next)], { events: [event('show'), event('abandon')] })
  const reported = () => host.events.map(({ event }) => event)
  // The back button of the toolbar would leave the module, so this test uses the one of the system.
  const bar = {
    type: 'ToolbarComponent',
    id: 'bar',
    style: { name: 'lightToolbarStyle' },
    attributes: { title: 'Encima' },
  }
  host.replyNext('banking-accounts/sdui/', answer(bar))
  await page.getByText('Seguir').click()
  await expect.element(page.getByText('Encima')).toBeVisible()
  host.back()
  await expect.element(page.getByText('Seguir')).toBeVisible()
  expect(reported()).toEqual(['show'])
  await host.navigateTo('account-basics/version=1&country=MX&flow=other', { clearStack: true })
  await expect.poll(reported).toEqual(['show', 'abandon'])
})

test('after a refetch, a page subscribes to its new topic, but does not repeat the mutation of its show event', async () => {
  const events = (time: number) => [
    { type: 'show', action: { type: 'http-request', data: { path: 'pay', method: 'POST', params: { time } } } },
  ]
  const subscription = (path: string) => ({
    type: 'ContainerComponent',
    id: 'status',
    style: { name: 'whiteContainer' },
    attributes: {},
    content: [],
    events: [{ type: 'show', action: { type: 'quillmore-firebase-listening', data: { path, channel_name: path } } }],
  })
  const reload = cell('Renovar', { type: 'mobile-api-native', data: { action_name: 'reload-sdui' } })
  const host = await openPage([reload, subscription('first')], { events: events(1) })
  const topics = () => host.journal.argumentsOf('makeRealtimeMethod').map(request => Object(request).path)
  await expect.poll(topics).toEqual(['first'])

  const style = { name: 'whiteContainer' }
  const attributes = { needs_vertical_container: true, background_color: 'primaryA' }
  const content = [reload, subscription('second')]
  const newVersion = { type: 'ContainerComponent', id: 'page', style, attributes, content, events: events(2) }
  host.replyNext('banking-accounts/sdui/', answer(newVersion))
  await page.getByText('Renovar').click()
  await expect.poll(topics).toEqual(['first', 'second'])
  expect(host.requests.filter(({ path }) => path === 'pay')).toHaveLength(1)
})

const pay = { type: 'http-request', data: { path: 'pay', method: 'post' } }
const after = { on_success_action: { action: pay } }
const collectPoints = { type: 'http-request', data: { path: 'points', method: 'post' } }
test.each([
  ['at once', pay],
  ['after checking the location', { type: 'location-status', data: after }],
  [
    'after a URL',
    { type: 'open-url', data: { url_to_open: 'https://a.mx', should_close_to_url: 'https://b.mx', ...after } },
  ],
  [
    'after a soft token',
    {
      type: 'mobile-api-open-native-flow',
      data: { message_id: 'ask', data_to_send: { component_id: 'page' }, ...after },
    },
  ],
  [
    'and collects points',
    { type: 'mobile-api-multiple-actions', data: { params: { actions: [pay, collectPoints] } } },
    ['pay', 'points'],
  ],
])('a page that pays %s when it opens doesn’t pay again after a crash', async (_, action, expected = ['pay']) => {
  onTestFinished(() => shownPagePayments.forget())
  const open = async () => {
    const host = await openPage([cell('Pago')], { events: [{ type: 'show', action }] })
    await expect.element(page.getByText('Pago')).toBeVisible()
    await expect.poll(() => host.journal.entries.length).toBeGreaterThan(0)
    await delay(300)
    host.pushMessage('softToken', { component_id: 'page', result: `${Math.random()}` })
    await delay(500)
    return host.requests.flatMap(({ requestMethod, path }) => (requestMethod === 'post' ? path : []))
  }
  expect(await open()).toEqual(expected)
  restart()
  expect(await open()).toEqual([])
})

test('a sheet that opens with its page is loaded again after a crash', async () => {
  const remote_attributes = { path: 'offer', method: 'post' }
  const action = { type: 'quillmore-modal-toggle', data: { show: true, type: 'remote', remote_attributes } }
  for (const _ of ['before', 'after']) {
    await openPage([cell('Pago')], { events: [{ type: 'show', action }] }, host =>
      host.replyNext('offer', answer({ content: [cell('Oferta')] })),
    )
    await expect.element(page.getByText('Oferta')).toBeVisible()
    restart()
  }
})

/** Forgets what isn't in the storage, like a crash. */
function restart() {
  const stored = { ...localStorage }
  shownPagePayments.forget()
  Object.assign(localStorage, stored)
}
