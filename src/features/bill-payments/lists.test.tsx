import { describe, expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import type { DevelopmentHost } from '../../../dev-host/host/development-host'
import { button, openModule, tapTwice } from '../../../dev-host/testing/open-module'
import { delay } from '../../host-bridge/call-host'

const queries = ({ requests }: DevelopmentHost, path: string) =>
  requests.filter(request => request.path.includes(path)).map(request => request.path.split('?')[1])

/** Scrolls to the last row until the condition is true. */
const scrollUntil = (isDone: () => boolean) =>
  expect
    .poll(() => {
      page.getByRole('listitem').elements().at(-1)?.scrollIntoView()
      return isDone()
    })
    .toBe(true)

describe('the list of billers', () => {
  const search = () => page.getByRole('searchbox')
  const query = (number: number, filter = '') =>
    `page=${number}&size=15&is_top=false&filter=${filter}&category=&use_wallet=false&is_recurring=false`

  test('is searched when the user stops typing, and ignores late responses to earlier searches', async () => {
    const host = await openModule({ country: 'CO', route: 'bill_payments/home' })
    await button('¿Qué servicio quieres pagar?').click()
    await expect.element(button(/Luz Clara Bogotá/)).toBeVisible()

    const respondLate = host.holdNext('filter=gas')
    await search().click()
    for (const letter of 'gas') document.execCommand('insertText', false, letter) // without pauses, also on a slow machine
    await expect.poll(() => queries(host, 'services?')).toContain(query(1, 'gas'))
    await search().fill('río s')
    await expect.element(button(/Río Sereno Bogotá/)).toBeVisible()
    respondLate()
    await button('Volver').click()
    await button('¿Qué servicio quieres pagar?').click()
    await expect
      .poll(() => queries(host, 'services?').filter(requested => !requested?.startsWith('page=2')))
      .toEqual([query(1), query(1, 'gas'), query(1, 'r%C3%ADo%20s'), query(1)])
  })

  /** Opens the list, and scrolls until the second page has failed. */
  async function openWithFailedPage() {
    const host = await openModule({ country: 'CO', route: 'bill_payments/home' }, host =>
      host.failNext('page=2&size=15'),
    )
    await button('¿Qué servicio quieres pagar?').click()
    await expect.element(button(/Luz Clara Bogotá/)).toBeVisible()
    await scrollUntil(() => button('Reintentar').elements().length > 0)
    return host
  }

  test('keeps the loaded rows when the next page fails, and loads that page only on retry', async () => {
    const host = await openWithFailedPage()
    await expect.element(button(/Luz Clara Bogotá/)).toBeInTheDocument()
    const respond = host.holdNext('page=2&size=15')
    await button('Reintentar').dblClick()
    respond()
    await expect.element(button(/Río Sereno Bogotá/)).toBeInTheDocument()
    expect(queries(host, 'services?').slice(0, 3)).toEqual([query(1), query(2), query(2)])
  })

  test('a second tap on the retry button doesn’t open the row that has replaced it, but a later tap does', async () => {
    await openWithFailedPage()
    const tapAgain = await tapTwice(button('Reintentar'), button(/Río Sereno Bogotá/))
    await delay(1000)
    await expect.element(search()).toBeVisible()
    await tapAgain()
    await expect.element(search()).not.toBeInTheDocument()
  })
})

test('the list of saved bills reloads from the first page after a failed one, without missing or duplicate bills', async () => {
  const host = await openModule({ route: 'bill_payments_mx/save_services' }, host => host.failNext('page=2'))
  const cards = page.getByRole('button', { name: 'Ver detalle' })
  await scrollUntil(() => button('Reintentar').elements().length > 0)
  await button('Reintentar').click()
  await expect.element(cards.first()).toBeVisible()
  expect(cards.elements()).toHaveLength(10)
  await scrollUntil(() => cards.elements().length === 13)
  expect(queries(host, 'recurring-payment')).toEqual([1, 2, 1, 2].map(number => `page=${number}&size=10`))
})

test('retrying a failed month of subscriptions requests the same month', async () => {
  const host = await openModule({ route: 'subscriptions_mx/home' })
  const previous = button(/^[A-Z][a-z]{2}$/)
  await expect.element(previous).toBeVisible()
  host.failNext('&date=')
  await previous.click()
  await button('Reintentar').click()
  await expect.element(previous.first()).toBeVisible()
  const [first, failed, again] = queries(host, 'subscriptions?')
  expect(first).toBe('page=0&size=10')
  expect(failed).toMatch(/^page=0&size=10&date=./)
  expect(again).toBe(failed)
})

/** Simulates a phone that was asleep until this date. */
function wakeAt(date: Date) {
  vi.useFakeTimers({ toFake: ['Date'], now: date })
  onTestFinished(() => void vi.useRealTimers())
  document.dispatchEvent(new Event('visibilitychange'))
}

test('a bill becomes overdue if the user returns after its due date', async () => {
  const host = await openModule({ route: 'bill_payments/save_services' })
  const water = page.getByRole('listitem').filter({ hasText: 'Agua de casa' })
  await expect.element(water.getByText(/^Días para pagar: [23]$/)).toBeVisible()
  const respondLate = host.holdNext('page=1')
  wakeAt(new Date(Date.now() + 5 * 86_400_000))
  await expect.element(water.getByText(/Días para pagar/)).not.toBeInTheDocument()
  expect(queries(host, 'recurring-payment')).toHaveLength(2)
  respondLate()
})

test('payments become available when the opening hours start', async () => {
  const at = (hour: number) => new Date(2027, 4, 4, hour)
  wakeAt(at(7))
  const host = await openModule({ route: '/' })
  await host.open('bill_payments/home', { time_restriction: '8-20', time_restriction_text: 'De 8 a 20' })
  const notice = page.getByText(/De 8 a 20/)
  await expect.element(notice).toBeVisible()
  wakeAt(at(8))
  await expect.element(notice).not.toBeInTheDocument()
})

test('a late configuration hides disabled features without moving the categories', async () => {
  const host = await openModule({ route: '/' })
  const respond = host.holdNext('getRemoteConfiguration')
  await host.open('bill_payments/home', { is_pay_again_enabled: false, is_recharges_category_enable: false })
  const payAgain = page.getByRole('heading', { name: 'Paga de nuevo' })
  const recharges = button('Recarga celular')
  await expect.element(payAgain).toBeVisible()
  await expect.element(recharges).toBeVisible()
  const left = () => button(/^Luz$/).element().getBoundingClientRect().left
  const initialLeft = left()
  respond()
  await expect.element(payAgain).not.toBeInTheDocument()
  await expect.element(recharges).not.toBeInTheDocument()
  expect(left()).toBe(initialLeft)
})

const sentAt = (host: DevelopmentHost, call: string) =>
  host.journal.entries.findLast(({ name, subject }) => name === call || subject === call)?.timestamp ?? Number.NaN

test.each(['bill_payments/home', 'bill_payments_mx/home'])(
  'keeps the search on %s in place if a late configuration disables payments',
  async route => {
    const closed = { time_restriction: '20-8', time_restriction_text: 'De 20 a 8' } // never open
    const host = await openModule({ route: '/' })
    const search = button('¿Qué servicio quieres pagar?')
    const top = () => search.element().getBoundingClientRect().top

    const respond = host.holdNext('getRemoteConfiguration')
    await host.open(route, closed)
    await expect.element(search).toBeEnabled()
    // The texts are requested at the same time as the configuration.
    expect(sentAt(host, 'getTranslationsMethod') - sentAt(host, 'getRemoteConfiguration')).toBeLessThan(500)
    const initialTop = top()
    respond()
    await expect.element(page.getByText(/De 20 a 8/)).toBeVisible()
    await expect.element(search).toBeDisabled()
    expect(top()).toBe(initialTop)

    await host.open(route, closed)
    await expect.element(search).toBeVisible()
    expect(top()).toBeGreaterThan(initialTop) // the configuration is known now, so the notice is above the search
  },
)
