import { beforeEach, describe, expect, onTestFinished, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import type { DevelopmentHost } from '../../../dev-host/host/development-host'
import { openModule } from '../../../dev-host/testing/open-module'
import { cacheDirectory } from '../../host-bridge/device'
import { files } from '../../host-bridge/files'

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
const asked = (host: DevelopmentHost) => host.requests.filter(({ path }) => path.endsWith(views))

/** Last time, for somebody in some country. */
async function seeHome(settings: { country: string; person?: 'sofia' | 'andres' }, content?: readonly object[]) {
  const host = await openModule(settings, host => replyWith(host, 'Last time', content))
  await expect.element(titled('Last time')).toBeVisible()
  const file = settings.country === 'MX' ? mexican : generic
  await expect.poll(async () => files.read(`${await cacheDirectory()}/${file}.html`)).toBeDefined()
  return host
}

const generic = 'pay_quillmore/home/home_3.0.2'
const mexican = 'pay_quillmore/home_mx/home_3.0.2'

describe('The pay home', () => {
  beforeEach(async () => {
    await openModule({ route: '/' })
    for (const file of [generic, mexican])
      for (const kind of ['', '.html']) await files.delete(`${await cacheDirectory()}/${file}${kind}`)
  })

  test.each([
    { country: 'MX', api: 'homeMx', file: mexican },
    { country: 'CO', api: 'zeltoPay', file: generic },
  ])('of $country is shown as it was last seen, and then renewed', async ({ country, api, file }) => {
    await seeHome({ country })
    expect((await files.read(`${await cacheDirectory()}/${file}`))?.content).toBe(home('Last time'))

    let answer = () => {}
    const host = await openModule({ country }, host => {
      answer = host.holdNext(views)
    })
    await expect.element(titled('Last time')).toBeVisible()
    answer()
    await expect.element(titled('Hola')).toBeVisible()
    await expect.element(notice()).not.toBeInTheDocument()
    expect(asked(host)).toEqual([
      {
        requestMethod: 'get',
        requestApi: api,
        path: 'mobile-api/home/views',
        body: {},
        extraHeader: { 'Mobile-API-Version': '3.0.2' },
      },
    ])
  })

  test('shows what it looked like last time before it can be drawn', async () => {
    const looks = watchLooks()
    await seeHome({ country: 'CO' })
    expect([...looks]).toEqual([])
    await openModule({ country: 'CO' }, host => host.failNext(views))
    await expect.element(titled('Last time')).toBeVisible()
    expect([...looks]).toEqual(['Last time'])
  })

  test('can be used as it was last time, and tells that it is seen once it is today’s', async () => {
    const seen = [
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
    const told = (host: DevelopmentHost) => host.events.map(({ event }) => event)
    await seeHome({ country: 'CO' }, seen)
    const host = await openModule({ country: 'CO' }, host => host.failNext(views))
    await expect.element(titled('Last time')).toBeVisible()
    expect(told(host)).toEqual([])
    await page.getByRole('button', { name: 'Pagar' }).click()
    await expect.poll(() => host.requests.filter(({ path }) => path === 'pay')).toHaveLength(1)
    replyWith(host, 'Today', seen)
    await page.getByRole('button', { name: 'Actualizar' }).click()
    await expect.element(titled('Today')).toBeVisible()
    await expect.poll(() => told(host)).toEqual(['seen'])
  })

  test('lets nothing run that has got into that look', async () => {
    const looks = watchLooks()
    await seeHome({ country: 'CO' })
    const path = `${await cacheDirectory()}/${generic}.html`
    const look = await files.read(path)
    const picture = '<img src="data:," onerror="document.body.dataset.ran = true">'
    await files.write(path, picture + look?.content, look?.note)
    await openModule({ country: 'CO' }, host => host.failNext(views))
    await expect.element(titled('Last time')).toBeVisible()
    expect([...looks]).toEqual(['Last time'])
    expect(document.body.dataset.ran).toBeUndefined()
  })

  test('keeps no look in which somebody has typed', async () => {
    const host = await openModule({ country: 'CO' }, host => replyWith(host, 'Now', [field('Name')]))
    await userEvent.type(page.getByLabelText('Name'), 'Ana')
    replyWith(host, 'Then', [field('Name')])
    await host.pushMessage('reloadSdui')
    await expect.element(titled('Then')).toBeVisible()
    await new Promise(resolve => setTimeout(resolve, 1000))
    expect((await files.read(`${await cacheDirectory()}/${generic}.html`))?.content ?? '').not.toContain('Then')
  })

  test('leaves styles that fail to the code that draws', async () => {
    const looks = watchLooks('blob:none')
    await seeHome({ country: 'CO' })
    await openModule({ country: 'CO' }, host => host.failNext(views))
    await expect.element(titled('Last time')).toBeVisible()
    expect([...looks]).toEqual([])
  })

  test.each([
    ['another user', { country: 'CO', person: 'sofia' }],
    ['another country', { country: 'BR', person: 'andres' }],
    ['a host that wants none', { country: 'CO', treatments: { pay_sdui_cache_flush_feature_flag: 'true' } }],
  ] as const)('is not shown as it was last time to %s', async (_, settings) => {
    const looks = watchLooks()
    await seeHome({ country: 'CO', person: 'andres' })
    await openModule(settings, host => host.failNext(views))
    await expect.element(page.getByRole('alert')).toBeVisible()
    await expect.element(titled('Last time')).not.toBeInTheDocument()
    expect([...looks]).toEqual([])
  })

  test('is kept for whom it was asked for, also when somebody else signs in meanwhile', async () => {
    const host = await seeHome({ country: 'CO', person: 'andres' })
    host.change({ person: 'sofia' })
    replyWith(host, 'Sofía’s')
    host.pushMessage('reloadSdui')
    await expect.element(titled('Sofía’s')).toBeVisible()
    const saved = async () => (await files.read(`${await cacheDirectory()}/${generic}`))?.content
    await expect.poll(saved).toContain('Sofía')
    await openModule({ country: 'CO', person: 'andres' }, host => host.failNext(views))
    await expect.element(page.getByRole('alert')).toBeVisible()
    await expect.element(titled('Sofía’s')).not.toBeInTheDocument()
  })

  test('says how old it is when it can’t be renewed, and tries again', async () => {
    await seeHome({ country: 'MX' })
    const host = await openModule({ country: 'MX' }, host => host.failNext(views))
    await expect.element(notice()).toBeVisible()
    await expect.element(titled('Last time')).toBeVisible()

    replyWith(host, 'Now')
    await page.getByRole('button', { name: 'Actualizar' }).click()
    await expect.element(titled('Now')).toBeVisible()
    await expect.element(notice()).not.toBeInTheDocument()
  })

  test('that nobody has seen before offers a retry and a way out', async () => {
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
    ['the host says so', (host: DevelopmentHost) => host.pushMessage('reloadSdui')],
    ['the user pulls it down', () => pullDown(titled('Now').element())],
  ])('is asked for anew when %s, and stays meanwhile', async (_, reload) => {
    const host = await openModule({ country: 'MX' }, host => replyWith(host, 'Now'))
    await expect.element(titled('Now')).toBeVisible()
    await host.pushMessage('updateSlots')
    const answer = host.holdNext(views)
    reload(host)
    await expect.element(page.getByRole('progressbar', { name: 'Cargando' })).toBeVisible()
    await expect.element(titled('Now')).toBeVisible()
    answer()
    await expect.element(titled('Hola')).toBeVisible()
    expect(asked(host)).toHaveLength(2)
  })

  test('is asked for again when the host says so before the first answer', async () => {
    let answer = () => {}
    const host = await openModule({ country: 'MX' }, host => {
      replyWith(host, 'Before')
      answer = host.holdNext(views)
    })
    await expect.poll(() => asked(host)).toHaveLength(1)
    await host.pushMessage('reloadSdui')
    answer()
    await expect.element(titled('Hola')).toBeVisible()
    expect(asked(host)).toHaveLength(2)
  })

  test('is asked for again when something is ordered before it has come', async () => {
    const pay = { action: { type: 'http-request', data: { path: 'pay', method: 'POST' } } }
    await seeHome({ country: 'CO' }, [
      { type: 'CellComponent', id: 'pay', attributes: { title_text: 'Pagar' }, events: [pay] },
    ])
    const host = await openModule({ country: 'CO' }, host => {
      host.holdNext(views)
    })
    await expect.element(titled('Last time')).toBeVisible()
    host.replyNext('pay', JSON.stringify({ requestResultType: 'success', result: '{}' }))
    await page.getByRole('button', { name: 'Pagar' }).click()
    await expect.element(titled('Hola')).toBeVisible()
    expect(asked(host)).toHaveLength(2)
  })

  test('leaves the user typing where a field appears above when it is renewed', async () => {
    const host = await openModule({ country: 'MX' }, host => replyWith(host, 'Now', [field('Name')]))
    await userEvent.type(page.getByLabelText('Name'), 'An')
    replyWith(host, 'Then', [field('City'), field('Name')])
    await host.pushMessage('reloadSdui')
    await expect.element(page.getByLabelText('City')).toBeVisible()
    await userEvent.keyboard('a')
    await expect.element(page.getByLabelText('Name')).toHaveValue('Ana')
  })

  test('floats the support chat while the host wants it', async () => {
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

/** The titles of what stands on the page before the module is drawn. It needs the styles that a built page names. */
function watchLooks(href = 'data:text/css,i{}') {
  const styles = document.createElement('link')
  Object.assign(styles, { rel: 'preload', as: 'style', href })
  document.head.append(styles)
  const titles = new Set<string | null | undefined>()
  const watch = new MutationObserver(() => {
    const look = document.querySelector('[inert]')
    if (look) titles.add(look.querySelector('h1, h2')?.textContent)
  })
  watch.observe(document.body, { childList: true, subtree: true })
  onTestFinished(() => {
    watch.disconnect()
    styles.remove()
  })
  return titles
}

function pullDown(target: Element) {
  const finger = (clientY: number) => [new Touch({ identifier: 1, target, clientY })]
  const send = (type: string, touches: Touch[] = []) =>
    target.dispatchEvent(new TouchEvent(type, { touches, bubbles: true }))
  send('touchstart', finger(100))
  send('touchmove', finger(300))
  send('touchend')
}
