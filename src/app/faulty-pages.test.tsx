/*
 * Checks that pages cope with faults in their own code and with sparse data from the backend. The
 * first group adds routes whose screens throw at different moments, opens one from a working page
 * and goes back. The second group removes decorations from the responses and walks through real
 * pages by their texts.
 */
import { useEffect, useState } from 'react'
import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { Backend } from '../../dev-host/backend/backend'
import { openModule } from '../../dev-host/testing/open-module'
import { routeModules } from './routes'

const faultyScreens = {
  render: () => {
    throw new Error('render')
  },
  effect: () => {
    useEffect(() => {
      throw new Error('effect')
    })
    return null
  },
  update: () => {
    const [isUpdated, setUpdated] = useState(false)
    useEffect(() => setUpdated(true), [])
    // The first render succeeds, and the effect then causes the second one, which throws.
    if (isUpdated) throw new Error('update')
    return null
  },
  cleanup: () => {
    useEffect(
      () => () => {
        throw new Error('cleanup')
      },
      [],
    )
    return <p>No error yet</p>
  },
}
const routes = Object.fromEntries(
  Object.entries(faultyScreens).map(([name, Screen]) => [
    `faulty/${name}`,
    { screen: async () => ({ default: Screen }) },
  ]),
)

test.each(Object.keys(faultyScreens))('an error during the %s of a page doesn’t affect other pages', async name => {
  // Adds the routes to the shared object before the module opens. The prefix `faulty/` in their
  // keys matches the name of the module.
  Object.assign(routeModules, { faulty: { routes } })
  const host = await openModule({ route: 'pockets/your_pockets' })
  await expect.element(page.getByText('Tus bolsillos')).toBeVisible()
  await host.navigateTo(`faulty/${name}`)
  // The cleanup error occurs only when the user leaves the page, so until then the page shows its
  // normal text instead of an alert.
  await expect.element(name === 'cleanup' ? page.getByText('No error yet') : page.getByRole('alert')).toBeVisible()
  host.back()
  await expect.element(page.getByText('Tus bolsillos')).toBeVisible()
  // Expects exactly one logged error, so an error that is reported twice also fails the test.
  expect(host.logs.filter(({ logLevel }) => logLevel === 'e').map(({ exception }) => exception)).toEqual([
    `Error: ${name}`,
  ])
})

/** The pictures, icons and colors in a response, which is JSON in JSON. */
const decorations = /(?<=\\"\w*(icon|ima?ge?|logo|thumbnail|resource|color)\w*\\":)\\"[^"]*"/g

test.each([
  ['bill_payments/home', 'Luz'],
  ['installments/home', 'Telar'],
  ['pockets/your_pockets', 'Viaje a Cartagena', 'Retiro'],
  ['personal_loans/information', 'Sin papeleo: todo desde tu celular'],
  ['notifications/settings', 'Todos mis movimientos'],
  ['card_basics/cash_withdrawal/home', 'Activa los retiros de tu tarjeta'],
  ['cashback/promotions', 'Cine Grillo'],
  ['account-basics/version=1&country=CO&flow=gallery-primary-quick-action', 'Enviar'],
])('%s shows its content if the backend sends no pictures, icons and colors', async (route, ...texts) => {
  // Taken before the spy replaces it, or the mock would call itself endlessly.
  const { handleRequest } = Backend.prototype
  const backend = vi.spyOn(Backend.prototype, 'handleRequest').mockImplementation(function (this: Backend, request) {
    // Turns a value such as the name of an icon into null, but keeps its key.
    return handleRequest.call(this, request).replace(decorations, 'null')
  })
  onTestFinished(() => backend.mockRestore())
  await openModule({ country: 'CO', route })
  for (const text of texts) {
    await expect.element(page.getByText(text).first()).toBeVisible()
    // Each text except the last is clicked to reach the next one: Viaje a Cartagena opens the
    // screen that must show Retiro.
    if (text !== texts.at(-1)) await page.getByText(text).click()
  }
})
