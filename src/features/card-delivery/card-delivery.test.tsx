import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { button, openModule } from '../../../dev-host/testing/open-module'

const route = 'rda/delivery/home'
const addressMessage = (address: string, address_id: number) => ({
  address,
  store: { card_type: 'CREDIT', lat: 19, lng: -99, address_id },
})

test('the host receives the start of the selected slot, and a new address closes the schedule and clears the slot', async () => {
  const host = await openModule({ route })
  await button('Dirección de entrega').click()
  await button('Fecha y hora').click()
  await page.getByText('10AM - 12:30PM').first().click()
  await button('Continuar').click()
  const sent = host.messages.find(({ messageId }) => messageId === 'onContinuePressed')
  expect(JSON.parse(sent?.params ?? '')).toMatchObject({ delivery_time: '10:00', delivery_eta: null })

  await button(/Fecha y hora/).click()
  await expect.element(page.getByText('Lo antes posible')).toBeVisible()
  host.pushMessage('updateAdress', 'no address')
  await expect.element(page.getByText('Lo antes posible')).toBeVisible()
  host.pushMessage('updateAdress', addressMessage('Avenida del Parque 80', 2))
  await expect.element(button(/Avenida del Parque 80/)).toBeVisible()
  await expect.element(button('Continuar')).toBeDisabled()
})

test.each([
  ['clears a slot of the day before', 30, false],
  ['keeps a slot that is still in the future', 30, true],
  ['keeps a slot that is still in the future', 24 * 60, true],
])('refetches the delivery options after midnight, and %s', async (_, minutes, isKept) => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date().setHours(23, 40) })
  onTestFinished(() => void vi.useRealTimers())
  const host = await openModule({ route })
  await button('Dirección de entrega').click()
  await button('Fecha y hora').click()
  if (isKept) await page.getByRole('tab').last().click()
  const slots = page.getByText('10AM - 12:30PM')
  await (isKept ? slots.last() : slots.first()).click()
  await expect.element(button('Continuar')).toBeEnabled()
  const requestCount = () => host.requests.filter(({ path }) => path.endsWith('orders/products')).length
  expect(requestCount()).toBe(1)

  vi.setSystemTime(Date.now() + minutes * 60_000)
  await page.getByRole('heading').first().click()
  await expect.poll(requestCount).toBe(2)
  await (isKept
    ? expect.element(button('Continuar')).toBeEnabled()
    : expect.element(button('Continuar')).toBeDisabled())
})

test('an address outside the delivery area needs no slot, and a failed request can be retried', async () => {
  const host = await openModule({ route }, host => host.failNext('orders/products'))
  await expect.element(button('Dirección de entrega')).toBeVisible()
  host.pushMessage('updateAdress', addressMessage('Camino Viejo', 5))
  await expect.poll(() => host.messages.map(({ messageId }) => messageId)).toContain('showToast')
  await button('Reintentar').click()
  await expect.element(page.getByText(/máximo 5 días hábiles/)).toBeVisible()
  await button('Continuar').dblClick()
  const sent = host.messages.filter(({ messageId }) => messageId === 'onContinuePressed')
  expect(sent.map(({ params }) => JSON.parse(params ?? ''))).toEqual([
    { store: expect.stringContaining('"store_id":null'), delivery_date: null, delivery_time: null, delivery_eta: '5' },
  ])
})

test.each([
  { area: 'covered', address_id: 2, shown: 'Fecha y hora' },
  { area: 'not covered', address_id: 5, shown: /máximo 5 días hábiles/ },
])(
  'doesn’t move the address field while the delivery options load, in an area that is $area',
  async ({ address_id, shown }) => {
    const host = await openModule({ route })
    const address = button(/Dirección de entrega/)
    const top = () => address.element().getBoundingClientRect().top
    await expect.element(address).toBeVisible()
    const before = top()

    const respond = host.holdNext('orders/products')
    host.pushMessage('updateAdress', addressMessage('Camino Viejo', address_id))
    await expect.element(button(/Camino Viejo/)).toBeVisible()
    expect(top()).toBe(before)

    respond()
    await expect.element(page.getByText(shown)).toBeVisible()
    expect(top()).toBe(before)
  },
)

test('asks for confirmation before leaving, unless the delivery data has failed to load', async () => {
  const host = await openModule({ route })
  await expect.element(button('Dirección de entrega')).toBeVisible()
  host.back()
  host.back()
  await button('Sí, salir').dblClick()
  await expect.poll(() => host.isModuleHidden).toBe(true)
  expect(host.events.map(({ event, params }) => [event, params?.TYPE_OF_CARD])).toEqual([
    ['ZELP_CREDIT_CARD_DELIVERY_VIEWED', undefined],
    ['ZELP_CREDIT_CARD_DELIVERY_EXIT_VIEWED', 'CREDIT'],
    ['ZELP_CREDIT_CARD_DELIVERY_EXIT_CONFIRMED', 'CREDIT'],
  ])

  host.failNext('getDeliveryConfig')
  host.open(route)
  await expect.poll(() => host.messages.slice(-2).map(({ messageId }) => messageId)).toEqual(['showToast', 'goBack'])
})

test('keeps the address when the delivery of another card is opened and closed', async () => {
  const host = await openModule({ route })
  await expect.element(button('Dirección de entrega')).toBeVisible()
  host.pushMessage('updateAdress', addressMessage('Camino Viejo', 5))
  await expect.element(button(/Camino Viejo/)).toBeVisible()
  await host.navigateTo(route)
  await expect.element(page.getByText('Camino Viejo')).not.toBeVisible()
  await host.pushMessage('updateAdress', addressMessage('Avenida del Parque 80', 2))
  await expect.element(button(/Avenida del Parque 80/)).toBeVisible()
  host.back()
  await button('Sí, salir').click()
  await expect.element(button(/Camino Viejo/)).toBeVisible()
  expect(host.messages.map(({ messageId }) => messageId)).not.toContain('goToWallet')
})
