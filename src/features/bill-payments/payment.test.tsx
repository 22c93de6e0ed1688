import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { billPayments } from '../../../dev-host/backend/bill-payments'
import type { DevelopmentHost } from '../../../dev-host/host/development-host'
import type { HostSettings } from '../../../dev-host/host/settings'
import { openModule } from '../../../dev-host/testing/open-module'

/** While pages move, there are two: the one that stays is the one to press. */
const button = (name: string | RegExp) => page.getByRole('button', { name }).last()
const field = (name: string | RegExp) => page.getByRole('textbox', { name })
/** On the page that is seen: covered ones have no roles. */
const shown = (text: string | RegExp) =>
  page.getByRole('main').or(page.getByRole('contentinfo')).getByText(text, { exact: true })
const title = (text: string) => page.getByRole('heading', { name: text })
const sent = (host: DevelopmentHost, path: string) => host.requests.filter(request => request.path.endsWith(path))
const payments = (host: DevelopmentHost) => sent(host, 'v3/devices/services/payment')
const orders = (host: DevelopmentHost) =>
  host.messages.filter(({ messageId }) => messageId === 'startCheckout').map(({ params }) => JSON.parse(params ?? ''))

async function openBiller(name: string, settings: Partial<HostSettings> = {}) {
  const host = await openModule({ route: 'bill_payments_mx/home', ...settings })
  await button(/Qué servicio quieres pagar/).click()
  await page.getByRole('searchbox').fill(name)
  await button(name).click()
  return host
}

async function checkReference(reference: string) {
  await field('Número de referencia').fill(reference)
  await button('Validar').click()
}

test('A bill is paid once, as the summary has shown it, however hastily one taps and however often the host says so', async () => {
  const host = await openBiller('Energía Sierra')
  await field('Número de referencia').fill(' 12345678 ') // as it is pasted from a chat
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
  expect(sent(host, 'consult')).toHaveLength(1)
  await expect.poll(() => host.messages.at(-1)?.messageId).toBe('goBack')
  expect(host.messages.filter(({ messageId }) => messageId === 'goBack')).toHaveLength(1)
})

test('A hasty row of taps is one wish, and ends on the page where it began', async () => {
  const host = await openModule({ route: 'bill_payments_mx/save_services', isAttended: true })
  const row = { clickCount: 12, delay: 60 }
  await page.getByRole('button', { name: 'Pagar ahora' }).first().click()
  await button('Continuar').click(row)
  await expect.element(title('Revisa tu pago')).toBeVisible()
  expect(orders(host)).toHaveLength(0)
  await button('Ir a pagar').click({ ...row, clickCount: 40 })
  expect(orders(host)).toHaveLength(1)
})

