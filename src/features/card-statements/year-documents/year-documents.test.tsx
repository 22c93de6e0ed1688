import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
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
])('downloads the document of another year from $route', async ({ route, download, document, events }) => {
  const host = await openModule({ country: 'CO', route })
  await button(/Año/).click()
  await button(earlier).click()
  await button(download).dblClick()
  expect(host.messages.map(({ messageId, params }) => [messageId, JSON.parse(params ?? '')])).toEqual([
    ['goToDownloadPdf', document],
  ])
  expect(host.events.map(({ event, params }) => [event, ...Object.values(params ?? {})])).toEqual(events)
})

test('scrolls the list of months to the selected one', async () => {
  await openModule({ country: 'CO', route: 'card_statement/bank_statement/home/C-3' })
  await button(/Año/).click()
  await button(earlier).click()
  await button(/Mes/).click()
  await expect.element(button(/^Diciembre$/)).toBeInViewport()
  await expect.element(button('Enero')).not.toBeInViewport()
})

test('lists several certificates of the same type, also after selecting another year', async () => {
  const certificate = (product_type: string, title: string) => ({ product_type, title })
  await openModule({ country: 'CO', route: 'card_statement/tax_certificate/home' }, host => {
    const certificates = [
      certificate('CARD', 'Tarjeta'),
      certificate('SAVINGS', 'Ahorros 1'),
      certificate('SAVINGS', 'Ahorros 2'),
    ]
    Object.assign(host.data(cardStatements), { certificates })
  })
  await button(/Año/).click()
  await button(earlier).click()
  await expect.element(button('Tarjeta')).not.toBeInTheDocument()
  expect(
    page
      .getByRole('button', { name: /Ahorros/ })
      .elements()
      .map(item => item.textContent),
  ).toEqual(['Ahorros 1', 'Ahorros 2'])
})

test('a cost report ignores the system back button, and closes with the toolbar’s', async () => {
  const host = await openModule({ country: 'CO', route: 'card_statement/cost_report/home' })
  await expect.element(button('Descargar')).toBeVisible()
  host.back()
  await button(/Año/).click()
  host.back()
  await expect.element(button('Cerrar')).not.toBeInTheDocument()
  expect(host.isModuleHidden).toBe(false)
  await button('Volver').click()
  await expect.poll(() => host.isModuleHidden).toBe(true)
})
