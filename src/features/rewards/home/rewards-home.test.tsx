import { expect, onTestFinished, test } from 'vitest'
import { page } from 'vitest/browser'
import { rewards } from '../../../../dev-host/backend/rewards'
import { openModule } from '../../../../dev-host/testing/open-module'
import { delay } from '../../../host-bridge/call-host'
import { sharedQueryClient } from '../../../screen-kit/query-client'
import { rewardsChanged } from '../rewards-changed'

const homes = [
  { country: 'CO', route: 'cashback/home', balance: '$97.300' },
  { country: 'MX', route: 'rewards_mx/home', balance: '$486.50' },
] as const

test.each(homes)(
  '$country: loads the home page on retry after a failure, and tracks the error view only in Mexico',
  async ({ balance, ...home }) => {
    const host = await openModule(home, host => {
      host.failNext('products/state')
      host.failNext('balance')
    })
    await page.getByRole('button', { name: 'Reintentar' }).click()

    await expect.element(page.getByText(balance)).toBeVisible()
    expect(host.events.map(({ event }) => event)).toEqual(
      home.country === 'MX' ? ['ZELP_REWARDS_ERROR_SCREEN_VIEWED', 'ZELP_REWARDS_HOME_VIEWED'] : [],
    )
  },
)

test.each(homes)('$country: hides a section that fails to load', async ({ balance, ...home }) => {
  const sections = ['BANNER-REFERRALS', 'benefitPrograms', ...(home.country === 'MX' ? [] : ['promotions', 'missions'])]
  await openModule(home, host => {
    for (const section of sections) host.failNext(section)
  })
  await expect.element(page.getByText(balance)).toBeVisible()
  await expect.poll(() => document.querySelector('[class*=shimmer], [class*=skeleton]')).toBeNull()
  expect(page.getByRole('button', { name: 'Reintentar' }).elements()).toHaveLength(0)
})

