import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { pockets } from '../../../../dev-host/backend/pockets'
import type { DevelopmentHost } from '../../../../dev-host/host/development-host'
import type { HostSettings } from '../../../../dev-host/host/settings'
import { button, openModule } from '../../../../dev-host/testing/open-module'

/** Finds a text on the visible page only, because pages below it have no accessible roles after the transition. */
const visibleText = (text: string) => page.getByRole('main').getByText(text, { exact: true })
const sentTransfers = (host: DevelopmentHost) => host.requests.filter(({ requestMethod }) => requestMethod === 'post')
const pocket = { POCKET_NAME: 'Viaje a Oaxaca', POCKET_CODE: 'PCK-1' }

/** Starts on the pocket list, and continues to the summary of a transfer. */
async function openSummary(action: 'Recargar' | 'Retirar', amount: string, settings: Partial<HostSettings> = {}) {
  const host = await openModule({ route: 'pockets/your_pockets', ...settings })
  await button(/Viaje a Oaxaca/).click()
  await button(action).click()
  await enter(amount)
  return host
}

async function enter(amount: string) {
  await expect.element(page.getByRole('textbox')).toHaveFocus()
  await page.getByRole('textbox').fill(amount)
  await button('Continuar').click()
}

test('a double tap submits a top-up once, and the pocket then shows the new balance', async () => {
  const host = await openSummary('Recargar', '350.50')
  await expect.element(visibleText('ZeltoCuenta *5510')).toBeVisible()
  await button('Recargar').dblClick()
  await expect.element(visibleText('Aprobado')).toBeVisible()
  await button('Listo').dblClick()
  await expect.element(visibleText('$7,691.00')).toBeVisible()
  await expect.element(visibleText('$350.50')).toBeVisible()

  const [transfer, ...others] = sentTransfers(host)
  const id = transfer?.body.traceability_id
  expect(others).toEqual([])
  expect(transfer).toEqual({
    requestMethod: 'post',
    requestApi: 'zeltoPay',
    path: 'banking-accounts/account-pocket/device/MX/pocket/transaction/freeze',
    body: { account_code: 'ACC-PCK-1', pocket_id: 'PCK-1', amount: 350.5, traceability_id: id },
    extraHeader: {},
  })
  expect(host.events.slice(2).map(({ event, params }) => [event, params && Object.entries(params)])).toEqual(
    [
      ['AMOUNT_VIEWED', { TRACEABILITY_ID: id }],
      ['AMOUNT_ACTION', { TRACEABILITY_ID: id, ...pocket, ACTION: 'CONTINUE' }],
      ['PRESUMMARY_VIEWED', null],
      ['PRESUMMARY_ACTION', { ...pocket, ACTION: 'CONTINUE', TRACEABILITY_ID: id }],
      ['CONFIRMATION_VIEWED', { STATUS: 'SUCCESS' }],
      ['CONFIRMATION_ACTION', { ACTION: 'OK', ...pocket, TRACEABILITY_ID: id }],
    ].map(([event, params]) => [
      `ZELP_ACCOUNT_POCKET_${event === 'CONFIRMATION_ACTION' ? 'TTOPUP' : 'TOPUP'}_${event}`,
      params && Object.entries(params),
    ]),
  )

  await button('Recargar').click()
  await enter('1')
  await button('Recargar').click()
  await expect.poll(() => sentTransfers(host).length).toBe(2)
  expect(sentTransfers(host)[1]?.body.traceability_id).not.toBe(id)
})

test('a balance below the minimum can only be withdrawn as a whole', async () => {
  const host = await openModule({ route: 'pockets/your_pockets' }, host => {
    Object.assign(host.data(pockets).pockets[0] ?? {}, { balance: 0.4567 })
  })
  await button(/Viaje a Oaxaca/).click()
  await button('Retirar').click()
  await page.getByRole('textbox').fill('0.44')
  await expect.element(button('Continuar')).toBeDisabled()
  await enter('0.45')
  await button('Retirar').click()
  await expect.poll(() => sentTransfers(host).map(({ body }) => body.amount)).toEqual([0.4567])
})

