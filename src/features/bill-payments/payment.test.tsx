import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { billPayments } from '../../../dev-host/backend/bill-payments'
import type { DevelopmentHost } from '../../../dev-host/host/development-host'
import type { HostSettings } from '../../../dev-host/host/settings'
import { button, openModule } from '../../../dev-host/testing/open-module'
import { delay } from '../../host-bridge/call-host'

const field = (name: string | RegExp) => page.getByRole('textbox', { name })
/** Text on the visible page. Hidden pages have no accessible roles. */
const shown = (text: string | RegExp) =>
  page.getByRole('main').or(page.getByRole('contentinfo')).getByText(text, { exact: true })
const title = (text: string) => page.getByRole('heading', { name: text })
const requestsTo = (host: DevelopmentHost, path: string) => host.requests.filter(request => request.path.endsWith(path))
const payments = (host: DevelopmentHost) => requestsTo(host, 'v3/devices/services/payment')
const orders = (host: DevelopmentHost) =>
  host.messages.filter(({ messageId }) => messageId === 'startCheckout').map(({ params }) => JSON.parse(params ?? ''))

async function openBiller(name: string, settings: Partial<HostSettings> = {}) {
  const host = await openModule({ route: 'bill_payments_mx/home', ...settings })
  await button(/Qué servicio quieres pagar/).click()
  await page.getByRole('searchbox').fill(name)
  await button(new RegExp(name)).click()
  return host
}

async function checkReference(reference: string) {
  await field('Número de referencia').fill(reference)
  await button('Validar').click()
}

test('a bill is paid once with the amount of the summary, despite double taps and a repeated checkout reply', async () => {
  const host = await openBiller('Energía Sierra')
  await field('Número de referencia').fill('Nº 1234-5678 ') // as pasted from a chat
  await button('Validar').dblClick()
  await button('Continuar').dblClick()
  for (const text of ['12345678', 'Energía Sierra', '$798.45', '$5.00', '$803.45'])
    await expect.element(shown(text)).toBeVisible()

  await button('Ir a pagar').dblClick()
  await expect.element(title('Estamos procesando tu pago')).toBeVisible()
  await host.pushMessage('goToTransactionConfirmation', { payment_intent_id: 'PI-2' })
  host.back()
  await expect.element(shown('Pago aprobado')).toBeVisible()
  await button('Entendido').dblClick()

  const order = {
    amount: 798.45,
    amount_with_taxes: 803.45,
    service_name: 'Energía Sierra',
    service_sku: 'energia-sierra',
    reference_type_id: 3,
    references: [{ id: 'bill_id', value: '12345678' }],
    category_id: 2,
    recharge_option_id: null,
  }
  expect(orders(host)).toEqual([order])
  expect(payments(host).map(({ requestApi, body }) => [requestApi, body.amount, body.references])).toEqual([
    ['billPaymentsMx', 798.45, order.references],
  ])
  expect(requestsTo(host, 'consult')).toHaveLength(1)
  await expect.poll(() => host.messages.at(-1)?.messageId).toBe('goBack')
  expect(host.messages.filter(({ messageId }) => messageId === 'goBack')).toHaveLength(1)
})

test('rapid taps count as one press, and never press a button of the next page', async () => {
  const host = await openModule({ route: 'bill_payments_mx/save_services', interactive: true })
  const rapidTaps = { clickCount: 12, delay: 60 }
  await page.getByRole('button', { name: 'Pagar ahora' }).first().click()
  await button('Continuar').click(rapidTaps)
  await expect.element(title('Revisa tu pago')).toBeVisible()
  expect(orders(host)).toHaveLength(0)
  await button('Ir a pagar').click({ ...rapidTaps, clickCount: 40 })
  expect(orders(host)).toHaveLength(1)
})

test('a changed reference clears the previous amount, and has to be checked again', async () => {
  const host = await openBiller('Energía Sierra')
  await checkReference('12345678')
  await expect.element(field('Monto')).toHaveValue('$798.45')
  await field('Número de referencia').fill('12345699')
  await expect.element(field('Monto')).not.toBeInTheDocument()
  await button('Validar').click()
  await expect.element(shown('Revisa el número.')).toBeVisible()
  await checkReference('12345600')
  await expect.element(title('Pago de servicios')).toBeVisible()
  expect(host.alerts).toEqual([{ message: 'No encontramos este recibo.', alertType: 'error' }])
})

