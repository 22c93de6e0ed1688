import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { rewards } from '../../../../dev-host/backend/rewards'
import { openModule } from '../../../../dev-host/testing/open-module'
import { sharedQueryClient } from '../../../screen-kit/query-client'

const homes = [
  { country: 'CO', route: 'cashback/home', balance: '$97.300' },
  { country: 'MX', route: 'rewards_mx/home', balance: '$486.50' },
] as const

test.each(homes)('$country: a home that failed to load is there after a retry', async ({ balance, ...home }) => {
  const host = await openModule(home, host => {
    host.failNext('products/state')
    host.failNext('balance')
  })
  await page.getByRole('button', { name: 'Reintentar' }).click()

  await expect.element(page.getByText(balance)).toBeVisible()
  expect(host.events.map(({ event }) => event)).toEqual(
    home.country === 'MX' ? ['ZELP_REWARDS_ERROR_SCREEN_VIEWED', 'ZELP_REWARDS_HOME_VIEWED'] : [],
  )
})

test.each(homes)('$country: a section that fails to load is left out', async ({ balance, ...home }) => {
  const sections = ['BANNER-REFERRALS', 'benefitPrograms', ...(home.country === 'MX' ? [] : ['promotions', 'missions'])]
  await openModule(home, host => {
    for (const section of sections) host.failNext(section)
  })
  await expect.element(page.getByText(balance)).toBeVisible()
  await expect.poll(() => document.querySelector('[class*=shimmer], [class*=skeleton]')).toBeNull()
  expect(page.getByRole('button', { name: 'Reintentar' }).elements()).toHaveLength(0)
})

test.each(homes)(
  '$country: keeps everything below the balance in place when it loads',
  async ({ balance, ...home }) => {
    let respond = () => {}
    await openModule(home, host => {
      respond = host.holdNext('/balance')
    })
    const referrals = page.getByRole('button', { name: /^Invita a un amigo y gana/ })
    await expect.element(referrals).toBeVisible()
    const { top } = referrals.element().getBoundingClientRect()

    respond()
    await expect.element(page.getByText(balance)).toBeVisible()
    expect(referrals.element().getBoundingClientRect().top).toBe(top)
  },
)

const homesWithLimit = [
  { country: 'CO', name: 'Ver movimientos' },
  { country: 'BR', name: 'Busca un movimiento' }, // the earlier home
]

test.each(homesWithLimit)('$country: shows the buttons together with the limit above them', async home => {
  let respond = () => {}
  const host = await openModule({ country: home.country, route: 'cashback/home' }, host => {
    respond = host.holdNext('accumulated?')
  })
  await expect.poll(() => host.requests.some(({ path }) => path.includes('/balance'))).toBe(true)
  await new Promise(rendered => setTimeout(rendered, 500)) // everything else may have loaded by now
  expect(page.getByRole('button', { name: home.name }).elements()).toHaveLength(0)

  respond()
  await expect.element(page.getByRole('button', { name: home.name })).toBeVisible()
})

test.each(homesWithLimit)('$country: appears without a limit that fails to load or takes too long', async home => {
  const button = page.getByRole('button', { name: home.name })
  const open = (prepare: Parameters<typeof openModule>[1]) =>
    openModule({ country: home.country, route: 'cashback/home' }, prepare)

  let respond = () => {}
  const host = await open(host => {
    host.failNext('accumulated?')
    respond = host.holdNext('products/state')
  })
  await expect.poll(() => host.logs.length).toBeGreaterThan(0) // it has failed
  respond()
  await expect.element(button).toBeVisible()

  await open(host => void host.holdNext('accumulated?'))
  await expect.element(button).toBeVisible()
})

test.each(
  homes.flatMap(home => [
    { ...home, status: 'MORA_LEVE', title: 'Cashback bloqueado' },
    { ...home, status: 'DE_VACACIONES', title: 'Cashback disponible' },
  ]),
)('$country: nothing is redeemed while the card is $status', async ({ balance, status, title, ...home }) => {
  await openModule(home, host => {
    host.data(rewards).account.status = status
  })

  await expect.element(page.getByRole('heading', { name: title })).toBeVisible()
  await expect.element(page.getByText(balance)).toBeVisible()
  await expect.element(page.getByRole('button', { name: /cashback$/ })).toBeDisabled()
})

test('Once the host has redeemed something, the home asks again for what has changed, and for no more', async () => {
  const host = await openModule({ country: 'CO', route: 'cashback/home' })
  await expect.element(page.getByText('$97.300')).toBeVisible()
  await expect.element(page.getByText('Cine al 2x1')).toBeVisible()
  const before = host.requests.length

  host.data(rewards).balance = 500
  host.pushMessage('cashbackReloadHome')

  await expect.element(page.getByText('$500', { exact: true })).toBeVisible()
  await expect.element(page.getByText('Recibe tu cashback sin pedirlo')).toBeVisible()
  const asked = host.requests.slice(before).map(({ path }) => path.replace('rewards/api/v1/CO/', ''))
  expect(asked.sort()).toEqual(['balance', 'products/state', 'redeem-automatic'])
})

test('Cashback for an account goes on only with an account that takes it', async () => {
  const host = await openModule({ country: 'CO', route: 'cashback/home' }, host => {
    host.data(rewards).new_account.has_new_account = false
  })
  const redeem = page.getByRole('button', { name: 'Retirar cashback' })
  await redeem.click()
  await page.getByRole('button', { name: 'Mi saldo' }).click()
  await expect.element(page.getByRole('button', { name: 'Abrir cuenta' })).toBeVisible()
  expect(host.messages.map(({ messageId }) => messageId)).not.toContain('goToRedeem')

  host.back()
  await redeem.click()
  await page.getByRole('button', { name: 'Zeltocréditos' }).click()
  await expect.poll(() => host.messages.at(-1)?.messageId).toBe('goToRedeem')
})

/** Mexico's home in a module that has just started: the switches are asked for once. */
const openWithSwitches = (switches: string, prepare?: Parameters<typeof openModule>[1]) => {
  sharedQueryClient.clear()
  return openModule({ country: 'MX', route: 'rewards_mx/home' }, host => {
    host.replyNext('getTreatmentConfigMethod', switches)
    prepare?.(host)
  })
}

test('Switches that can’t be read are off', async () => {
  const host = await openWithSwitches('{"home_redeem_action_visible":"yes"}')
  await expect.element(page.getByRole('button', { name: 'Ver movimientos' })).toBeVisible()
  await expect.element(page.getByRole('button', { name: /cashback$/ })).not.toBeInTheDocument()
  expect(host.requests.filter(({ path }) => /BANNER|benefitPrograms/.test(path))).toEqual([])
})

test('Texts that can’t be read are reported, and asked for again', async () => {
  const host = await openWithSwitches(`{"copies_version":"${Date.now()}"}`, host => {
    host.replyNext('copies?keys', JSON.stringify({ requestResultType: 'success', result: '<html>' }))
  })
  await page.getByRole('button', { name: 'Reintentar' }).click()
  await expect.element(page.getByText('$486.50')).toBeVisible()
  expect(host.events[0]).toMatchObject({ event: 'ZELP_REWARDS_ERROR_SCREEN_VIEWED', params: { ORIGIN: 'HOME' } })
})
