import { describe, expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { DevelopmentHost } from '../../dev-host/host/development-host'
import { openModule } from '../../dev-host/testing/open-module'
import html from '../../index.html?raw'
import { appSession } from '../host-bridge/session'
import { startModule } from './start-module'

const pockets = 'pockets/your_pockets'
const back = () => page.getByRole('button', { name: 'Volver' })

/** What the page itself shows before the module has started. */
function firstView() {
  const { head, body } = new DOMParser().parseFromString(html, 'text/html')
  document.body.replaceChildren(...head.querySelectorAll('style'), ...body.querySelectorAll('#pay'))
  return document.getElementById('pay') ?? document.body
}
const placesOf = (selector: string) =>
  [...document.querySelectorAll(selector)].map(shape => {
    const { x, y, width, height } = shape.getBoundingClientRect()
    return [x, y, width, height].map(Math.round)
  })

describe('start-up', () => {
  test('asks for the user, then the country, and only then says that routes can be opened', async () => {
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

  test('without a user says so, and starts when a retry finds one', async () => {
    const host = await openModule({ route: '/' }, host => host.failNext('getUserMethod'))
    await expect.element(page.getByRole('alert')).toBeVisible()
    expect(host.isReady).toBe(false)
    expect(host.logs).toHaveLength(1)

    await page.getByRole('button', { name: 'Reintentar' }).click()
    await expect.element(page.getByText('Welcome to Pay Quillmore')).toBeVisible()
  })

  test('can be left while the host lets it wait', async () => {
    const host = new DevelopmentHost({ route: '/' })
    const release = host.holdNext('getUserMethod')
    const started = startModule(host.openPort(), firstView())
    await expect.element(page.getByRole('progressbar')).toBeVisible()
    host.back()
    await expect.poll(() => host.messages).toEqual([{ messageId: 'goBack', params: null }])
    release()
    const close = await started
    close()
  })

  test('moves nothing when the home’s own loader follows the first view', async () => {
    const host = new DevelopmentHost({ person: 'beatriz' }) // no other test keeps her home, which would be seen at once
    const release = host.holdNext('home/views')
    const element = firstView()
    const shapes = placesOf('rect')
    const close = await startModule(host.openPort(), element)
    await expect.poll(() => placesOf('[aria-busy] [aria-hidden] [aria-hidden]')).toEqual(shapes)
    release()
    close()
  })

  test.each([
    [
      'a failing country call',
      'MX',
      (host: Awaited<ReturnType<typeof openModule>>) => host.failNext('getCurrentCountryMethod'),
    ],
    [
      'no country',
      'CO',
      (host: Awaited<ReturnType<typeof openModule>>) => host.replyNext('getCurrentCountryMethod', null),
    ],
    [
      'an unknown country',
      'CO',
      (host: Awaited<ReturnType<typeof openModule>>) => host.replyNext('getCurrentCountryMethod', 'xx'),
    ],
  ])('with %s goes on in %s', async (_, country, spoil) => {
    await openModule({ route: '/', country: 'BR' }, spoil)
    await expect.element(page.getByText('Welcome to Pay Quillmore')).toBeVisible()
    expect(appSession.country.code).toBe(country)
  })
})

describe('pages', () => {
  test('cover each other', async () => {
    await openModule({ route: pockets })
    await page.getByRole('button', { name: 'Ver más bolsillos' }).click()
    const last = page.getByRole('button', { name: /Regalos/ })
    await last.click()
    await expect.element(page.getByText('Últimos movimientos')).toBeVisible()
    await expect.element(page.getByText('Tus bolsillos')).not.toBeVisible()
  })

  test('ask the host for nothing anew when one is left for the one below', async () => {
    const host = await openModule({ route: pockets })
    await page.getByRole('button', { name: /Viaje a Oaxaca/ }).click()
    await page.getByRole('button', { name: 'Ajustes' }).click()
    const left = page.getByText('Ajustes del bolsillo')
    await expect.element(left).toBeVisible()
    const { length } = host.journal.entries
    host.back()
    await expect.element(left).not.toBeInTheDocument()
    await expect.element(page.getByText('Últimos movimientos')).toBeVisible()
    expect(host.journal.entries.slice(length).map(({ name }) => name)).toEqual(['back'])
  })

  test('are left once for a double tap, and the host hears it', async () => {
    const host = await openModule({ route: pockets })
    await back().dblClick()
    await expect.poll(() => host.messages).toEqual([{ messageId: 'goBack', params: null }])
  })

  test('that have failed ask the host to take over with each back, until it does', async () => {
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

  test('answer the system back like their own', async () => {
    const host = await openModule({ route: pockets })
    await page.getByRole('button', { name: /Viaje a Oaxaca/ }).click()
    await expect.element(page.getByText('Últimos movimientos')).toBeVisible()
    host.back()
    await expect.element(page.getByText('Tus bolsillos')).toBeVisible()
    await expect.element(page.getByRole('button', { name: /Viaje a Oaxaca/ })).toBeVisible()
    expect(host.messages).toEqual([])
  })

  test('lead back where their own back would, also while their code loads', async () => {
    const host = await openModule({ route: '/' })
    host.navigateTo('personal_loans/information')
    host.back()
    await expect.poll(() => host.messages).toEqual([{ messageId: 'closePersonalLoansFlow', params: null }])
  })

  test('of an unknown name close like all others', async () => {
    const host = await openModule({ route: pockets })
    await expect.element(page.getByText('Tus bolsillos')).toBeVisible()
    await host.navigateTo('unknown/page')
    await expect.element(page.getByText('Welcome to Pay Quillmore')).toBeVisible()
    host.back()
    await expect.element(page.getByText('Tus bolsillos')).toBeVisible()
    expect(host.messages).toEqual([])
  })

  test('opened with the wrong argument show a way out, and the rest goes on', async () => {
    const host = await openModule({ route: pockets })
    await expect.element(page.getByText('Tus bolsillos')).toBeVisible()
    expect(await host.navigateTo('pockets/wall', { args: 'a text' })).toEqual({ result: null })
    await page.getByRole('alert').getByRole('button', { name: 'Salir' }).click()
    await expect.element(page.getByText('Tus bolsillos').last()).toBeVisible()
  })

  test('whose texts never come say so, with a way out', async () => {
    const host = await openModule({ route: pockets })
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
    onTestFinished(() => void vi.useRealTimers())
    host.holdNext('getTranslationsMethod')
    await page.getByRole('button', { name: /Viaje a Oaxaca/ }).click()
    await vi.advanceTimersByTimeAsync(16_000)
    await page.getByRole('button', { name: 'Reintentar' }).click()
    await expect.element(page.getByText('Últimos movimientos')).toBeVisible()
  })

  test('are replaced, or all cleared, when the host asks for it', async () => {
    const host = await openModule({ route: '/' })
    await host.navigateTo(pockets)
    await host.navigateTo('unknown/page', { replace: true })
    await expect.element(page.getByText('Welcome to Pay Quillmore').last()).toBeVisible()
    await host.navigateTo(pockets, { clearStack: true })
    await expect.element(page.getByText('Tus bolsillos')).toBeVisible()
    expect(document.body.textContent).not.toContain('Welcome')
  })
})
