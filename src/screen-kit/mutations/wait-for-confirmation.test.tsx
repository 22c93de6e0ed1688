import { describe, expect, test } from 'vitest'
import { openModule } from '../../../dev-host/testing/open-module'
import { delay } from '../../host-bridge/call-host'
import { RealtimeRequest } from '../../host-bridge/host-calls'
import { record, string } from '../../records'
import { UnconfirmedError } from './mutation-errors'
import { waitForConfirmation } from './wait-for-confirmation'

class Status extends record('Status', { state: string, id: string }) {}
const topic = new RealtimeRequest({ channelName: 'outcome', path: 'any/1' })
const mutation = { isAccepted: false, isShownOnOtherPage: false }
const success = { state: 'SUCCESS', id: '1' }

async function startModule() {
  const host = await openModule({ route: '/', realtime: 'silent' })
  await expect.poll(() => host.isReady).toBe(true)
  return host
}

/** Calls `waitForConfirmation`, and then publishes the events. */
async function waitDuring(events: readonly (object | string)[], skipInvalid = false) {
  const host = await startModule()
  const status = waitForConfirmation(topic, Status, mutation, { timeout: 400, skipInvalid })
  status.catch(() => {}) // prevents an unhandled rejection before the test awaits the promise
  await delay(100)
  for (const event of events) host.streams.emit(topic.channelName, event)
  return { status }
}

describe('waitForConfirmation', () => {
  test.each([
    ['the first final status', [{ state: 'PENDING' }, success], false, success],
    ['the first valid status, if invalid ones are skipped', [{ state: 'SUCCESS' }, success], true, success],
  ])('returns %s', async (_, events, skipInvalid, expected) => {
    const { status } = await waitDuring(events, skipInvalid)
    expect((await status).toJSON()).toEqual(expected)
  })

  test.each([
    ['after the timeout', [{ state: 'PENDING' }]],
    ['when the host closes the topic', [{ state: 'CONNECTION_CLOSED' }]],
  ])('rejects with an `UnconfirmedError` %s', async (_, events) => {
    const { status } = await waitDuring(events)
    await expect(status).rejects.toThrow(UnconfirmedError)
  })

  test.each([
    ['isn’t JSON', 'SUCCESS', true],
    ['doesn’t match the schema', { state: 'SUCCESS' }, false],
  ])('rejects if an event %s', async (_, event, skipInvalid) => {
    const { status } = await waitDuring([event, success], skipInvalid)
    await expect(status).rejects.toThrow()
  })

  test('restarts the idle timeout with each event', async () => {
    const host = await startModule()
    const status = waitForConfirmation(topic, Status, mutation, {
      idleTimeout: 400,
      isFinal: ({ id }) => id !== '0',
    })
    for (const event of [{ state: 'PENDING' }, { state: 'SUCCESS', id: '0' }, { state: 'PENDING' }, success]) {
      await delay(250)
      host.streams.emit(topic.channelName, event)
    }
    expect((await status).id).toBe('1')
    await expect(waitForConfirmation(topic, Status, mutation, { idleTimeout: 100 })).rejects.toThrow(UnconfirmedError)
  })
})
