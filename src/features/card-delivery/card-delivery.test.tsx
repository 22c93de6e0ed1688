import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { button, openModule } from '../../../dev-host/testing/open-module'

const route = 'rda/delivery/home'
const place = (address: string, address_id: number) => ({
  address,
  store: { card_type: 'CREDIT', lat: 19, lng: -99, address_id },
})

test('An address that comes while hours are chosen for another one asks for hours of its own', async () => {
  const host = await openModule({ route })
  await button('Dirección de entrega').click()
  await button('Fecha y hora').click()
  await page.getByText('10AM - 12:30PM').first().click()
  await expect.element(button('Continuar')).toBeEnabled()

  await button(/Fecha y hora/).click()
  await expect.element(page.getByText('Lo antes posible')).toBeVisible()
  host.pushMessage('updateAdress', 'no address')
  await expect.element(page.getByText('Lo antes posible')).toBeVisible()
  host.pushMessage('updateAdress', place('Avenida del Parque 80', 2))
  await expect.element(button(/Avenida del Parque 80/)).toBeVisible()
  await expect.element(button('Continuar')).toBeDisabled()
})

test.each([
  ['of today is over', false],
  ['that still lies ahead stays', true],
])('On the next day, the address is looked at anew, and a slot %s', async (_, stays) => {
  const host = await openModule({ route })
  await button('Dirección de entrega').click()
  await button('Fecha y hora').click()
  if (stays) await page.getByRole('tab').last().click()
  const slots = page.getByText('10AM - 12:30PM')
  await (stays ? slots.last() : slots.first()).click()
  await expect.element(button('Continuar')).toBeEnabled()
  const offers = () => host.requests.filter(({ path }) => path.endsWith('orders/products')).length
  expect(offers()).toBe(1)

  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 86_400_000 })
  onTestFinished(() => void vi.useRealTimers())
  await page.getByRole('heading').first().click()
  await expect.poll(offers).toBe(2)
  await (stays ? expect.element(button('Continuar')).toBeEnabled() : expect.element(button('Continuar')).toBeDisabled())
})

test('A far address needs no hour, and a failed offer can be asked for again', async () => {
  const host = await openModule({ route }, host => host.failNext('orders/products'))
  await expect.element(button('Dirección de entrega')).toBeVisible()
  host.pushMessage('updateAdress', place('Camino Viejo', 5))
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
  'keeps the address in place while the offer for it loads, in an area that is $area',
  async ({ address_id, shown }) => {
    const host = await openModule({ route })
    const address = button(/Dirección de entrega/)
    const top = () => address.element().getBoundingClientRect().top
    await expect.element(address).toBeVisible()
    const before = top()

    const respond = host.holdNext('orders/products')
    host.pushMessage('updateAdress', place('Camino Viejo', address_id))
    await expect.element(button(/Camino Viejo/)).toBeVisible()
    expect(top()).toBe(before)

    respond()
    await expect.element(page.getByText(shown)).toBeVisible()
    expect(top()).toBe(before)
  },
)

test('Leaving is asked about; without a card to deliver, the page is left at once', async () => {
  const host = await openModule({ route })
  await expect.element(button('Dirección de entrega')).toBeVisible()
  host.back()
  host.back()
  await button('Sí, salir').dblClick()
  await expect.poll(() => host.isAway).toBe(true)
  expect(host.events.map(({ event, params }) => [event, params?.TYPE_OF_CARD])).toEqual([
    ['ZELP_CREDIT_CARD_DELIVERY_VIEWED', undefined],
    ['ZELP_CREDIT_CARD_DELIVERY_EXIT_VIEWED', 'CREDIT'],
    ['ZELP_CREDIT_CARD_DELIVERY_EXIT_CONFIRMED', 'CREDIT'],
  ])

  host.failNext('getDeliveryConfig')
  host.open(route)
  await expect.poll(() => host.messages.slice(-2).map(({ messageId }) => messageId)).toEqual(['showToast', 'goBack'])
})

test('The delivery of another card, opened above, takes no address from the one below, and leads back to it', async () => {
  const host = await openModule({ route })
  await expect.element(button('Dirección de entrega')).toBeVisible()
  host.pushMessage('updateAdress', place('Camino Viejo', 5))
  await expect.element(button(/Camino Viejo/)).toBeVisible()
  await host.navigateTo(route)
  await expect.element(page.getByText('Camino Viejo')).not.toBeVisible()
  await host.pushMessage('updateAdress', place('Avenida del Parque 80', 2))
  await expect.element(button(/Avenida del Parque 80/)).toBeVisible()
  host.back()
  await button('Sí, salir').click()
  await expect.element(button(/Camino Viejo/)).toBeVisible()
  expect(host.messages.map(({ messageId }) => messageId)).not.toContain('goToWallet')
})