test('going back is tracked on each page', async () => {
  const host = await openSummary('Retirar', '40')
  await expect.element(visibleText('Revisa tu retiro')).toBeVisible()
  host.back()
  await expect.element(visibleText('¿Cuánto quieres retirar?')).toBeVisible()
  await expect.element(page.getByRole('textbox')).toHaveValue('$40')
  host.back()
  await expect.element(visibleText('Últimos movimientos')).toBeVisible()

  const id = host.events.at(-1)?.params?.TRACEABILITY_ID
  const action = (event: string, ACTION: string) => ({ event, params: { TRACEABILITY_ID: id, ...pocket, ACTION } })
  expect(host.events.slice(2)).toEqual([
    action('ZELP_ACCOUNT_POCKET_WITHDRAW_AMOUNT_ACTION', 'CONTINUE'),
    { event: 'ZELP_ACCOUNT_POCKET_WITHDRAW_PRESUMMARY_VIEWED', params: null },
    action('ZELP_ACCOUNT_POCKET_WITHDRAW_PRESUMMARY_ACTION', 'BACK'),
    action('ZELP_ACCOUNT_POCKET_WITHDRAW_AMOUNT_ACTION', 'BACK'),
  ])
})

const inProcess = /Tu transacción está en proceso/
const unknown = /No sabemos si se completó/
test.each<
  [condition: string, message: RegExp, settings: Partial<HostSettings>, prepare?: (host: DevelopmentHost) => void]
>([
  ['no realtime event arrives', inProcess, { realtime: 'silent' }],
  ['the realtime stream fails', inProcess, { realtime: 'fails' }],
  ['the request gets no response', unknown, {}, host => host.holdNext('transaction/unfreeze')],
  [
    'the response is invalid',
    unknown,
    {},
    host => host.replyNext('transaction/unfreeze', '{"result":"{}","requestResultType":"success"}'),
  ],
])('when %s, a withdrawal is shown as pending and isn’t submitted again', async (_, message, settings, prepare) => {
  const host = await openSummary('Retirar', '7340.50', settings)
  prepare?.(host)
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
  onTestFinished(() => void vi.useRealTimers())
  await button('Retirar').click()
  await expect.poll(() => sentTransfers(host).length).toBe(1)
  await vi.advanceTimersByTimeAsync(33_000)

  await expect.element(visibleText('Pendiente')).toBeVisible()
  await expect.element(page.getByText(message)).toBeVisible()
  await expect.element(visibleText('$7,340.50')).toBeVisible()
  host.back()
  await expect.element(visibleText('Últimos movimientos')).toBeVisible()
  await expect.element(visibleText('$7,340.50')).toBeVisible()
  expect(sentTransfers(host)).toHaveLength(1)
  expect(host.events.at(-1)).toEqual({
    event: 'ZELP_ACCOUNT_POCKET_WITHDRAW_CONFIRMATION_VIEWED',
    params: { STATUS: 'PENDING' },
  })
})

test('a top-up under review is shown as pending until its final status arrives', async () => {
  const host = await openSummary('Recargar', '50', { realtime: 'silent' })
  const emit = (state: string) => host.streams.emit('pocketTransaction', { state })
  await button('Recargar').click()
  await expect.poll(() => host.journal.argumentsOf('makeRealtimeMethod')).toHaveLength(1)
  emit('IN_REVIEW')
  await expect.element(visibleText('Pendiente')).toBeVisible()
  emit('SUCCESS')
  await expect.element(visibleText('Aprobado')).toBeVisible()
  expect(host.events.slice(-2).map(({ params }) => params)).toEqual([{ STATUS: 'IN_REVIEW' }, { STATUS: 'SUCCESS' }])
  expect(host.logs.filter(({ logLevel }) => logLevel === 'e')).toEqual([])
})

test('the user can’t go back during a transfer', async () => {
  const host = await openSummary('Retirar', '40')
  const respond = host.holdNext('transaction/unfreeze')
  await button('Retirar').click()
  await expect.poll(() => sentTransfers(host).length).toBe(1)
  host.back()
  host.back()
  respond()
  await expect.element(visibleText('Aprobado')).toBeVisible()
  expect(sentTransfers(host)).toHaveLength(1)
})