test('after leaving the checkout, the user can change the amount and pays only the new one', async () => {
  const host = await openBiller('Gas Alba', { interactive: true })
  await checkReference('654321')
  await field('Monto').fill('9')
  await expect.element(shown('El monto debe estar entre 10 y 20,000')).toBeVisible()
  await expect.element(button('Continuar')).toBeDisabled()
  await field('Monto').fill('127.58')
  await button('Continuar').click()
  await button('Ir a pagar').click()
  await expect.poll(() => orders(host)).toHaveLength(1)

  host.back() // closes the checkout
  host.back()
  await expect.element(page.getByRole('dialog')).toBeVisible()
  await page.getByRole('dialog').getByRole('button', { name: 'Salir' }).click()
  await expect.element(title('Revisa tu pago')).not.toBeInTheDocument()
  await field('Monto').fill('130')
  await button('Continuar').click()
  const firstPayment = { payment_intent_id: 'PI-1-APPROVED' }
  await host.pushMessage('goToTransactionConfirmation', firstPayment) // ignored, because the checkout isn't open
  await button('Ir a pagar').click()
  await expect.poll(() => orders(host)).toHaveLength(2)
  expect(JSON.stringify(await host.pushMessage('goToTransactionConfirmation', firstPayment))).toContain('was ignored')
  await host.pushMessage('goToTransactionConfirmation', { payment_intent_id: 'PI-2-APPROVED' })
  await expect.element(shown('Pago aprobado')).toBeVisible()
  expect(orders(host).map(order => order.amount_with_taxes)).toEqual([131.08, 133.5])
  expect(payments(host).map(({ body }) => [body.amount, body.payment_intent_id])).toEqual([[130, 'PI-2-APPROVED']])
})

test('after a rejected payment, the same payment intent can pay the same bill again', async () => {
  const route = 'bill_payments_mx/save_services'
  const host = await openModule({ route, interactive: true })
  const openCheckout = async () => {
    await page.getByRole('button', { name: 'Pagar ahora' }).first().click()
    await button('Continuar').click()
    await button('Ir a pagar').click()
  }
  const reply = (payment_intent_id: string) => host.pushMessage('goToTransactionConfirmation', { payment_intent_id })
  await openCheckout()
  await expect.poll(() => orders(host)).toHaveLength(1)
  await reply('PI-3-REJECTED')
  await button('Entendido').click()

  void host.open(route)
  await openCheckout()
  await expect.poll(() => orders(host)).toHaveLength(2)
  await reply('PI-3-REJECTED')
  await delay(1600) // until the button accepts another tap
  await button('Ir a pagar').click()
  await expect.poll(() => payments(host)).toHaveLength(2)
  expect(orders(host)).toHaveLength(2)
})

test('the payment of a saved bill identifies the bill only by its reference', async () => {
  const host = await openModule({ route: 'bill_payments/save_services', country: 'CO' })
  await page.getByRole('button', { name: 'Pagar ahora' }).first().click()
  await button('Continuar').click()
  await button('Ir a pagar').click()
  await expect.poll(() => payments(host)).toHaveLength(1)
  const [{ body, extraHeader, requestApi } = {}] = payments(host)
  const { payment_intent_id, latitude, longitude, ...rest } = body ?? {}
  expect([requestApi, extraHeader]).toEqual(['zeltoPay', { lat: latitude, long: longitude }])
  expect(rest).toEqual({
    tae_id: null,
    biller_id: '4400120981',
    category_id: null,
    amount: orders(host)[0]?.amount,
    zlp_service_sku: null,
    reference_type_id: null,
    use_credit: true,
    is_auto: false,
    references: null,
    is_recurring_payment: false,
  })
  await expect.element(shown('Pago aprobado')).toBeVisible() // otherwise, the payment would continue during the next test
})

