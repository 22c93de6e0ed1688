import { describe, expect, test } from 'vitest'
import protocol from '../../HOST-PROTOCOL.md?raw'
import { countryCodes } from '../../src/host-bridge/country'
import { pushedMessageIds } from '../../src/host-bridge/host-messages'
import type { HostPort } from '../../src/host-bridge/port'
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

test('Who writes a host reads in HOST-PROTOCOL.md of every call, every message to the module and every country', () => {
  expect([...hostMethods, ...pushedMessageIds, ...countryCodes].filter(name => !protocol.includes(name))).toEqual([])
})

describe('The development host', () => {
  test.each([
    ['a text', 'settings', 'getCurrentCountryMethod', null, { result: 'CO' }],
    ['a boolean', 'device', 'getLocationStatusMethod', null, { result: true }],
    ['nothing', 'notification', 'showLoadingMethod', null, { result: null }],
    [
      'a translation, and leaves out what it does not know',
      'i18n',
      'getTranslationsMethod',
      { translationArgs: '{"translationIds":["pay_accountbasics_pockets_retry_error_main_button","nowhere"]}' },
      { result: '{"translations":{"pay_accountbasics_pockets_retry_error_main_button":"Reintentar"}}' },
    ],
    ['an error for an unknown method', 'device', 'flyMethod', null, { error: { code: 'error' } }],
    ['an error for a missing argument', 'device', 'shareToMethod', { wrong: '{}' }, { error: { code: 'error' } }],
  ])('answers a call with %s', async (_, channel, method, argument, answer) => {
    const module = moduleOn(new DevelopmentHost({ country: 'CO' }))
    expect(await module.call(channel, method, argument)).toMatchObject(answer)
  })

  test('opens the start route once the module is ready, other parts above it, and takes over when the module is left', async () => {
    const host = new DevelopmentHost({ country: 'MX' })
    const module = moduleOn(host)
    await module.call('router', 'reportChannelIsReadyMethod')
    await module.message('goToGiftCard')
    expect(module.opened).toEqual([
      { path: 'home_mx/main', replace: false, clearStack: true },
      { path: 'gift_cards_mx/home', replace: false, clearStack: false },
    ])
    await module.message('notifyResult') // by now, the module shows its home again
    expect(host.isAway).toBe(false)
    await module.message('goBack')
    expect(host.isAway).toBe(true)
  })

  test('keeps what a request changes, for this host alone', async () => {
    const host = new DevelopmentHost()
    const module = moduleOn(host)
    await module.request({ ...preferences, requestMethod: 'put', body: { id: 'none' } })
    const { options } = JSON.parse((await module.request(preferences)).result)
    expect(options.map((option: { enabled: boolean }) => option.enabled)).toEqual([false, false, true])
    expect(new DevelopmentHost().data(notifications).options[0]?.enabled).toBe(true)
  })

  test('holds an account for each country, in its money', () => {
    const host = new DevelopmentHost()
    host.data(pockets).available -= 450.75
    host.change({ country: 'CO' })
    expect(host.data(pockets).available).toBe(3_690_150)
    host.change({ country: 'MX' })
    expect(host.data(pockets).available).toBe(18_000)
  })

  test('spoils exactly the next call that was named', async () => {
    const host = new DevelopmentHost()
    const module = moduleOn(host)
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
    ['silent', ['{"state":"CONNECTION_CLOSED"}', 'end']],
    ['ends', ['end']],
    ['fails', ['error']],
  ] as const)('plays a realtime stream that is or %s', async (realtime, expected) => {
    const module = moduleOn(new DevelopmentHost({ realtime }))
    await module.call('realtime', 'makeRealtimeMethod', {
      realtimeArgs: JSON.stringify({ channelName: 'c', path: 'any', jsonArgs: null, timeout: 5 }),
    })
    module.send({ listen: 'c' })
    await expect.poll(() => module.heard).toEqual(expected)
  })
})

/** A module of a few lines, which follows the protocol by itself. */
function moduleOn(host: DevelopmentHost) {
  const port: HostPort = host.openPort()
  const send = (message: object) => port.postMessage(JSON.stringify(message))
  const waiting = new Map<number, (answer: HostMessage) => void>()
  const opened: object[] = []
  const heard: string[] = []

  port.onmessage = ({ data }) => {
    const message: HostMessage = JSON.parse(data)
    if (message.events) heard.push(message.event ?? (message.error ? 'error' : 'end'))
    else if (message.method) {
      opened.push(JSON.parse(message.arguments ?? '{}'))
      send({ id: message.id, result: null })
    } else waiting.get(Number(message.id))?.(message)
  }

  const call = (channel: string, method: string, argument: object | null = null) =>
    new Promise<HostMessage>(resolve => {
      const id = waiting.size + 1
      waiting.set(id, resolve)
      send({ id, channel: `com.zelto.payapp/${channel}`, method, arguments: argument })
    })

  return {
    opened,
    heard,
    send,
    call,
    message: (messageId: string) =>
      call('router', 'customMessageMethod', { customMessageArgs: JSON.stringify({ messageId, params: null }) }),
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
