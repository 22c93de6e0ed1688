import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { rewards } from '../../../../dev-host/backend/rewards'
import { openModule } from '../../../../dev-host/testing/open-module'
import { delay } from '../../../host-bridge/call-host'

const openHome = (prepare?: Parameters<typeof openModule>[1]) =>
  openModule({ country: 'BR', route: 'cashback/home' }, prepare)
const list = () => page.getByRole('list').last().element().parentElement as HTMLElement // the scroll container
const sheetTop = () => Math.round((list().parentElement as HTMLElement).getBoundingClientRect().top)
const waitForCollapsedSheet = async () => {
  await expect.element(page.getByText('Mercado La Canasta').first()).toBeInTheDocument()
  // Waits for transitions only. The placeholders of loading images have endless animations, which don't move the sheet.
  const transitions = () => document.getAnimations().filter(({ effect }) => effect?.getTiming().iterations === 1)
  await expect.poll(() => transitions().length).toBe(0)
  return sheetTop()
}

test('expands the sheet and scrolls its movements with one drag, and reverts both steps when the user goes back', async () => {
  const host = await openHome()
  const collapsedTop = await waitForCollapsedSheet()
  expect(collapsedTop).toBeGreaterThan(300)

  await drag(650, 650 - collapsedTop - 120)
  expect(sheetTop()).toBe(0)
  expect(list().scrollTop).toBeGreaterThan(80)

  host.back()
  await expect.poll(() => list().scrollTop).toBe(0)
  expect(sheetTop()).toBe(0)
  host.back()
  await expect.poll(sheetTop).toBe(collapsedTop)
  expect(host.messages.map(({ messageId }) => messageId)).not.toContain('goBack')
  host.back()
  await expect.poll(() => host.messages.at(-1)?.messageId).toBe('goBack')
})

test('returns the sheet to its collapsed position after a drag that is too short or goes down', async () => {
  await openHome()
  const collapsedTop = await waitForCollapsedSheet()
  for (const to of [730, 560]) {
    await drag(620, to)
    await expect.poll(sheetTop).toBe(collapsedTop)
  }
})

test('clears the search when the sheet collapses', async () => {
  const host = await openHome()
  const collapsedTop = await waitForCollapsedSheet()
  const search = page.getByRole('button', { name: 'Busca un movimiento' })
  await search.click()
  await page.getByRole('searchbox').fill('Cafetal')
  await expect.element(page.getByText('Cine Grillo').first()).not.toBeInTheDocument()

  host.back()
  await expect.poll(sheetTop).toBe(collapsedTop)
  await expect.element(search).toHaveFocus()
  await expect.element(page.getByText('Cine Grillo').first()).toBeInTheDocument()
  const searches = host.requests.map(({ path }) => /movements\?.*/.exec(path)?.[0]).filter(Boolean)
  expect(searches).toEqual(['', '&filter=Cafetal', ''].map(filter => `movements?perPage=20&page=1${filter}`))
})

test('explains cashback to users without a credit card', async () => {
  const host = await openHome(host => {
    host.data(rewards).account.credit_card = false
  })
  await expect.element(page.getByRole('heading', { name: 'Gana cashback con ZeltoCard' })).toBeVisible()
  await expect.poll(() => host.events.map(({ event }) => event)).toEqual(['ZELP_REWARDS_MVP_VIEWED'])
})

/** Drags slowly and pauses before the end, so that the sheet doesn't treat it as a swipe. */
async function drag(from: number, to: number) {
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
