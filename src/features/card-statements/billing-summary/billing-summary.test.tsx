import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { cardStatements } from '../../../../dev-host/backend/card-statements'
import { button, openModule } from '../../../../dev-host/testing/open-module'

const markets = [
  { country: 'CO', route: 'card_statement/billing_summary/home', movements: 'v4/CO/payment-statements/movements' },
  { country: 'MX', route: 'card_statement_mx/billing_summary/home', movements: 'v3/MX/payment-statements/movements' },
]

test.each(markets)(
  'keeps the loaded movements when the next page fails, and retries after the next scroll ($country)',
  async market => {
    const host = await openModule(market)
    const requestCount = () => host.requests.filter(({ path }) => path.includes('page=')).length
    await expect.element(page.getByText('Taller de bicicletas El Piñón')).toBeInTheDocument()
    host.failNext('page=2')
    await scrollToEnd()
    await expect.element(page.getByRole('alert')).toBeInTheDocument()
    expect(requestCount()).toBe(1)

    await scrollToEnd()
    await expect.poll(() => page.getByText('Taller de bicicletas El Piñón').elements().length).toBe(3)
    expect(requestCount()).toBe(2)
  },
)

test.each(markets)('shows the movements together with the summary above them ($country)', async market => {
  const path = `v2/${market.country}/payment-statements`
  let respond = () => {}
  const host = await openModule(market, host => {
    respond = host.holdNext(path)
  })
  await expect.poll(() => host.requests.some(request => request.path.includes(path))).toBe(true)
  await new Promise(resolve => setTimeout(resolve, 500)) // the movements may have loaded by now
  expect(button('Compras').elements()).toHaveLength(0)

  respond()
  await expect.element(button('Pagar')).toBeVisible()
  await expect.element(button('Compras')).toBeVisible()
})

async function scrollToEnd() {
  await new Promise(resolve => setTimeout(resolve, 200)) // the browser treats scrolls in quick succession as one
  const scrollContainer = document.querySelector('main')?.parentElement
  scrollContainer?.scrollTo({ top: 0 })
  scrollContainer?.scrollTo({ top: scrollContainer.scrollHeight })
}

test.each(markets)('disables payments and downloads while the user has overdue debt ($country)', async market => {
  const host = await openModule(market, host => {
    Object.assign(host.data(cardStatements), { months: [{ debt: 'MORA_GRAVE' }] })
  })
  await expect.element(button('Pagar')).toBeDisabled()
  await expect.element(button('Descargar estado de cuenta')).toBeDisabled()

  host.data(cardStatements).isPaid = true
  await host.open(market.route)
  await button('Descargar estado de cuenta').dblClick()
  expect(host.messages.map(({ messageId }) => messageId)).toEqual(['goToDownloadPdf'])
})

test.each(markets)(
  'refetches the statement once when the user returns from a payment in the host ($country)',
  async market => {
    const host = await openModule(market)
    const requestCount = () => host.requests.filter(({ path }) => /payment-statements(?!.*page=)/.test(path)).length
    const paidBalance = page.getByText(/^\$0(\.00)?$/)
    await button('Pagar').click()
    await expect.poll(() => host.data(cardStatements).isPaid).toBe(true)
    expect(paidBalance.elements()).toHaveLength(0)
    const before = requestCount()
    await expect
      .poll(async () => {
        await page.getByRole('heading').first().click()
        return paidBalance.elements().length
      })
      .toBeGreaterThan(0)
    await page.getByRole('heading').first().click()
    expect(requestCount()).toBe(before + 2)
  },
)

test('another month opens with the same movement type, or with its first type if it has no such movements', async () => {
  await openModule({ country: 'CO', route: 'card_statement/billing_summary/home' }, host => {
    Object.assign(host.data(cardStatements), { months: [{}, {}, { sections: 1 }] })
  })
  await button('Pagos').click()
  for (const total of ['Total pagado', 'Total de compras']) {
    await page.getByRole('button').nth(1).click() // the previous month
    await expect.element(page.getByText(total)).toBeInTheDocument()
  }
})

test.each([
  ['CO', true, 'Aún no tienes nada por pagar en este periodo.'],
  ['PE', true, 'Aún no tienes nada por pagar en este periodo.'],
  ['PE', false, 'Este monto puede cambiar hasta tu fecha de corte.'],
])('in %s, recognizes whether the amount due is zero (%s)', async (country, isPaid, note) => {
  await openModule({ country, route: 'card_statement/billing_summary/home' }, host => {
    host.data(cardStatements).isPaid = isPaid
  })
  await expect.element(page.getByText(note)).toBeVisible()
})
