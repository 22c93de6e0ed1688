import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { rewards } from '../../../../dev-host/backend/rewards'
import { openModule } from '../../../../dev-host/testing/open-module'
import { delay } from '../../../host-bridge/call-host'

const openHome = (prepare?: Parameters<typeof openModule>[1]) =>
  openModule({ country: 'BR', route: 'cashback/home' }, prepare)
const list = () => page.getByRole('list').last().element().parentElement as HTMLElement // what scrolls
const panelTop = () => Math.round((list().parentElement as HTMLElement).getBoundingClientRect().top)
const atRest = async () => {
  await expect
    .element(page.getByText('Mercado A Cesta').or(page.getByText('Súper La Canasta')).first())
    .toBeInTheDocument()
  // Pictures further down are still on their way.
  const moves = () => document.getAnimations().filter(({ effect }) => effect?.getTiming().iterations === 1)
  await expect.poll(() => moves().length).toBe(0)
  return panelTop()
}

test('One pull leads from the panel into its movements; back leads up the list, down with the panel, and away', async () => {
  const host = await openHome()
  const rest = await atRest()
  expect(rest).toBeGreaterThan(300)

  await pull(650, 650 - rest - 120)
  expect(panelTop()).toBe(0)
  expect(list().scrollTop).toBeGreaterThan(80)

  host.back()
  await expect.poll(() => list().scrollTop).toBe(0)
  expect(panelTop()).toBe(0)
  host.back()
  await expect.poll(panelTop).toBe(rest)
  expect(host.messages.map(({ messageId }) => messageId)).not.toContain('goBack')
  host.back()
  await expect.poll(() => host.messages.at(-1)?.messageId).toBe('goBack')
})

test('A panel that is pulled too far down, or let go too soon, returns to its place', async () => {
  await openHome()
  const rest = await atRest()
  for (const to of [730, 560]) {
    await pull(620, to)
    await expect.poll(panelTop).toBe(rest)
  }
})

test('A search ends with the panel', async () => {
  const host = await openHome()
  const rest = await atRest()
  await page.getByRole('button', { name: 'Busca un movimiento' }).click()
  await page.getByRole('searchbox').fill('Cafetal')
  await expect.element(page.getByText('Cine Grillo').first()).not.toBeInTheDocument()

  host.back()
  await expect.poll(panelTop).toBe(rest)
  await expect.element(page.getByText('Cine Grillo').first()).toBeInTheDocument()
  const searches = host.requests.map(({ path }) => /movements\?.*/.exec(path)?.[0]).filter(Boolean)
  expect(searches).toEqual(['', '&filter=Cafetal', ''].map(filter => `movements?perPage=20&page=1${filter}`))
})

test('Who has no credit card yet reads what cashback is', async () => {
  const host = await openHome(host => {
    host.data(rewards).account.credit_card = false
  })
  await expect.element(page.getByRole('heading', { name: 'Gana cashback con ZeltoCard' })).toBeVisible()
  await expect.poll(() => host.events.map(({ event }) => event)).toEqual(['ZELP_REWARDS_MVP_VIEWED'])
})

/** A finger that moves slowly, and rests before it is lifted. */
async function pull(from: number, to: number) {
  const target = document.elementFromPoint(180, from) ?? document.body
  const touch = (type: string, clientY: number) =>
    target.dispatchEvent(
      new TouchEvent(type, {
        touches: type === 'touchend' ? [] : [new Touch({ identifier: 1, target, clientX: 180, clientY })],
        bubbles: true,
        cancelable: true,
      }),
    )
  touch('touchstart', from)
  touch('touchmove', from + Math.sign(to - from))
  touch('touchmove', to)
  await delay(150)
  touch('touchend', to)
}
