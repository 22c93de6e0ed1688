import { describe, expect, test } from 'vitest'
import protocol from '../../HOST-PROTOCOL.md?raw'
import { countryCodes } from '../../src/host-bridge/country'
import { pushedMessageIds } from '../../src/host-bridge/host-messages'
import { RequestApi } from '../../src/host-bridge/host-request'
import type { HostPort } from '../../src/host-bridge/port'
import { sentMessageIds } from '../../src/host-bridge/sent-message-ids'
import { notifications } from '../backend/notifications'
import { pockets } from '../backend/pockets'
import { DevelopmentHost } from './development-host'
import { hostMethods } from './host-calls'

const preferences = {
  requestMethod: 'get',
  requestApi: 'zeltoPay',
  path: 'notification/api/v2/co/device/preferences/user',
  body: {},
  extraHeader: {},
}

test('HOST-PROTOCOL.md names every call, message to the module, backend service and country', () => {
  const names = [...hostMethods, ...pushedMessageIds, ...RequestApi.jsonValues, ...countryCodes]
  expect(names.filter(name => !protocol.includes(`\`${name}\``))).toEqual([])
})

test('HOST-PROTOCOL.md explains exactly the messages that the module sends', () => {
  const section = protocol.match(/^## Messages to the host$.*?(?=^## )/ms)?.[0] ?? ''
  const firstColumn = Array.from(section.matchAll(/^\|.*?\|/gm)).join()
  const explainedIds = Array.from(firstColumn.matchAll(/`(\w+)`/g), ([, id]) => id)
  expect(new Set(explainedIds)).toEqual(new Set(sentMessageIds))
})

describe('development host', () => {
  test.each([
    ['a string', 'settings', 'getCurrentCountryMethod', null, { result: 'CO' }],
    ['a boolean', 'device', 'getLocationStatusMethod', null, { result: true }],
    ['nothing', 'notification', 'showLoadingMethod', null, { result: null }],
    [
      'the known translations, without unknown ids',
      'i18n',
      'getTranslationsMethod',
      { translationArgs: '{"translationIds":["pay_accountbasics_pockets_retry_error_main_button","nowhere"]}' },
      { result: '{"translations":{"pay_accountbasics_pockets_retry_error_main_button":"Reintentar"}}' },
    ],
    ['an error for an unknown method', 'device', 'flyMethod', null, { error: { code: 'error' } }],
    ['an error for a missing argument', 'device', 'shareToMethod', { wrong: '{}' }, { error: { code: 'error' } }],
  ])('replies to a call with %s', async (_, channel, method, argument, reply) => {
    const module = connectModule(new DevelopmentHost({ country: 'CO' }))
    expect(await module.call(channel, method, argument)).toMatchObject(reply)
  })

  test('opens the start route when the module is ready, opens other routes on top, and closes the module on request', async () => {
    const host = new DevelopmentHost({ country: 'MX' })
    const module = connectModule(host)
    await module.call('router', 'reportChannelIsReadyMethod')
    await module.message('goToGiftCard')
    expect(module.opened).toEqual([
      { path: 'home_mx/main', replace: false, clearStack: true },
      { path: 'gift_cards_mx/home', replace: false, clearStack: false },
    ])
    await module.message('notifyResult') // closes only the gift cards, so the home page is visible again
    expect(host.isModuleHidden).toBe(false)
    await module.message('goBack')
    expect(host.isModuleHidden).toBe(true)
  })

  test('asks for the password before it opens a protected screen', async () => {
    const host = new DevelopmentHost({ interactive: true })
    const module = connectModule(host)
    const titles = () => host.screen.overlays.map(({ title }) => title)
    for (const [choice, next] of [
      ['Cancel', []],
      ['Confirm', ['The super-app']],
    ] as const) {
      await module.message('changePin', '{"contract_code":"C-1","validate_password":true}')
      expect(titles()).toEqual(['Enter your password to continue'])
      host.screen.overlays[0]?.choose(choice)
      await expect.poll(titles).toEqual(next)
    }
  })

  test('saves the changes of a request, but not for other hosts', async () => {
    const host = new DevelopmentHost()
    const module = connectModule(host)
    await module.request({ ...preferences, requestMethod: 'put', body: { id: 'none' } })
    const { options } = JSON.parse((await module.request(preferences)).result)
    expect(options.map((option: { enabled: boolean }) => option.enabled)).toEqual([false, false, true])
    expect(new DevelopmentHost().data(notifications).options[0]?.enabled).toBe(true)
  })

  test('executes a request with the same idempotency key only once, unless it was rejected', async () => {
    const host = new DevelopmentHost()
    const module = connectModule(host)
    const topUp = (amount: number) =>
      module.request({
        requestMethod: 'post',
        requestApi: 'zeltoPay',
        path: 'banking-accounts/account-pocket/device/MX/pocket/transaction/freeze',
        body: { pocket_id: 'PCK-1', amount, traceability_id: 'T-1' },
        extraHeader: {},
      })
    const { available } = host.data(pockets)
    expect(await topUp(available + 1)).toMatchObject({ requestResultType: 'error' })
    const response = await topUp(50)
    expect(response).toMatchObject({ requestResultType: 'success' })
    expect(await topUp(50)).toEqual(response)
    expect(await topUp(60)).toEqual({ message: expect.stringContaining('T-1'), requestResultType: 'error' })
    expect(host.data(pockets).available).toBe(available - 50)
  })

  test('has an account for each country, in its currency', () => {
    const host = new DevelopmentHost()
    host.data(pockets).available -= 450.75
    host.changeSettings({ country: 'CO' })
    expect(host.data(pockets).available).toBe(3_690_150)
    host.changeSettings({ country: 'MX' })
    expect(host.data(pockets).available).toBe(18_000)
  })

  test('changes the reply to the next matching call only', async () => {
    const host = new DevelopmentHost()
    const module = connectModule(host)
    host.failNext('preferences/user', 'Later')
    host.failNext('getUserMethod')
    host.replyNext('getCurrentCountryMethod', 7)
    const release = host.holdNext('getCacheDirectoryMethod')

    expect(await module.request(preferences)).toEqual({ message: 'Later', requestResultType: 'error' })
    expect(await module.request(preferences)).toMatchObject({ requestResultType: 'success' })
    expect(await module.call('user', 'getUserMethod')).toHaveProperty('error')
    expect(await module.call('user', 'getUserMethod')).toHaveProperty('result')
    expect(await module.call('settings', 'getCurrentCountryMethod')).toEqual({ id: expect.anything(), result: 7 })

    const held = module.call('device', 'getCacheDirectoryMethod')
    const first = await Promise.race([held, module.call('device', 'getLocationStatusMethod')])
    expect(first).toMatchObject({ result: true })
    release()
    expect(await held).toHaveProperty('result')
  })

  test.each([
    ['sends no events', 'silent', ['{"state":"CONNECTION_CLOSED"}', 'end']],
    ['ends immediately', 'ends', ['end']],
    ['fails', 'fails', ['error']],
  ] as const)('simulates a realtime stream that %s', async (_, realtime, expected) => {
    const module = connectModule(new DevelopmentHost({ realtime }))
    await module.call('realtime', 'makeRealtimeMethod', {
      realtimeArgs: JSON.stringify({ channelName: 'c', path: 'any', jsonArgs: null, timeout: 5 }),
    })
    module.send({ listen: 'c' })
    await expect.poll(() => module.receivedEvents).toEqual(expected)
  })
})

/** A minimal module that implements the host protocol without the code in `src/`. */
function connectModule(host: DevelopmentHost) {
  const port: HostPort = host.openPort()
  const send = (message: object) => port.postMessage(JSON.stringify(message))
  const pendingCalls = new Map<number, (reply: HostMessage) => void>()
  const opened: object[] = []
  const receivedEvents: string[] = []

  port.onmessage = ({ data }) => {
    const message: HostMessage = JSON.parse(data)
    if (message.events) receivedEvents.push(message.event ?? (message.error ? 'error' : 'end'))
    else if (message.method) {
      opened.push(JSON.parse(message.arguments ?? '{}'))
      send({ id: message.id, result: null })
    } else pendingCalls.get(Number(message.id))?.(message)
  }

  const call = (channel: string, method: string, argument: object | null = null) =>
    new Promise<HostMessage>(resolve => {
      const id = pendingCalls.size + 1
      pendingCalls.set(id, resolve)
      send({ id, channel: `com.zelto.payapp/${channel}`, method, arguments: argument })
    })

  return {
    opened,
    receivedEvents,
    send,
    call,
    message: (messageId: string, params: string | null = null) =>
      call('router', 'customMessageMethod', { customMessageArgs: JSON.stringify({ messageId, params }) }),
    request: async (request: object) =>
      JSON.parse((await call('network', 'makeRequestMethod', { requestArgs: JSON.stringify(request) })).result ?? ''),
  }
}

interface HostMessage {
  readonly id?: number | string
  readonly result?: string
  readonly error?: object
  readonly method?: string
  readonly arguments?: string
  readonly events?: string
  readonly event?: string
}
