import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { rewards } from '../../../../dev-host/backend/rewards'
import { openModule } from '../../../../dev-host/testing/open-module'

const homes = [
  { country: 'CO', route: 'cashback/home', balance: '$97.300' },
  { country: 'MX', route: 'rewards_mx/home', balance: '$486.50' },
] as const

test.each(homes)('$country: a home that failed to load is there after a retry', async ({ balance, ...home }) => {
  const host = await openModule(home, host => host.failNext('products/state'))
  await page.getByRole('button', { name: 'Reintentar' }).click()

  await expect.element(page.getByText(balance)).toBeVisible()
  expect(host.events.map(({ event }) => event)).toEqual(
    home.country === 'MX' ? ['ZELP_REWARDS_ERROR_SCREEN_VIEWED', 'ZELP_REWARDS_HOME_VIEWED'] : [],
  )
})

test.each(homes)('$country: nothing is redeemed while the card is overdue', async ({ balance, ...home }) => {
  await openModule(home, host => {
    host.data(rewards).account.status = 'MORA_LEVE'
  })

  await expect.element(page.getByText('Cashback bloqueado')).toBeVisible()
  await expect.element(page.getByText(balance)).toBeVisible()
  await expect.element(page.getByRole('button', { name: /cashback$/ })).toBeDisabled()
})
