import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { callHost, forgetSilence } from './call-host'
import { connect } from './connection'
import { hostCalls, RealtimeRequest } from './host-calls'
import { answerHost } from './host-messages'
import type { HostPort } from './port'
import { subscribe } from './realtime'

/** A host of a few lines: what it has heard, and what it says. */
let heard: { id: number; method?: string }[]
let say: (message: object | string) => void
const told = { console: '' }

beforeEach(() => {
  heard = []
  told.console = ''
  const port: HostPort = { postMessage: text => heard.push(JSON.parse(text)), onmessage: null }
  say = message => {
    const data = typeof message === 'string' ? message : JSON.stringify(message)
    port.onmessage?.(new MessageEvent('message', { data }))
  }
  for (const level of ['error', 'warn'] as const)
    vi.spyOn(console, level).mockImplementation((...parts) => {
      told.console += parts.map(part => (part instanceof Error ? part.stack : JSON.stringify(part))).join(' ')
    })
  connect(port)
})

test('what is no message of the host is ignored, and the next one is heard', async () => {
  const status = callHost(hostCalls.locationStatus, undefined)
  const { id = 0 } = heard[0] ?? {}
  for (const odd of ['no JSON', 'null', '[]', '{}', { id }, { id, error: 'a text' }, { id: 999, result: false }])
    say(odd)
  for (const odd of [{ events: 'a' }, { events: 'a', event: {} }, { events: 'unheard', event: 'a' }]) say(odd)
  say({ id, result: true })
  say({ id, result: false })
  expect(await status).toBe(true)
})

test.each(['s3cret', '{"id":"s3cret"', '{"id":4711}', '"s3cret"'])(
  'the reply %s is logged once, and nothing of what it holds',
  async result => {
    const user = callHost(hostCalls.user, undefined)
    say({ id: heard[0]?.id, result })
    await expect(user).rejects.toThrow()
    expect(heard.map(({ method }) => method)).toEqual(['getUserMethod', 'logMethod'])
    expect(told.console + JSON.stringify(heard)).not.toMatch(/s3cret|4711/)
  },
)

test('a host that was silent once isn’t waited for again until it speaks, or the module is opened again', async () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  /** How long a page waits for a user who isn't named. */
  async function wait() {
    const begin = Date.now()
    const user = callHost(hostCalls.user, undefined).catch(() => Date.now() - begin)
    await vi.runAllTimersAsync()
    return user
  }
  forgetSilence()
  expect([await wait(), await wait()]).toEqual([15_000, 500])
  say({ id: heard[0]?.id, error: { code: 'late', message: 'no' } })
  await vi.advanceTimersByTimeAsync(0)
  expect([await wait(), await wait()]).toEqual([15_000, 500])
  forgetSilence()
  expect(await wait()).toBe(15_000)
})

test.each([
  [
    'a channel that the module lacks is an error',
    'com.zelto.payapp/rooter',
    'navigateToMethod',
    { error: expect.anything() },
  ],
  ['a method of tomorrow does nothing', 'com.zelto.payapp/router', 'closeMethod', { result: null }],
])('a call to %s', (_, channel, method, answer) => {
  answerHost(() => {})
  say({ id: 'h1', channel, method, arguments: null })
  expect(heard).toEqual([{ id: 'h1', ...answer }])
})

test('an answer that was meant for the module before it was loaded anew is not taken', async () => {
  const first = callHost(hostCalls.locationStatus, undefined)
  expect(heard[0]?.id).toBeGreaterThan(0)
  const before = heard[0]?.id
  vi.resetModules()
  const { connect: connectAnew } = await import('./connection')
  const port: HostPort = { postMessage: text => heard.push(JSON.parse(text)), onmessage: null }
  connectAnew(port)
  const { callHost: callAnew } = await import('./call-host')
  callAnew(hostCalls.locationStatus, undefined)
  expect(heard.at(-1)?.id).not.toBe(before)
  connect(port)
  expect(await first).toBe(false)
})

test('a realtime channel is silent after its end, and for those who have left', async () => {
  const topic = new RealtimeRequest({ channelName: 'a', path: 'b' })
  const listener = { event: vi.fn(), error: vi.fn(), end: vi.fn() }
  subscribe(topic, listener)
  say({ id: heard[0]?.id, result: null })
  await vi.waitFor(() => expect(heard).toContainEqual({ listen: 'a' }))
  for (const what of [{ event: '1' }, { end: true }, { event: '2' }, { error: {} }, { end: true }])
    say({ events: 'a', ...what })
  expect([listener.event.mock.calls, listener.error.mock.calls, listener.end.mock.calls.length]).toEqual([
    [['1']],
    [],
    1,
  ])

  const leave = subscribe(topic, listener)
  leave()
  say({ id: heard.at(-1)?.id, error: { code: 'refused', message: 'no' } })
  await vi.waitFor(() => expect(heard.at(-1)?.method).toBe('logMethod'))
  expect(listener.error).not.toHaveBeenCalled()
})