test.each<[condition: string, makeFail: (host: DevelopmentHost) => void, heading: string, message: string]>([
  [
    'is rejected with an error message',
    host => host.failNext('v3/devices/services/payment', '{"code":"no_funds","message":"No tienes saldo suficiente."}'),
    'No se completó el pago',
    'No tienes saldo suficiente.',
  ],
  [
    'times out',
    host => host.failNext('v3/devices/services/payment', 'timeout'),
    'Pago pendiente',
    'No sabemos si se completó. Revísalo antes de intentarlo otra vez.',
  ],
  [
    'gets no response',
    host => host.holdNext('v3/devices/services/payment'),
    'Pago pendiente',
    'No sabemos si se completó. Revísalo antes de intentarlo otra vez.',
  ],
  [
    'is accepted, but never completed,',
    host => Array.from({ length: 4 }, () => host.failNext('/status')),
    'Pago pendiente',
    'Tu pago está en proceso. No necesitas hacerlo de nuevo.',
  ],
])('a payment that %s isn’t sent again', async (_, makeFail, heading, message) => {
  const host = await openModule({ route: 'bill_payments_mx/save_services' })
  await page.getByRole('button', { name: 'Pagar ahora' }).first().click()
  await button('Continuar').click()
  await expect.element(button('Ir a pagar')).toBeVisible()
  makeFail(host)
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
  onTestFinished(() => void vi.useRealTimers())
  await button('Ir a pagar').click()
  await expect.poll(() => payments(host)).toHaveLength(1)
  await vi.advanceTimersByTimeAsync(100_000)
  await expect.element(shown(heading)).toBeVisible()
  await expect.element(shown(message)).toBeVisible()
  expect(payments(host)).toHaveLength(1)
})

test('a pending payment shows its result when a late response arrives, and then blocks the back button for a second', async () => {
  const host = await openModule({ route: 'bill_payments_mx/save_services' })
  await page.getByRole('button', { name: 'Pagar ahora' }).first().click()
  await button('Continuar').click()
  await expect.element(button('Ir a pagar')).toBeVisible()
  const respond = host.holdNext('v3/devices/services/payment')
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
  onTestFinished(() => void vi.useRealTimers())
  await button('Ir a pagar').click()
  await expect.poll(() => payments(host)).toHaveLength(1)
  await vi.advanceTimersByTimeAsync(100_000)
  await expect.element(shown('Pago pendiente')).toBeVisible()
  respond()
  await expect.element(shown('Pago aprobado')).toBeVisible()
  host.back()
  await delay(300)
  expect(host.isModuleHidden).toBe(false)
  await vi.advanceTimersByTimeAsync(1000)
  const goBack = () => {
    host.back()
    return host.isModuleHidden
  }
  await expect.poll(goBack).toBe(true)
})

test('if the host opens another page during a payment, a sheet shows the result and the bill is no longer due', async () => {
  const host = await openModule({ route: 'bill_payments_mx/save_services' })
  const due = page.getByRole('button', { name: 'Pagar ahora' })
  await due.first().click()
  await button('Continuar').click()
  await expect.element(button('Ir a pagar')).toBeVisible()
  const respond = host.holdNext('v3/devices/services/payment')
  await button('Ir a pagar').click()
  await expect.poll(() => payments(host)).toHaveLength(1)
  void host.open('bill_payments_mx/save_services')
  await expect.element(due.first()).toBeVisible()
  const dueCount = due.elements().length
  respond()
  await expect.poll(() => due.elements().length).toBe(dueCount - 1)
  await expect
    .element(page.getByRole('dialog', { name: 'Pago aprobado' }))
    .toHaveTextContent(/Autorización.+Referencia/)
  expect(host.alerts).toEqual([])
})

test.each([
  ['while another page covers the summary', false],
  ['after the user has returned to the summary', true],
])('a checkout reply that arrives %s starts the payment', async (condition, isSummaryVisible) => {
  const host = await openModule({ route: 'bill_payments_mx/save_services', interactive: true })
  await page.getByRole('button', { name: 'Pagar ahora' }).first().click()
  await button('Continuar').click()
  await button('Ir a pagar').click()
  await expect.poll(() => orders(host)).toHaveLength(1)
  host.back() // closes the checkout
  void host.navigateTo('checkout/bank_deposit_payment')
  await expect.element(button('Ver tarjeta digital')).toBeVisible()
  const sendReply = () =>
    host.pushMessage('goToTransactionConfirmation', { payment_intent_id: `PI-${condition}-APPROVED` })
  if (!isSummaryVisible) await sendReply()
  await button('Continuar').click()
  if (isSummaryVisible) await sendReply()
  await expect.element(shown('Pago aprobado')).toBeVisible()
  expect(payments(host)).toHaveLength(1)
  expect(host.messages.map(({ messageId }) => messageId)).not.toContain('goBack')
})

