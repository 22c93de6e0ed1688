import { describe, expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { DevelopmentHost } from '../../dev-host/host/development-host'
import { openModule } from '../../dev-host/testing/open-module'
import html from '../../index.html?raw'
import { appSession } from '../host-bridge/session'
import { startModule } from './start-module'

const pockets = 'pockets/your_pockets'
const back = () => page.getByRole('button', { name: 'Volver' })

/** Adds the skeleton from `index.html` to the test document. */
function addSkeleton() {
  const { head, body } = new DOMParser().parseFromString(html, 'text/html')
  document.body.replaceChildren(...head.querySelectorAll('style'), ...body.querySelectorAll('#pay'))
  return document.getElementById('pay') ?? document.body
}
const boundsOf = (selector: string) =>
  [...document.querySelectorAll(selector)].map(element => {
    const { x, y, width, height } = element.getBoundingClientRect()
    return [x, y, width, height].map(Math.round)
  })

describe('start-up', () => {
  test('requests the user and then the country before the host may open pages', async () => {
    const host = await openModule({ country: 'BR', route: '/' })
    await expect.element(page.getByText('Welcome to Pay Quillmore')).toBeVisible()
    const calls = host.journal.entries.filter(({ from }) => from === 'module').map(({ name }) => name)
    expect(calls.filter(name => name !== 'logMethod')).toEqual([
      'getUserMethod',
      'getCurrentCountryMethod',
      'reportChannelIsReadyMethod',
    ])
    expect(appSession.country.code).toBe('BR')
  })

  test('shows an error view if the user can’t be loaded, and starts after a successful retry', async () => {
    const host = await openModule({ route: '/' }, host => host.failNext('getUserMethod'))
    await expect.element(page.getByRole('alert')).toBeVisible()
    expect(host.isReady).toBe(false)
    expect(host.logs).toHaveLength(1)

    await page.getByRole('button', { name: 'Reintentar' }).click()
    await expect.element(page.getByText('Welcome to Pay Quillmore')).toBeVisible()
  })

  test('handles the back button while it waits for the host', async () => {
    const host = new DevelopmentHost({ route: '/' })
    const release = host.holdNext('getUserMethod')
    const started = startModule(host.openPort(), addSkeleton())
    await expect.element(page.getByRole('progressbar')).toBeVisible()
    host.back()
    await expect.poll(() => host.messages).toEqual([{ messageId: 'goBack', params: null }])
    release()
    const close = await started
    close()
  })

  test('causes no layout shift between the skeleton and the loading view of the home page', async () => {
    const host = new DevelopmentHost({ person: 'beatriz' }) // no other test has stored a snapshot for this user
    const release = host.holdNext('home/views')
    const element = addSkeleton()
    const expected = boundsOf('rect')
    const close = await startModule(host.openPort(), element)
    await expect.poll(() => boundsOf('[aria-busy] [aria-hidden] [aria-hidden]')).toEqual(expected)
    release()
    close()
  })

  test('keeps the skeleton below the back button until the first page has loaded', async () => {
    const host = new DevelopmentHost({ route: pockets })
    const release = host.holdNext('page=0')
    const close = await startModule(host.openPort(), addSkeleton())
    await expect.element(back()).toBeVisible()
    expect(document.querySelector('.skeleton')).not.toBeNull()
    release()
    await expect.element(page.getByText('Tus bolsillos')).toBeVisible()
    expect(document.querySelector('.skeleton')).toBeNull()
    close()
  })

  test('keeps the focus in the amount field of the first page', async () => {
    const host = new DevelopmentHost()
    const open = host.open.bind(host)
    const validation = { enabled: false, amount: 0, message: '' }
    const offer = { reference: 'REDEEM_RC', redeem_option_name: 'Créditos', balance: 90_000, validation }
    host.open = () => open('cashback/redeem/amount', offer)
    const close = await startModule(host.openPort(), addSkeleton())
    await expect.poll(() => document.querySelector('.skeleton')).toBeNull()
    await expect.element(page.getByRole('textbox')).toHaveFocus()
    close()
  })

  test.each([
    [
      'a failed country request',
      'MX',
      (host: Awaited<ReturnType<typeof openModule>>) => host.failNext('getCurrentCountryMethod'),
    ],
    [
      'an empty country reply',
      'CO',
      (host: Awaited<ReturnType<typeof openModule>>) => host.replyNext('getCurrentCountryMethod', null),
    ],
    [
      'an unknown country',
      'CO',
      (host: Awaited<ReturnType<typeof openModule>>) => host.replyNext('getCurrentCountryMethod', 'xx'),
    ],
  ])('after %s, uses the country %s', async (_, country, prepareHost) => {
    await openModule({ route: '/', country: 'BR' }, prepareHost)
    await expect.element(page.getByText('Welcome to Pay Quillmore')).toBeVisible()
    expect(appSession.country.code).toBe(country)
  })
})

describe('pages', () => {
  test('cover the page that has opened them', async () => {
    await openModule({ route: pockets })
    await page.getByRole('button', { name: 'Ver más bolsillos' }).click()
    const last = page.getByRole('button', { name: /Regalos/ })
    await last.click()
    await expect.element(page.getByText('Últimos movimientos')).toBeVisible()
    await expect.element(page.getByText('Tus bolsillos')).not.toBeVisible()
  })

  test('send no requests to the host when the user goes back to them', async () => {
    const host = await openModule({ route: pockets })
    await page.getByRole('button', { name: /Viaje a Oaxaca/ }).click()
    await page.getByRole('button', { name: 'Ajustes' }).click()
    const settings = page.getByText('Ajustes del bolsillo')
    await expect.element(settings).toBeVisible()
    const { length } = host.journal.entries
    host.back()
    await expect.element(settings).not.toBeInTheDocument()
    await expect.element(page.getByText('Últimos movimientos')).toBeVisible()
    expect(host.journal.entries.slice(length).map(({ name }) => name)).toEqual(['back'])
  })

  test('return to the host only once after a double tap on the back button', async () => {
    const host = await openModule({ route: pockets })
    await back().dblClick()
    await expect.poll(() => host.messages).toEqual([{ messageId: 'goBack', params: null }])
  })

  test('with an error can return to the host, even if the host has rejected the first attempt', async () => {
    const host = await openModule({ route: pockets }, host => host.failNext('page=0'))
    await expect.element(page.getByRole('alert')).toBeVisible()
    const goBack = () => {
      host.back()
      return host.messages.filter(({ messageId }) => messageId === 'goBack').length
    }
    for (const times of [1, 2]) {
      host.failNext('goBack')
      await expect.poll(goBack, { interval: 300 }).toBe(times)
    }
  })

  test('handle the system’s back button like their own', async () => {
    const host = await openModule({ route: pockets })
    await page.getByRole('button', { name: /Viaje a Oaxaca/ }).click()
    await expect.element(page.getByText('Últimos movimientos')).toBeVisible()
    host.back()
    await expect.element(page.getByText('Tus bolsillos')).toBeVisible()
    await expect.element(page.getByRole('button', { name: /Viaje a Oaxaca/ })).toBeVisible()
    expect(host.messages).toEqual([])
  })

  test('use the exit of their route even while their code loads', async () => {
    const host = await openModule({ route: '/' })
    host.navigateTo('personal_loans/information')
    host.back()
    await expect.poll(() => host.messages).toEqual([{ messageId: 'closePersonalLoansFlow', params: null }])
  })

  test('with an unknown name show the placeholder, and can be closed', async () => {
    const host = await openModule({ route: pockets })
    await expect.element(page.getByText('Tus bolsillos')).toBeVisible()
    await host.navigateTo('unknown/page')
    await expect.element(page.getByText('Welcome to Pay Quillmore')).toBeVisible()
    host.back()
    await expect.element(page.getByText('Tus bolsillos')).toBeVisible()
    expect(host.messages).toEqual([])
  })

  test('with an invalid argument show an error view with an exit, and don’t affect other pages', async () => {
    const host = await openModule({ route: pockets })
    await expect.element(page.getByText('Tus bolsillos')).toBeVisible()
    expect(await host.navigateTo('pockets/wall', { args: 'a text' })).toEqual({ result: null })
    await page.getByRole('alert').getByRole('button', { name: 'Salir' }).click()
    await expect.element(page.getByText('Tus bolsillos').last()).toBeVisible()
  })

  test('show an error view with a retry if the translations don’t arrive', async () => {
    const host = await openModule({ route: pockets })
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
    onTestFinished(() => void vi.useRealTimers())
    host.holdNext('getTranslationsMethod')
    await page.getByRole('button', { name: /Viaje a Oaxaca/ }).click()
    await vi.advanceTimersByTimeAsync(16_000)
    await page.getByRole('button', { name: 'Reintentar' }).click()
    await expect.element(page.getByText('Últimos movimientos')).toBeVisible()
  })

  test('are replaced or closed when the host requests it', async () => {
    const host = await openModule({ route: '/' })
    await host.navigateTo(pockets)
    await host.navigateTo('unknown/page', { replace: true })
    await expect.element(page.getByText('Welcome to Pay Quillmore').last()).toBeVisible()
    await host.navigateTo(pockets, { clearStack: true })
    await expect.element(page.getByText('Tus bolsillos')).toBeVisible()
    expect(document.body.textContent).not.toContain('Welcome')
  })
})
