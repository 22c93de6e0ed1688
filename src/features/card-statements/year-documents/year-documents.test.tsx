import { expect, test } from 'vitest'
import { cardStatements } from '../../../../dev-host/backend/card-statements'
import { button, openModule } from '../../../../dev-host/testing/open-module'

const year = new Date().getFullYear()
const [latest, earlier] = [String(year), String(year - 1)]
const month = new Date().toLocaleString('es', { month: 'long' }).replace(/^./, letter => letter.toUpperCase())
const monthNumber = String(new Date().getMonth() + 1)

test.each([
  {
    route: 'card_statement/bank_statement/home/C-3',
    download: 'Descargar',
    document: { year: year - 1, month: 12 },
    events: [
      ['ZELP_STATEMENT_HOME_VIEWED'],
      ['ZELP_STATEMENT_YEAR_SELECTED', latest, monthNumber],
      ['ZELP_STATEMENT_MONTH_SELECTED', month, monthNumber],
      ['ZELP_STATEMENT_YEAR_SELECTED', earlier, '12'],
      ['ZELP_STATEMENT_MONTH_SELECTED', 'Diciembre', '12'],
    ],
  },
  {
    route: 'card_statement/cost_report/home',
    download: 'Descargar',
    document: year - 1,
    events: [
      ['ZELP_CREDIT_CARD_SETTINGS_COST_REPORT_VIEWED'],
      ['ZELP_STATEMENT_COST_REPORT_YEAR', latest, 'true'],
      ['ZELP_STATEMENT_COST_REPORT_YEAR', earlier, 'false'],
    ],
  },
  {
    route: 'card_statement/tax_certificate/home',
    download: 'Cuenta de ahorros',
    document: { year: year - 1, product_type: 'SAVINGS', title: 'Cuenta de ahorros' },
    events: [
      ['ZELP_CREDIT_CARD_SETTINGS_TAX_CERTIFICATES_VIEWED'],
      ['ZELP_STATEMENT_TAX_CERTIFICATE_YEAR', latest, 'true'],
      ['ZELP_STATEMENT_TAX_CERTIFICATE_YEAR', earlier, 'false'],
    ],
  },
])('The document of another year is downloaded from $route', async ({ route, download, document, events }) => {
  const host = await openModule({ country: 'CO', route })
  await button(/Año/).click()
  await button(earlier).click()
  await button(download).dblClick()
  expect(host.messages.map(({ messageId, params }) => [messageId, JSON.parse(params ?? '')])).toEqual([
    ['goToDownloadPdf', document],
  ])
  expect(host.events.map(({ event, params }) => [event, ...Object.values(params ?? {})])).toEqual(events)
})

test('The months open at the chosen one', async () => {
  await openModule({ country: 'CO', route: 'card_statement/bank_statement/home/C-3' })
  await button(/Año/).click()
  await button(earlier).click()
  await button(/Mes/).click()
  await expect.element(button(/^Diciembre$/)).toBeInViewport()
  await expect.element(button('Enero')).not.toBeInViewport()
})

test('Certificates of the same type stand once each, whichever year was seen before', async () => {
  const named = (product_type: string, title: string) => ({ product_type, title })
  await openModule({ country: 'CO', route: 'card_statement/tax_certificate/home' }, host => {
    const certificates = [named('CARD', 'Tarjeta'), named('SAVINGS', 'Ahorros 1'), named('SAVINGS', 'Ahorros 2')]
    Object.assign(host.data(cardStatements), { certificates })
  })
  await button(/Año/).click()
  await button(earlier).click()
  await expect.element(button('Tarjeta')).not.toBeInTheDocument()
  expect(
    button(/Ahorros/)
      .elements()
      .map(row => row.textContent),
  ).toEqual(['Ahorros 1', 'Ahorros 2'])
})

test('Only the toolbar leads back from a cost report', async () => {
  const host = await openModule({ country: 'CO', route: 'card_statement/cost_report/home' })
  await expect.element(button('Descargar')).toBeVisible()
  host.back()
  await button(/Año/).click()
  host.back()
  await expect.element(button('Cerrar')).not.toBeInTheDocument()
  expect(host.isAway).toBe(false)
  await button('Volver').click()
  await expect.poll(() => host.isAway).toBe(true)
})