test('a payment is sent even if the host opens another page together with the checkout reply', async () => {
  const host = await openModule({ route: 'bill_payments_mx/save_services', interactive: true })
  await page.getByRole('button', { name: 'Pagar ahora' }).first().click()
  await button('Continuar').click()
  await button('Ir a pagar').click()
  await expect.poll(() => orders(host)).toHaveLength(1)
  host.back() // closes the checkout
  await Promise.all([
    host.pushMessage('goToTransactionConfirmation', { payment_intent_id: 'PI-JUST-APPROVED' }),
    host.navigateTo('pockets/your_pockets'),
  ])
  await expect.element(page.getByText('Tus bolsillos')).toBeVisible()
  host.back()
  await expect.element(shown('Pago aprobado')).toBeVisible()
  expect(payments(host)).toHaveLength(1)
})

test('the result page shows codes and details even if other fields of the response are invalid', async () => {
  const host = await openModule({ route: 'bill_payments_mx/save_services' })
  const payload = {
    gift_card_code: 'GC-777',
    activation_code: 4455,
    terms: { es: 'Vale siempre' },
    info_device: [
      { label: 'Código', value: 'AAA-1', order: 1 },
      'Saldo',
      { label: 'Código', value: 1002003, order: '2' },
      { label: { es: 'Serie' }, value: 'S-9', order: 3 },
    ],
  }
  const result = JSON.stringify({ transaction: { code: 'c', status: 'APPROVED' }, payload })
  host.replyNext('/status', JSON.stringify({ requestResultType: 'success', result }))
  await page.getByRole('button', { name: 'Pagar ahora' }).first().click()
  await button('Continuar').click()
  await button('Ir a pagar').click()
  await expect.element(title('Estamos procesando tu pago')).toBeVisible()
  host.failNext('getTranslationsMethod') // the page of a bill has no texts for codes
  for (const text of ['GC-777', '4455', 'AAA-1', '1002003', 'S-9']) await expect.element(shown(text)).toBeVisible()
})

test('a retry keeps the user on the page, even if the host still shows the alert of the first failure', async () => {
  const host = await openBiller('Energía Sierra')
  host.failNext('consult', 'Lost')
  const closeAlert = host.holdNext('showAlertMethod')
  await checkReference('12345678')
  await expect.poll(() => host.alerts).toHaveLength(1)
  await button('Validar').click()
  await expect.element(button('Continuar')).toBeEnabled()
  closeAlert()
  await button('Continuar').click()
  await expect.element(shown('$803.45')).toBeVisible()
})

test('a failed balance request shows an alert only if the user has pressed the button', async () => {
  const host = await openBiller('Colegio Álamo Puebla')
  await field('Número de referencia').fill('123400')
  await expect.poll(() => requestsTo(host, 'consult')).toHaveLength(1)
  await button('Validar').click()
  await expect.element(title('Pago de servicios')).toBeVisible()
  expect(requestsTo(host, 'consult')).toHaveLength(2)
  expect(host.alerts).toHaveLength(1)
})

test('the balance of a toll is requested automatically, and the paid reference includes the prefix', async () => {
  const host = await openBiller('Vía Rápida', { interactive: true }) // without a payment that would continue during the next test
  await field('Número de referencia').fill('12345678')
  await button(/Prefijo/).click()
  await page.getByRole('radio', { name: 'SUR' }).click()
  host.back()
  await button('$200').click()
  await button(/Prefijo/).click()
  await page.getByRole('radio', { name: 'NTE' }).click()
  await button('Continuar').click()
  await button('Continuar').click()
  await expect.element(shown('NTE')).toBeVisible()
  await button('Ir a pagar').click()
  await expect.poll(() => orders(host)[0]?.references).toEqual([{ id: 'bill_id', value: 'NTE12345678' }])
})

