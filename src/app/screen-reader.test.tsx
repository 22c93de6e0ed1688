import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { button, openModule } from '../../dev-host/testing/open-module'

const announcement = page.getByRole('status')

test('each row with a control is read once, and progress as a percentage', async () => {
  await openModule({ country: 'MX', route: 'installments/home' })
  await expect.element(page.getByRole('group').first()).toMatchAriaInlineSnapshot(`
    - group:
      - /children: deep-equal
      - checkbox /^Telar .+ \\$2,480.00/
  `)
  await openModule({ country: 'MX', route: 'notifications/settings' })
  await expect.element(page.getByRole('radiogroup')).toMatchAriaInlineSnapshot(`
    - radiogroup "Notificaciones":
      - /children: deep-equal
      - group:
        - radio "Todos mis movimientos" [checked]
      - group:
        - radio "Solo mis compras"
      - group:
        - radio "Ninguna notificación"
  `)
  await openModule({ country: 'MX', route: 'pockets/your_pockets' })
  await expect.element(button(/^Viaje a Oaxaca \$7,340.50 61\s%$/)).toBeVisible()
})

test('the icon buttons on the home have translated names', async () => {
  await openModule({ country: 'CO' })
  await expect.element(button('Ayuda')).toBeVisible()
  await expect.element(button('Notificaciones')).toBeVisible()
})

test('if a purchase can’t be split into installments, the focused heading says why', async () => {
  await openModule({ country: 'MX', route: 'installments/home' })
  await page.getByRole('checkbox', { name: /Blue Fish/ }).click()
  await button('Continuar').click()
  const heading = page.getByRole('heading', {
    name: 'Blue Fish No puedes diferir esta compra porque fue en otra moneda.',
  })
  await expect.element(heading).toHaveFocus()
})

test('search results and the amount due on a bill are announced', async () => {
  await openModule({ country: 'CO', route: 'bill_payments/home' })
  await button(/Qué servicio quieres pagar/).click()
  const search = page.getByRole('searchbox')
  await search.fill('xyz')
  await expect.element(announcement).toHaveTextContent(/^No encontramos servicios/)
  await search.fill('bogotá')
  await expect.element(announcement).toHaveTextContent(/^Resultados: \d+$/)

  await button(/Luz Clara Bogotá/).click()
  await page.getByRole('textbox', { name: 'Número de referencia' }).fill('123456784455')
  await button('Validar').click()
  await expect.element(announcement).toHaveTextContent('Monto $315.090')
})

test('the cost of a loan is announced when the user selects another number of installments, but not before', async () => {
  await openModule({ country: 'MX', route: 'personal_loans_mx/information' })
  await button('Simular mi préstamo').click()
  await expect.element(page.getByRole('heading', { name: 'Arma tu préstamo' })).toHaveFocus()
  expect(announcement.query()).toBeNull()
  await button('18').click()
  await expect
    .element(announcement)
    .toHaveTextContent('Esto pagarías, Tasa fija de 2.9% mensual, $1,095.85, cada mes, $19,725.29, en total')
})