test.each(homes)(
  '$country: does not move the content below the balance when the balance loads',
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

test('briefly ignores taps on controls that move to the place of others when a section fails late', async () => {
  let fail = () => {}
  await openModule(homes[0], host => {
    fail = host.holdNext('redeem-automatic', 'Not available')
  })
  await expect.element(page.getByText('Cine Grillo')).toBeVisible()
  await delay(500) // new pages ignore taps at first
  const suppressed = new Set<string | null>()
  const observer = new MutationObserver(changes => {
    for (const { target } of changes) if (target !== document.documentElement) suppressed.add(target.textContent)
  })
  observer.observe(document, { subtree: true, attributeFilter: ['data-taps-suppressed'] })
  onTestFinished(() => observer.disconnect())

  fail()
  await expect.poll(() => [...suppressed]).toContain('Ver todas')
  expect([...suppressed]).not.toContain('Retirar cashback')
  await expect.poll(() => document.querySelector('[data-taps-suppressed]')).toBeNull()
})

test('keeps the color of the balance when the background color loads', async () => {
  let respond = () => {}
  await openModule(homes[0], host => {
    respond = host.holdNext('redeem-automatic')
  })
  const balance = page.getByText(homes[0].balance)
  const brandColor = { color: 'rgb(97, 104, 219)' }
  await expect.element(balance).toHaveStyle(brandColor)
  respond()
  await expect.element(page.getByRole('button', { name: /^Redención automática/ })).toBeVisible()
  await expect.element(balance).toHaveStyle(brandColor)
})

const homesWithLimit = [
  { country: 'CO', name: 'Ver movimientos' },
  { country: 'BR', name: 'Busca un movimiento' }, // the classic home page
]

test.each(homesWithLimit.flatMap(home => ['100%', '160%'].map(textSize => ({ ...home, textSize }))))(
  '$country, text size $textSize: renders the home page before the limit has loaded, and doesn’t move it for the warning',
  async ({ country, name, textSize }) => {
    let respond = () => {}
    await openModule({ country, route: 'cashback/home' }, host => {
      respond = host.holdNext('accumulated?')
    })
    document.documentElement.style.fontSize = textSize
    onTestFinished(() => void document.documentElement.style.removeProperty('font-size'))
    await expect.element(page.getByRole('button', { name })).toBeVisible()
    await delay(1000) // until the other sections have loaded, and the sheet of the classic home is in place
    const buttons = page.getByRole('button').elements()
    const positions = () => buttons.map(button => button.getBoundingClientRect().top)
    const initialPositions = positions()

    respond()
    await expect.element(page.getByRole('progressbar', { name: /límite de cashback/ })).toBeInViewport()
    await delay(500) // longer than the transition of the sheet
    expect(positions()).toEqual(initialPositions)
  },
)

test.each(homesWithLimit)('$country: renders the home page without the limit if its request fails', async home => {
  let respond = () => {}
  const host = await openModule({ country: home.country, route: 'cashback/home' }, host => {
    host.failNext('accumulated?')
    respond = host.holdNext('products/state')
  })
  await expect.poll(() => host.logs.length).toBeGreaterThan(0) // the request for the limit has failed
  respond()
  await expect.element(page.getByRole('button', { name: home.name })).toBeVisible()
})

test.each(
  homes.flatMap(home => [
    { ...home, status: 'MORA_LEVE', title: 'Cashback bloqueado' },
    { ...home, status: 'DE_VACACIONES', title: 'Cashback disponible' },
  ]),
)('$country: disables the redeem button while the card is $status', async ({ balance, status, title, ...home }) => {
  await openModule(home, host => {
    host.data(rewards).account.status = status
  })

  await expect.element(page.getByRole('heading', { name: title })).toBeVisible()
  await expect.element(page.getByText(balance)).toBeVisible()
  await expect.element(page.getByRole('button', { name: /cashback$/ })).toBeDisabled()
})

test('refetches only the account, the balance and the rule after the host has redeemed cashback', async () => {
  const host = await openModule({ country: 'CO', route: 'cashback/home' })
  await expect.element(page.getByText('$97.300')).toBeVisible()
  await expect.element(page.getByText('Cine al 2x1')).toBeVisible()
  const before = host.requests.length

  host.data(rewards).balance = 500
  host.pushMessage('cashbackReloadHome')

  await expect.element(page.getByText('$500', { exact: true })).toBeVisible()
  await expect.element(page.getByText('Recibe tu cashback sin pedirlo')).toBeVisible()
  const paths = host.requests.slice(before).map(({ path }) => path.replace('rewards/api/v1/CO/', ''))
  expect(paths.sort()).toEqual(['balance', 'products/state', 'redeem-automatic'])
})

test('repeats a failed refetch of the balance, because the page shows no error', async () => {
  const host = await openModule({ country: 'CO', route: 'cashback/home' })
  await expect.element(page.getByText('$97.300')).toBeVisible()
  host.data(rewards).balance = 500
  host.failNext('balance')
  rewardsChanged.emit()
  await expect.element(page.getByText('$500', { exact: true })).toBeVisible()
})

test('offers a new account before a transfer if the current one does not accept cashback', async () => {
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
  await page.getByRole('button', { name: 'Créditos Zelto' }).click()
  await expect.poll(() => host.messages.at(-1)?.messageId).toBe('goToRedeem')
})

/** Opens the Mexican home page with other feature flags, after removing the cached ones. */
const openWithFeatureFlags = (flags: string, prepare?: Parameters<typeof openModule>[1]) => {
  sharedQueryClient.clear()
  return openModule({ country: 'MX', route: 'rewards_mx/home' }, host => {
    host.replyNext('getTreatmentConfigMethod', flags)
    prepare?.(host)
  })
}

test('disables all features if the feature flags are invalid', async () => {
  const host = await openWithFeatureFlags('{"home_redeem_action_visible":"yes"}')
  await expect.element(page.getByRole('button', { name: 'Ver movimientos' })).toBeVisible()
  await expect.element(page.getByRole('button', { name: /cashback$/ })).not.toBeInTheDocument()
  expect(host.requests.filter(({ path }) => /BANNER|benefitPrograms/.test(path))).toEqual([])
})

test('reports invalid texts, and loads them again on retry', async () => {
  const host = await openWithFeatureFlags(`{"copies_version":"${Date.now()}"}`, host => {
    host.replyNext('copies?keys', JSON.stringify({ requestResultType: 'success', result: '<html>' }))
  })
  await page.getByRole('button', { name: 'Reintentar' }).click()
  await expect.element(page.getByText('$486.50')).toBeVisible()
  expect(host.events[0]).toMatchObject({ event: 'ZELP_REWARDS_ERROR_SCREEN_VIEWED', params: { ORIGIN: 'HOME' } })
})
