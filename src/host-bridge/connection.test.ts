import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { callHost, resetCircuitBreakers } from './call-host'
import { connect } from './connection'
import { hostCalls, RealtimeRequest } from './host-calls'
import { handleHostCalls } from './host-messages'
import type { HostPort } from './port'
import { subscribe } from './realtime'

/** The messages from the module to the host. */
let sent: { id: number; method?: string }[]
/** Sends a message from the host to the module. */
let receive: (message: object | string) => void
const log = { console: '' }

beforeEach(() => {
  sent = []
  log.console = ''
  const port: HostPort = { postMessage: text => sent.push(JSON.parse(text)), onmessage: null }
  receive = message => {
    const data = typeof message === 'string' ? message : JSON.stringify(message)
    port.onmessage?.(new MessageEvent('message', { data }))
  }
  for (const level of ['error', 'warn'] as const)
    vi.spyOn(console, level).mockImplementation((...parts) => {
      log.console += parts.map(part => (part instanceof Error ? part.stack : JSON.stringify(part))).join(' ')
    })
  connect(port)
})

test('ignores invalid messages of the host', async () => {
  const status = callHost(hostCalls.locationStatus, undefined)
  const { id = 0 } = sent[0] ?? {}
  for (const invalid of ['no JSON', 'null', '[]', '{}', { id }, { id, error: 'a text' }, { id: 999, result: false }])
    receive(invalid)
  for (const invalid of [{ events: 'a' }, { events: 'a', event: {} }, { events: 'unknown', event: 'a' }])
    receive(invalid)
  receive({ id, result: true })
  receive({ id, result: false })
  expect(await status).toBe(true)
})

test.each(['s3cret', '{"id":"s3cret"', '{"id":4711}', '"s3cret"'])(
  'logs the invalid reply %s once, without its values',
  async result => {
    const user = callHost(hostCalls.user, undefined)
    receive({ id: sent[0]?.id, result })
    await expect(user).rejects.toThrow()
    expect(sent.map(({ method }) => method)).toEqual(['getUserMethod', 'logMethod'])
    expect(log.console + JSON.stringify(sent)).not.toMatch(/s3cret|4711/)
  },
)

test('after a timeout, later calls time out after 500 ms until the host replies late or opens the module again', async () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  async function timeoutOfCall() {
    const startTime = Date.now()
    const user = callHost(hostCalls.user, undefined).catch(() => Date.now() - startTime)
    await vi.runAllTimersAsync()
    return user
  }
  resetCircuitBreakers()
  expect([await timeoutOfCall(), await timeoutOfCall()]).toEqual([15_000, 500])
  receive({ id: sent[0]?.id, error: { code: 'late', message: 'no' } })
  await vi.advanceTimersByTimeAsync(0)
  expect([await timeoutOfCall(), await timeoutOfCall()]).toEqual([15_000, 500])
  resetCircuitBreakers()
  expect(await timeoutOfCall()).toBe(15_000)
})

test.each([
  [
    'returns an error for an unknown channel',
    'com.zelto.payapp/rooter',
    'navigateToMethod',
    { error: expect.anything() },
  ],
  ['ignores an unknown method', 'com.zelto.payapp/router', 'closeMethod', { result: null }],
])('%s', (_, channel, method, expected) => {
  handleHostCalls(() => {})
  receive({ id: 'h1', channel, method, arguments: null })
  expect(sent).toEqual([{ id: 'h1', ...expected }])
})

test('after a page reload, ignores replies to earlier calls', async () => {
  const first = callHost(hostCalls.locationStatus, undefined)
  expect(sent[0]?.id).toBeGreaterThan(0)
  const previousId = sent[0]?.id
  vi.resetModules()
  const { connect: reconnect } = await import('./connection')
  const port: HostPort = { postMessage: text => sent.push(JSON.parse(text)), onmessage: null }
  reconnect(port)
  const { callHost: callHostAgain } = await import('./call-host')
  callHostAgain(hostCalls.locationStatus, undefined)
  expect(sent.at(-1)?.id).not.toBe(previousId)
  connect(port)
  expect(await first).toBe(false)
})

test('notifies no realtime observer after the topic has ended or the observer has unsubscribed', async () => {
  const topic = new RealtimeRequest({ channelName: 'a', path: 'b' })
  const observer = { event: vi.fn(), error: vi.fn(), end: vi.fn() }
  subscribe(topic, observer)
  receive({ id: sent[0]?.id, result: null })
  await vi.waitFor(() => expect(sent).toContainEqual({ listen: 'a' }))
  for (const message of [{ event: '1' }, { end: true }, { event: '2' }, { error: {} }, { end: true }])
    receive({ events: 'a', ...message })
  expect([observer.event.mock.calls, observer.error.mock.calls, observer.end.mock.calls.length]).toEqual([
    [['1']],
    [],
    1,
  ])

  const unsubscribe = subscribe(topic, observer)
  unsubscribe()
  receive({ id: sent.at(-1)?.id, error: { code: 'refused', message: 'no' } })
  await vi.waitFor(() => expect(sent.at(-1)?.method).toBe('logMethod'))
  expect(observer.error).not.toHaveBeenCalled()
})