test('Another reference takes the amount of the last one with it', async () => {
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

test('Whoever leaves the checkout can change the amount, and pays only that', async () => {
  const host = await openBiller('Gas Alba', { isAttended: true })
  await checkReference('654321')
  await field('Monto').fill('9')
  await expect.element(shown('El monto debe estar entre 10 y 20,000')).toBeVisible()
  await expect.element(button('Continuar')).toBeDisabled()
  await field('Monto').fill('127.58')
  await button('Continuar').click()
  await button('Ir a pagar').click()
  await expect.poll(() => orders(host)).toHaveLength(1)

  host.back() // out of the checkout
  host.back()
  await expect.element(page.getByRole('dialog')).toBeVisible()
  await page.getByRole('dialog').getByRole('button', { name: 'Salir' }).click()
  await expect.element(title('Revisa tu pago')).not.toBeInTheDocument()
  await field('Monto').fill('130')
  await button('Continuar').click()
  await host.pushMessage('goToTransactionConfirmation', { payment_intent_id: 'PI-1-APPROVED' }) // nobody has asked for this one
  await button('Ir a pagar').click()
  await expect.poll(() => orders(host)).toHaveLength(2)
  await host.pushMessage('goToTransactionConfirmation', { payment_intent_id: 'PI-2-APPROVED' })
  await expect.element(shown('Pago aprobado')).toBeVisible()
  expect(orders(host).map(order => order.amount_with_taxes)).toEqual([131.08, 133.5])
  expect(payments(host).map(({ body }) => [body.amount, body.payment_intent_id])).toEqual([[130, 'PI-2-APPROVED']])
})

test('The backend knows a saved bill by its reference alone', async () => {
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
})

test.each<[what: string, spoil: (host: DevelopmentHost) => void, outcome: string, words: string]>([
  [
    'is refused with a reason',
    host => host.failNext('v3/devices/services/payment', '{"code":"no_funds","message":"No tienes saldo suficiente."}'),
    'No se completó el pago',
    'No tienes saldo suficiente.',
  ],
  [
    'fails without one',
    host => host.failNext('v3/devices/services/payment', 'timeout'),
    'Pago pendiente',
    'Tu pago está en proceso. No necesitas hacerlo de nuevo.',
  ],
  [
    'is never answered',
    host => host.holdNext('v3/devices/services/payment'),
    'Pago pendiente',
    'Tu pago está en proceso. No necesitas hacerlo de nuevo.',
  ],
])('A payment that %s is not sent again', async (_, spoil, outcome, words) => {
  const host = await openModule({ route: 'bill_payments_mx/save_services' })
  await page.getByRole('button', { name: 'Pagar ahora' }).first().click()
  await button('Continuar').click()
  await expect.element(button('Ir a pagar')).toBeVisible()
  spoil(host)
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
  onTestFinished(() => void vi.useRealTimers())
  await button('Ir a pagar').click()
  await expect.poll(() => payments(host)).toHaveLength(1)
  await vi.advanceTimersByTimeAsync(100_000)
  await expect.element(shown(outcome)).toBeVisible()
  await expect.element(shown(words)).toBeVisible()
  expect(payments(host)).toHaveLength(1)
})

test('Whoever still reads that a payment is pending sees its end, though the backend was silent for long', async () => {
  const host = await openModule({ route: 'bill_payments_mx/save_services' })
  await page.getByRole('button', { name: 'Pagar ahora' }).first().click()
  await button('Continuar').click()
  await expect.element(button('Ir a pagar')).toBeVisible()
  const answer = host.holdNext('v3/devices/services/payment')
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
  onTestFinished(() => void vi.useRealTimers())
  await button('Ir a pagar').click()
  await expect.poll(() => payments(host)).toHaveLength(1)
  await vi.advanceTimersByTimeAsync(100_000)
  await expect.element(shown('Pago pendiente')).toBeVisible()
  answer()
  await expect.element(shown('Pago aprobado')).toBeVisible()
  await vi.advanceTimersByTimeAsync(1000) // until taps count again
})

test('In a visit that began while a bill was paid, the user reads how that has ended, and it is no longer due', async () => {
  const host = await openModule({ route: 'bill_payments_mx/save_services' })
  const due = page.getByRole('button', { name: 'Pagar ahora' })
  await due.first().click()
  await button('Continuar').click()
  await expect.element(button('Ir a pagar')).toBeVisible()
  const pay = host.holdNext('v3/devices/services/payment')
  await button('Ir a pagar').click()
  await expect.poll(() => payments(host)).toHaveLength(1)
  void host.open('bill_payments_mx/save_services')
  await expect.element(due.first()).toBeVisible()
  const before = due.elements().length
  pay()
  await expect.poll(() => due.elements().length).toBe(before - 1)
  await expect
    .element(page.getByRole('dialog', { name: 'Pago aprobado' }))
    .toHaveTextContent(/Autorización.+Referencia/)
  expect(host.alerts).toEqual([])
})

test.each([
  ['is read', false],
  ['was left', true],
])('The checkout’s word pays what the summary shows, also when another page above it %s', async (which, isLeft) => {
  const host = await openModule({ route: 'bill_payments_mx/save_services', isAttended: true })
  await page.getByRole('button', { name: 'Pagar ahora' }).first().click()
  await button('Continuar').click()
  await button('Ir a pagar').click()
  await expect.poll(() => orders(host)).toHaveLength(1)
  host.back() // out of the checkout, to another way to pay
  void host.navigateTo('checkout/bank_deposit_payment')
  await expect.element(button('Ver tarjeta digital')).toBeVisible()
  const word = () => host.pushMessage('goToTransactionConfirmation', { payment_intent_id: `PI-${which}-APPROVED` })
  if (!isLeft) await word()
  await button('Continuar').click()
  if (isLeft) await word()
  await expect.element(shown('Pago aprobado')).toBeVisible()
  expect(payments(host)).toHaveLength(1)
  expect(host.messages.map(({ messageId }) => messageId)).not.toContain('goBack')
})

test('What was paid in the checkout goes out, also when the host opens another part just then', async () => {
  const host = await openModule({ route: 'bill_payments_mx/save_services', isAttended: true })
  await page.getByRole('button', { name: 'Pagar ahora' }).first().click()
  await button('Continuar').click()
  await button('Ir a pagar').click()
  await expect.poll(() => orders(host)).toHaveLength(1)
  host.back() // out of the checkout
  await Promise.all([
    host.pushMessage('goToTransactionConfirmation', { payment_intent_id: 'PI-JUST-APPROVED' }),
    host.navigateTo('pockets/your_pockets'),
  ])
  await expect.element(page.getByText('Tus bolsillos')).toBeVisible()
  host.back()
  await expect.element(shown('Pago aprobado')).toBeVisible()
  expect(payments(host)).toHaveLength(1)
})

test('What was paid for is there, whatever is odd beside it', async () => {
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
  host.failNext('getTranslationsMethod') // a bill's page has no words for codes
  for (const text of ['GC-777', '4455', 'AAA-1', '1002003', 'S-9']) await expect.element(shown(text)).toBeVisible()
})

test('Whoever asks again after a failure stays, however long the host shows its alert', async () => {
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

test('Who pauses while copying a number is told nothing, until he asks', async () => {
  const host = await openBiller('Colegio Álamo Puebla')
  await field('Número de referencia').fill('123400')
  await expect.poll(() => sent(host, 'consult')).toHaveLength(1)
  await button('Validar').click()
  await expect.element(title('Pago de servicios')).toBeVisible()
  expect(sent(host, 'consult')).toHaveLength(2)
  expect(host.alerts).toHaveLength(1)
})

test('A toll is asked about by itself, and its prefix goes with the reference', async () => {
  const host = await openBiller('Vía Rápida')
  await field('Número de referencia').fill('12345678')
  await button('Prefijo').click()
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

test('A bill is saved once, also when one comes back from its summary', async () => {
  const host = await openModule({ route: 'bill_payments_mx/save_services' })
  await button('Agregar servicio').click()
  await page.getByRole('searchbox').fill('Energía')
  await button('Energía Sierra').click()
  await checkReference('12345678')
  await expect.element(button('Continuar')).toBeDisabled()
  await field(/Ponle un nombre/).fill('Finca ')
  const save = host.holdNext('recurring-payment')
  await button('Continuar').dblClick()
  host.back()
  await expect.element(page.getByRole('dialog')).toBeVisible()
  save()
  await expect.element(shown('$803.45')).toBeVisible()
  await button('Volver').click()
  await button('Continuar').click()
  await expect.element(shown('$803.45')).toBeVisible()
  const saves = host.requests.filter(
    ({ requestMethod, path }) => requestMethod === 'post' && path.endsWith('recurring-payment'),
  )
  expect(host.alerts).toHaveLength(1)
  expect(saves.map(({ body }) => [body.alias, body.reference])).toEqual([['Finca', '12345678']])

  for (const place of ['Revisa tu pago', 'Luz']) {
    await expect.element(title(place)).toBeVisible()
    await button('Volver').click()
  }
  await page.getByRole('dialog').getByRole('button', { name: 'Salir' }).click()
  await button('Volver').click()
  await expect.element(shown('Finca')).toBeVisible()
})

test('A bill counts as saved when the answer was lost and it stands anywhere among the saved ones', async () => {
  const host = await openModule({ route: 'bill_payments_mx/save_services' })
  const { saved, billers } = host.data(billPayments)
  await button('Agregar servicio').click()
  await page.getByRole('searchbox').fill('Energía')
  await button('Energía Sierra').click()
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

test('A saved bill gets another name, and goes with its reminder', async () => {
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
  ['was made', (host: DevelopmentHost) => host.loseNext('recurring_payment_id'), '¡Listo! Actualizamos tu servicio.'],
  [
    'wasn’t',
    (host: DevelopmentHost) => host.failNext('recurring_payment_id', 'timeout'),
    'Algo ocurrió. Por favor, intenta de nuevo más tarde.',
  ],
])('A change of a saved bill that %s is told as such, though its answer was lost', async (which, spoil, words) => {
  const host = await openModule({ route: 'bill_payments_mx/save_services' })
  await editFirstSavedBill()
  await field(/Ponle un nombre/).fill(`Luz que ${which}`)
  spoil(host)
  await button('Guardar').click()
  await expect.poll(() => host.alerts.map(({ message }) => message)).toEqual([words])
})
