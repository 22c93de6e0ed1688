import { expect, test } from 'vitest'
import { type Locator, page, userEvent } from 'vitest/browser'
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

test('the amount of a row is read together with its texts', async () => {
  await openModule({ country: 'MX', route: 'pockets/your_pockets' })
  await button(/^Viaje a Oaxaca/).click()
  await expect.element(button(/^Recarga \d+ \w+ \$350.00$/)).toBeVisible()
  await openModule({ country: 'MX', route: 'subscriptions/home' })
  await expect.element(page.getByRole('group').first()).toMatchAriaInlineSnapshot(`
    - group /^Total del mes \\$/:
      - /children: deep-equal
  `)
})

test('the focus stays on the current step of a bill, a pocket and a loan', async () => {
  const heading = (name: string) => page.getByRole('heading', { name })
  const field = (name: string) => page.getByRole('textbox', { name })
  /** Closes the on-screen keyboard. */
  const enter = async (input: Locator, text: string) => {
    await input.fill(text)
    await userEvent.keyboard('{Enter}')
    expect(document.activeElement).toBe(input.element().closest('label'))
  }

  const bills = await openModule({ country: 'MX', route: 'bill_payments_mx/home' })
  await button(/Qué servicio quieres pagar/).click()
  await enter(page.getByRole('searchbox'), 'Energía')
  await button(/Energía Sierra/).click()
  await expect.element(heading('Luz')).toHaveFocus()
  await enter(field('Número de referencia'), '12345678')
  const showAmount = bills.holdNext('consult')
  await button('Validar').click()
  await expect.element(button('Validar')).toBeDisabled()
  showAmount()
  await expect.element(button('Continuar')).toHaveFocus()
  await button('Continuar').click()
  await expect.element(heading('Revisa tu pago')).toHaveFocus()
  await button('Ir a pagar').click()
  await expect.element(heading('$803.45 Pago aprobado')).toHaveFocus()

  await openModule({ country: 'MX', route: 'pockets/your_pockets' })
  await button('Crear nuevo bolsillo').click()
  await expect.element(heading('Crea tu bolsillo')).toHaveFocus()
  await enter(field('Nombre del bolsillo'), 'Casa propia')
  await page.getByRole('checkbox').click()
  await button('Continuar').click()
  await expect.element(heading('Define tu meta')).toHaveFocus()
  await enter(field('¿Cuánto quieres ahorrar?'), '1300')
  await button('Continuar').click()
  await expect.element(heading('¡Listo! Creaste Casa propia')).toHaveFocus()
  await button('Entendido').click()
  await expect.element(button('Crear nuevo bolsillo')).toHaveFocus()

  const loans = await openModule({ country: 'MX', route: 'personal_loans_mx/information' })
  await button('Simular mi préstamo').click()
  await expect.element(heading('Arma tu préstamo')).toHaveFocus()
  await enter(page.getByRole('textbox'), '7000')
  const slider = page.getByRole('slider')
  await expect.element(slider).toBeEnabled()
  slider.element().focus()
  for (const amount of ['$6,500', '$6,000']) {
    const showCost = loans.holdNext('simulation?')
    await userEvent.keyboard('{ArrowLeft}')
    await expect.element(slider).toBeDisabled()
    showCost()
    await expect.element(slider).toHaveFocus()
    await expect.element(slider).toHaveAttribute('aria-valuetext', amount)
  }
  await button('18').click()
  await expect.element(button('18')).toHaveFocus()
  await button('Continuar').click()
  await expect.element(heading('Revisa tu préstamo')).toHaveFocus()
  await button('Confirmar').click()
  await expect.element(heading('$6,000.00 van en camino')).toHaveFocus()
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

test('an error is announced when the user pauses typing, or when a button has caused it', async () => {
  await openModule({ country: 'MX', route: 'personal_loans_mx/information' })
  await button('Simular mi préstamo').click()
  await page.getByRole('textbox').fill('700')
  await expect.element(page.getByRole('textbox')).toHaveAccessibleDescription(/múltiplo/)
  expect(announcement.query()).toBeNull()
  await expect.element(announcement).toHaveTextContent(/múltiplo/)

  await openModule({ country: 'CO', route: 'cashback/referrals/component' })
  await page.getByRole('textbox').fill('nadie')
  await button('Validar').click()
  await expect.element(announcement).toHaveTextContent(/^El código ingresado/)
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