test('a bill is saved only once, even if the user returns from the summary', async () => {
  const host = await openModule({ route: 'bill_payments_mx/save_services' })
  await button('Agregar servicio').click()
  await page.getByRole('searchbox').fill('Energía')
  await button(/Energía Sierra/).click()
  await checkReference('12345678')
  await expect.element(button('Continuar')).toBeDisabled()
  await field(/Ponle un nombre/).fill('Finca ')
  const respond = host.holdNext('recurring-payment')
  await button('Continuar').dblClick()
  host.back()
  await expect.element(page.getByRole('dialog')).toBeVisible()
  respond()
  await expect.element(shown('$803.45')).toBeVisible()
  await button('Volver').click()
  await button('Continuar').click()
  await expect.element(shown('$803.45')).toBeVisible()
  const saves = host.requests.filter(
    ({ requestMethod, path }) => requestMethod === 'post' && path.endsWith('recurring-payment'),
  )
  expect(host.alerts).toHaveLength(1)
  expect(saves.map(({ body }) => [body.alias, body.reference])).toEqual([['Finca', '12345678']])

  for (const heading of ['Revisa tu pago', 'Luz']) {
    await expect.element(title(heading)).toBeVisible()
    await button('Volver').click()
  }
  await page.getByRole('dialog').getByRole('button', { name: 'Salir' }).click()
  await button('Volver').click()
  await expect.element(shown('Finca')).toBeVisible()
})

test('after a lost response, a bill counts as saved if the list of saved bills contains it', async () => {
  const host = await openModule({ route: 'bill_payments_mx/save_services' })
  const { saved, billers } = host.data(billPayments)
  await button('Agregar servicio').click()
  await page.getByRole('searchbox').fill('Energía')
  await button(/Energía Sierra/).click()
  await checkReference('12345678')
  await field(/Ponle un nombre/).fill('Finca')
  const biller = billers.find(({ zlp_service_sku }) => zlp_service_sku.startsWith('energia-sierra'))
  for (const bill of saved.slice(0, 1)) saved.push({ ...bill, reference: '12345678', biller: biller ?? bill.biller })
  host.replyNext('recurring-payment', '{"result":"<html>","requestResultType":"success"}')
  await button('Continuar').click()
  await expect.element(shown('$803.45')).toBeVisible()
  expect(host.alerts.map(({ message }) => message)).toEqual(['¡Listo! Guardamos tu servicio.'])
})

async function editFirstSavedBill() {
  await page.getByRole('button', { name: 'Ver detalle' }).first().click()
  await button('Editar servicio').click()
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
}

test('a saved bill can be renamed, and is deleted when the user turns off its reminder', async () => {
  const host = await openModule({ route: 'bill_payments_mx/save_services' })
  await editFirstSavedBill()
  await field(/Ponle un nombre/).fill('Mi luz')
  await button('Guardar').dblClick()
  await expect.poll(() => host.requests.filter(({ requestMethod }) => requestMethod === 'patch')).toHaveLength(1)
  await expect.element(shown('Mi luz')).toBeVisible()

  await button('Ver todos').click()
  await editFirstSavedBill()
  await page.getByRole('switch').click()
  await button('Guardar').click()
  await expect.element(title('Servicios guardados')).toBeVisible()
  await expect.element(shown('Mi luz')).not.toBeInTheDocument()
})

test.each([
  [
    'was renamed',
    (host: DevelopmentHost) => host.loseNext('recurring_payment_id'),
    '¡Listo! Actualizamos tu servicio.',
  ],
  [
    'wasn’t renamed',
    (host: DevelopmentHost) => host.failNext('recurring_payment_id', 'timeout'),
    'Algo ocurrió. Por favor, intenta de nuevo más tarde.',
  ],
])('after a lost response, an alert shows whether a saved bill %s', async (condition, makeFail, message) => {
  const host = await openModule({ route: 'bill_payments_mx/save_services' })
  await editFirstSavedBill()
  await field(/Ponle un nombre/).fill(`Luz que ${condition}`)
  makeFail(host)
  await button('Guardar').click()
  await expect.poll(() => host.alerts.map(({ message }) => message)).toEqual([message])
})
