import { describe, expect, test } from 'vitest'
import { openModule } from '../../../dev-host/testing/open-module'
import { after } from '../../host-bridge/call-host'
import { RealtimeRequest } from '../../host-bridge/host-calls'
import { record, text } from '../../records'
import { openFromHost, topPage } from '../navigation/navigator'
import type { Page } from '../navigation/page'
import { confirmedBy } from './confirmed-by'
import { Order, UnconfirmedError } from './order'

class Status extends record('Status', { state: text, id: text }) {}
const topic = new RealtimeRequest({ channelName: 'outcome', path: 'any/1' })
const success = { state: 'SUCCESS', id: '1' }

const orderOn = (page: Page) => new Order<unknown>(page, {})

async function openPage() {
  const host = await openModule({ route: '/', realtime: 'silent' })
  await expect.poll(() => host.isReady).toBe(true)
  const page = topPage()
  if (!page) throw new Error('No page is open')
  return { host, page }
}

/** Waits on the top page while the host sends these events. */
async function outcomeOf(events: readonly (object | string)[], skipUnreadable = false) {
  const { host, page } = await openPage()
  const outcome = confirmedBy(topic, Status, orderOn(page), { patience: 400, skipUnreadable })
  outcome.catch(() => {}) // until it is expected below
  await after(100)
  for (const event of events) host.streams.emit(topic.channelName, event)
  return { outcome }
}

describe('What a realtime topic says about an accepted request', () => {
  test.each([
    ['the final status, not that it is pending', [{ state: 'PENDING' }, success], false, success],
    ['the first readable one, where others are passed over', [{ state: 'SUCCESS' }, success], true, success],
  ])('is %s', async (_, events, skipUnreadable, expected) => {
    const { outcome } = await outcomeOf(events, skipUnreadable)
    expect((await outcome).toJSON()).toEqual(expected)
  })

  test.each([
    ['after a while', [{ state: 'PENDING' }]],
    ['when the host gives up', [{ state: 'CONNECTION_CLOSED' }]],
  ])('is that nobody knows, %s', async (_, events) => {
    const { outcome } = await outcomeOf(events)
    await expect(outcome).rejects.toThrow(UnconfirmedError)
  })

  test.each([
    ['is no JSON', 'SUCCESS', true],
    ['has another form', { state: 'SUCCESS' }, false],
  ])('is a failure when it %s', async (_, event, skipUnreadable) => {
    const { outcome } = await outcomeOf([event, success], skipUnreadable)
    await expect(outcome).rejects.toThrow()
  })

  test('is waited for as long as there are signs of life, and then a while', async () => {
    const { host, page } = await openPage()
    const outcome = confirmedBy(topic, Status, orderOn(page), { silence: 400, isEnd: ({ id }) => id !== '0' })
    for (const event of [{ state: 'PENDING' }, { state: 'SUCCESS', id: '0' }, { state: 'PENDING' }, success]) {
      await after(250)
      host.streams.emit(topic.channelName, event)
    }
    expect((await outcome).id).toBe('1')
    await expect(confirmedBy(topic, Status, orderOn(page), { silence: 100 })).rejects.toThrow(UnconfirmedError)
  })

  test('is no longer waited for when the page is left', async () => {
    const { outcome } = await outcomeOf([])
    openFromHost('/', { clearStack: true })
    await expect(outcome).rejects.toThrow(UnconfirmedError)
  })
})