test('a rejected top-up can be retried twice with the same idempotency key', async () => {
  const host = await openSummary('Recargar', '50')
  const attempts = [
    ['Saldo retenido', 'Saldo retenido', 'Reintentar'],
    ['pocket_blocked', /^No pudimos completar la transacción/, 'Reintentar'],
    ['Saldo insuficiente', 'Saldo insuficiente', 'Entendido'],
  ] as const
  for (const [message, shownMessage, answer] of attempts) {
    host.failNext('transaction/freeze', JSON.stringify({ code: 'rejected', message }))
    await button('Recargar').click()
    await expect.element(page.getByText(shownMessage)).toBeVisible()
    await button(answer).click()
  }
  await expect.element(page.getByRole('heading', { name: 'Tus bolsillos' })).toBeVisible()
  await expect.element(button(/Viaje a Oaxaca/)).toHaveTextContent('$7,340.50')

  const ids = sentTransfers(host).map(({ body }) => body.traceability_id)
  expect(ids).toEqual([ids[0], ids[0], ids[0]])
  const failures = host.events.filter(({ event }) => event.includes('ERROR'))
  expect(failures.map(({ event, params }) => [event, params && Object.values(params)])).toEqual(
    ['ZELP_ACCOUNT_ERROR_VIEWED', 'ZELP_ACCOUNT_ERROR_VIEWED', 'ZELP_ACCOUNT_ERROR_PERSIST_VIEWED'].map(
      (event, index) => [
        event,
        [
          attempts[index]?.[0],
          'banking-accounts/account-pocket/device/CO/pocket/transaction/',
          'POCKETS_TRANSACTION',
          ids[0],
        ],
      ],
    ),
  )
})

test('after a lost response, a retry doesn’t transfer the money again, but the next top-up does', async () => {
  const host = await openSummary('Recargar', '50')
  host.loseNext('transaction/freeze')
  await button('Recargar').click()
  await button('Reintentar').click()
  await button('Recargar').click()
  await button('Listo').click()
  await expect.element(visibleText('$7,390.50')).toBeVisible()

  await button('Recargar').click()
  await enter('50')
  await button('Recargar').click()
  await button('Listo').click()
  await expect.element(visibleText('$7,440.50')).toBeVisible()
})

test('after a lost response, a retry keeps the idempotency key, and another amount gets a new one', async () => {
  const host = await openSummary('Recargar', '50')
  host.loseNext('transaction/freeze')
  await button('Recargar').click()
  await expect.element(page.getByText(/^No sabemos si se completó/)).toBeVisible()
  await button('Reintentar').click()
  host.failNext('transaction/freeze', '{"code":"no_funds","message":"Sin saldo"}')
  await button('Recargar').click()
  // The first attempt may have succeeded.
  await expect.element(page.getByText(/^Sin saldo\. No sabemos si se completó/)).toBeVisible()
  await button('Reintentar').click()
  await expect.element(button('Reintentar')).not.toBeInTheDocument()
  host.back()
  await enter('80')
  await button('Recargar').click()
  await button('Listo').click()
  await expect.element(visibleText('$7,470.50')).toBeVisible()

  const [first, retry, changed] = sentTransfers(host).map(({ body }) => body.traceability_id)
  expect(retry).toBe(first)
  expect(changed).not.toBe(first)
})

test('each time the host opens the pockets during a top-up, an equal one counts as a retry', async () => {
  const host = await openSummary('Recargar', '50', { realtime: 'silent' })
  for (const attempt of [1, 2, 3]) {
    host.replyNext('transaction/freeze', '{"result":"{\\"transaction_id\\":7}","requestResultType":"success"}')
    await button('Recargar').click()
    await expect.poll(() => host.journal.argumentsOf('makeRealtimeMethod')).toHaveLength(attempt)
    if (attempt === 3) break
    await host.navigateTo('pockets/your_pockets', { clearStack: true })
    await button(/Viaje a Oaxaca/).click()
    await button('Recargar').click()
    await enter('50')
  }
  expect(new Set(sentTransfers(host).map(({ body }) => body.traceability_id))).toHaveLength(1)
  host.streams.emit('pocketTransaction', { state: 'SUCCESS', params: { transaction_id: 7 } })
  await expect.element(page.getByText('Aprobado')).toBeVisible()
  expect(host.journal.argumentsOf('showAlertMethod')).toEqual([])
})

test('a top-up that completes after the user has reopened the pockets updates the balance', async () => {
  const host = await openSummary('Recargar', '50')
  const respond = host.holdNext('transaction/freeze')
  await button('Recargar').click()
  await expect.poll(() => sentTransfers(host).length).toBe(1)
  await host.navigateTo('pockets/your_pockets', { clearStack: true })
  await button(/Viaje a Oaxaca/).click()
  await expect.element(visibleText('$7,340.50')).toBeVisible()
  respond()
  await expect.element(visibleText('$7,390.50')).toBeVisible()
})
