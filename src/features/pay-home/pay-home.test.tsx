import { beforeEach, describe, expect, onTestFinished, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import type { DevelopmentHost } from '../../../dev-host/host/development-host'
import people from '../../../dev-host/host/people.json'
import { openModule, tapTwice } from '../../../dev-host/testing/open-module'
import { pullDown } from '../../../dev-host/testing/pull-down'
import { delay } from '../../host-bridge/call-host'
import { cacheDirectory } from '../../host-bridge/device'
import { files } from '../../host-bridge/files'
import { cell } from '../../sdui/testing/open-page'

const views = 'home/views'
const home = (title: string, content: readonly object[] = []) =>
  JSON.stringify({
    type: 'ContainerComponent',
    id: 'home',
    style: { name: 'whiteContainer' },
    attributes: {},
    toolbar: { type: 'ToolbarComponent', id: 'bar', style: { name: 'lightToolbarStyle' }, attributes: { title } },
    content,
  })
const replyWith = (host: DevelopmentHost, title: string, content?: readonly object[]) =>
  host.replyNext(views, JSON.stringify({ result: home(title, content), requestResultType: 'success' }))

const field = (id: string) => ({
  type: 'TextAmountInputComponent',
  id,
  attributes: { form_id: 'f', text_attributes: { hint: id, text_input_validator: {} } },
})

const titled = (name: string) => page.getByRole('heading', { name })
const notice = () => page.getByText('Tu información no está al día')
const homeRequests = (host: DevelopmentHost) => host.requests.filter(({ path }) => path.endsWith(views))

/** Opens a home page titled "Last time", and waits until it is saved for the next start. */
async function saveHome(settings: { country: string; person?: 'sofia' | 'andres' }, content?: readonly object[]) {
  const host = await openModule(settings, host => replyWith(host, 'Last time', content))
  await expect.element(titled('Last time')).toBeVisible()
  const file = settings.country === 'MX' ? mexican : generic
  await expect.poll(async () => files.read(`${await cacheDirectory()}/${file}.html`)).toBeDefined()
  return host
}

const generic = 'pay_quillmore/home/home_3.0.2'
const mexican = 'pay_quillmore/home_mx/home_3.0.2'

describe('pay home', () => {
  beforeEach(async () => {
    await openModule({ route: '/' })
    for (const file of [generic, mexican])
      for (const kind of ['', '.html']) await files.delete(`${await cacheDirectory()}/${file}${kind}`)
  })

  test.each([
    { country: 'MX', api: 'homeMx', file: mexican },
    { country: 'CO', api: 'zeltoPay', file: generic },
  ])('shows the cached home page until the new one has loaded, in $country', async ({ country, api, file }) => {
    await saveHome({ country })
    expect((await files.read(`${await cacheDirectory()}/${file}`))?.content).toBe(home('Last time'))

    let respond = () => {}
    const host = await openModule({ country }, host => {
      respond = host.holdNext(views)
    })
    await expect.element(titled('Last time')).toBeVisible()
    respond()
    await expect.element(titled('Hola')).toBeVisible()
    await expect.element(notice()).not.toBeInTheDocument()
    expect(homeRequests(host)).toEqual([
      {
        requestMethod: 'get',
        requestApi: api,
        path: 'mobile-api/home/views',
        body: {},
        extraHeader: { 'Mobile-API-Version': '3.0.2' },
      },
    ])
  })

  test('shows the HTML snapshot until the rendering code has loaded', async () => {
    const snapshots = watchSnapshots()
    await saveHome({ country: 'CO' })
    expect([...snapshots]).toEqual([])
    await openModule({ country: 'CO' }, host => host.failNext(views))
    await expect.element(titled('Last time')).toBeVisible()
    expect([...snapshots]).toEqual(['Last time'])
  })

  test('runs actions on the cached home page, but tracks views only on the new one', async () => {
    const content = [
      {
        type: 'ContainerComponent',
        id: 'box',
        style: { name: 'whiteContainer' },
        attributes: {},
        content: [],
        events: [{ type: 'show', analytics: { name: 'seen' } }],
      },
      {
        type: 'CellComponent',
        id: 'pay',
        attributes: { title_text: 'Pagar' },
        events: [{ action: { type: 'http-request', data: { path: 'pay', method: 'POST' } } }],
      },
    ]
    const trackedEvents = (host: DevelopmentHost) => host.events.map(({ event }) => event)
    await saveHome({ country: 'CO' }, content)
    const host = await openModule({ country: 'CO' }, host => host.failNext(views))
    await expect.element(titled('Last time')).toBeVisible()
    expect(trackedEvents(host)).toEqual([])
    await page.getByRole('button', { name: 'Pagar' }).click()
    await expect.poll(() => host.requests.filter(({ path }) => path === 'pay')).toHaveLength(1)
    replyWith(host, 'Today', content)
    await page.getByRole('button', { name: 'Actualizar' }).click()
    await expect.element(titled('Today')).toBeVisible()
    await expect.poll(() => trackedEvents(host)).toEqual(['seen'])
  })

  test('removes scripts from a manipulated snapshot', async () => {
    const snapshots = watchSnapshots()
    await saveHome({ country: 'CO' })
    const path = `${await cacheDirectory()}/${generic}.html`
    const snapshot = await files.read(path)
    const maliciousImage = '<img src="data:," onerror="document.body.dataset.ran = true">'
    await files.write(path, maliciousImage + snapshot?.content, snapshot?.note)
    await openModule({ country: 'CO' }, host => host.failNext(views))
    await expect.element(titled('Last time')).toBeVisible()
    expect([...snapshots]).toEqual(['Last time'])
    expect(document.body.dataset.ran).toBeUndefined()
  })

  test('doesn’t save a snapshot after the user has typed', async () => {
    const host = await openModule({ country: 'CO' }, host => replyWith(host, 'Now', [field('Name')]))
    await userEvent.type(page.getByLabelText('Name'), 'Ana')
    replyWith(host, 'Then', [field('Name')])
    await host.pushMessage('reloadSdui')
    await expect.element(titled('Then')).toBeVisible()
    await new Promise(resolve => setTimeout(resolve, 1000))
    expect((await files.read(`${await cacheDirectory()}/${generic}.html`))?.content ?? '').not.toContain('Then')
  })

  test('shows no snapshot if the stylesheet fails to load', async () => {
    const snapshots = watchSnapshots('blob:none')
    await saveHome({ country: 'CO' })
    await openModule({ country: 'CO' }, host => host.failNext(views))
    await expect.element(titled('Last time')).toBeVisible()
    expect([...snapshots]).toEqual([])
  })

  test.each([
    ['another user', { country: 'CO', person: 'sofia' }],
    ['another country', { country: 'BR', person: 'andres' }],
    [
      'a user for whom a feature flag disables it',
      { country: 'CO', treatments: { pay_sdui_cache_flush_feature_flag: 'true' } },
    ],
  ] as const)('doesn’t show the cached home page to %s', async (_, settings) => {
    const snapshots = watchSnapshots()
    await saveHome({ country: 'CO', person: 'andres' })
    await openModule(settings, host => host.failNext(views))
    await expect.element(page.getByRole('alert')).toBeVisible()
    await expect.element(titled('Last time')).not.toBeInTheDocument()
    expect([...snapshots]).toEqual([])
  })

  test('doesn’t save the home page if the user has no ID, because the next user may have none either', async () => {
    const { id } = people.andres
    people.andres.id = ''
    onTestFinished(() => {
      people.andres.id = id
    })
    await openModule({ country: 'CO' }, host => replyWith(host, 'Last time'))
    await expect.element(titled('Last time')).toBeVisible()
    await delay(1500)
    await openModule({ country: 'CO' }, host => host.failNext(views))
    await expect.element(page.getByRole('alert')).toBeVisible()
    await expect.element(titled('Last time')).not.toBeInTheDocument()
  })

  test('saves the home page for the user who requested it, also if another user signs in', async () => {
    const host = await saveHome({ country: 'CO', person: 'andres' })
    host.changeSettings({ person: 'sofia' })
    replyWith(host, 'Sofía’s')
    host.pushMessage('reloadSdui')
    await expect.element(titled('Sofía’s')).toBeVisible()
    const saved = async () => (await files.read(`${await cacheDirectory()}/${generic}`))?.content
    await expect.poll(saved).toContain('Sofía')
    await openModule({ country: 'CO', person: 'andres' }, host => host.failNext(views))
    await expect.element(page.getByRole('alert')).toBeVisible()
    await expect.element(titled('Sofía’s')).not.toBeInTheDocument()
  })

  test('shows when the cached home page was updated if the new one fails to load, with a retry button', async () => {
    await saveHome({ country: 'MX' })
    const host = await openModule({ country: 'MX' }, host => host.failNext(views))
    await expect.element(notice()).toBeVisible()
    await expect.element(titled('Last time')).toBeVisible()

    replyWith(host, 'Now')
    await page.getByRole('button', { name: 'Actualizar' }).click()
    await expect.element(titled('Now')).toBeVisible()
    await expect.element(notice()).not.toBeInTheDocument()

    host.failNext(views)
    host.pushMessage('reloadSdui')
    await expect.element(notice()).toBeVisible()
    await expect.element(notice()).not.toBeInTheDocument() // the module repeats a failed refetch by itself
  })

  test('offers a retry and an exit if there is no cached home page and the new one fails to load', async () => {
    const host = await openModule({ country: 'MX' }, host =>
      host.replyNext(views, JSON.stringify({ result: '<html>', requestResultType: 'success' })),
    )
    await expect.element(page.getByRole('button', { name: 'Reintentar' })).toBeVisible()
    expect(host.logs.map(({ exception }) => exception)).toContain(
      'ValidationError: expected valid JSON, received a string',
    )
    replyWith(host, 'Now')
    await page.getByRole('button', { name: 'Reintentar' }).click()
    await expect.element(titled('Now')).toBeVisible()
    host.back()
    await expect.poll(() => host.messages).toEqual([{ messageId: 'goBack', params: null }])
  })

  test.each([
    ['Reintentar', 'error view', async () => {}],
    ['Actualizar', 'notice', () => saveHome({ country: 'MX' })],
  ])('a second tap on “%s” presses nothing on the home page that replaces the %s', async (name, _, prepare) => {
    await prepare()
    const host = await openModule({ country: 'MX' }, host => host.failNext(views))
    const retry = page.getByRole('button', { name })
    await expect.element(retry).toBeVisible()
    const rows = Array.from({ length: 20 }, (_, index) =>
      cell(`Pago ${index}`, { type: 'mobile-api-toast', data: { message: 'Visto' } }),
    )
    replyWith(host, 'Now', rows)
    const tapAgain = await tapTwice(retry, titled('Now'))
    await delay(1000)
    expect(host.screen.toasts).toEqual([])
    await tapAgain()
    await expect.poll(() => host.screen.toasts).toHaveLength(1)
  })

  test.each([
    ['the host requests it', (host: DevelopmentHost) => host.pushMessage('reloadSdui')],
    ['the user pulls the page down', () => pullDown(titled('Now').element())],
  ])('refetches the home page when %s, and keeps showing the current one', async (_, reload) => {
    const host = await openModule({ country: 'MX' }, host => replyWith(host, 'Now'))
    await expect.element(titled('Now')).toBeVisible()
    await host.pushMessage('updateSlots')
    const respond = host.holdNext(views)
    reload(host)
    await expect.element(page.getByRole('progressbar', { name: 'Cargando' })).toBeVisible()
    await expect.element(titled('Now')).toBeVisible()
    respond()
    await expect.element(titled('Hola')).toBeVisible()
    expect(homeRequests(host)).toHaveLength(2)
  })

  test('requests the home page again if the host asks for a reload before the first response', async () => {
    let respond = () => {}
    const host = await openModule({ country: 'MX' }, host => {
      replyWith(host, 'Before')
      respond = host.holdNext(views)
    })
    await expect.poll(() => homeRequests(host)).toHaveLength(1)
    await host.pushMessage('reloadSdui')
    respond()
    await expect.element(titled('Hola')).toBeVisible()
    expect(homeRequests(host)).toHaveLength(2)
  })

  test('requests the home page again after a mutation on the cached home page', async () => {
    const pay = { action: { type: 'http-request', data: { path: 'pay', method: 'POST' } } }
    await saveHome({ country: 'CO' }, [
      { type: 'CellComponent', id: 'pay', attributes: { title_text: 'Pagar' }, events: [pay] },
    ])
    const host = await openModule({ country: 'CO' }, host => {
      host.holdNext(views)
    })
    await expect.element(titled('Last time')).toBeVisible()
    host.replyNext('pay', JSON.stringify({ requestResultType: 'success', result: '{}' }))
    await page.getByRole('button', { name: 'Pagar' }).click()
    await expect.element(titled('Hola')).toBeVisible()
    expect(homeRequests(host)).toHaveLength(2)
  })

  test('keeps the focus in a text field when a refetch adds another field above', async () => {
    const host = await openModule({ country: 'MX' }, host => replyWith(host, 'Now', [field('Name')]))
    await userEvent.type(page.getByLabelText('Name'), 'An')
    replyWith(host, 'Then', [field('City'), field('Name')])
    await host.pushMessage('reloadSdui')
    await expect.element(page.getByLabelText('City')).toBeVisible()
    await userEvent.keyboard('a')
    await expect.element(page.getByLabelText('Name')).toHaveValue('Ana')
  })

  test('shows the support chat bubble when the host requests it', async () => {
    const host = await openModule({ country: 'CO' }, host => replyWith(host, 'Now'))
    await expect.element(titled('Now')).toBeVisible()
    const bubble = page.getByRole('button', { name: 'Chat de soporte' })
    await host.pushMessage('showSupportChatBubble')
    await bubble.click()
    expect(host.messages).toEqual([{ messageId: 'openSupportChatConversation', params: null }])
    await host.pushMessage('hideSupportChatBubble')
    await expect.element(bubble).not.toBeInTheDocument()
  })
})

/**
 * Returns a set that collects the titles of all snapshots shown from now on. Snapshots need a preloaded stylesheet, which only the built
 * page has, so one is added.
 */
function watchSnapshots(href = 'data:text/css,i{}') {
  const styles = document.createElement('link')
  Object.assign(styles, { rel: 'preload', as: 'style', href })
  document.head.append(styles)
  const titles = new Set<string | null | undefined>()
  const observer = new MutationObserver(() => {
    const snapshot = document.querySelector('[inert]')
    if (snapshot) titles.add(snapshot.querySelector('h1, h2')?.textContent)
  })
  observer.observe(document.body, { childList: true, subtree: true })
  onTestFinished(() => {
    observer.disconnect()
    styles.remove()
  })
  return titles
}
