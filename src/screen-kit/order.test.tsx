import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import people from '../../dev-host/host/people.json'
import { showOnPage } from '../../dev-host/testing/show-on-page'
import { DsButton } from '../design-system/button/ds-button'
import { after } from '../host-bridge/call-host'
import { leaveToHost } from '../host-bridge/host-messages'
import { ApiError, RequestError } from '../host-bridge/request-errors'
import { keyOf } from '../records'
import { openFromHost, returnTo, topPage } from './navigation/navigator'
import { type Signal, signal } from './navigation/signal'
import { UnconfirmedError, useOpeningOrder, useOrder } from './order'
import { orderNotes } from './order-notes'

const silence = () => new Promise<never>(() => {})
const fail = (error: Error) => () => Promise.reject(error)

test.each([
  ['the backend’s own no', fail(new ApiError('no_funds', 'Sin saldo')), false, 'refused, may be repeated'],
  ['a failed call', fail(new Error('offline')), false, 'unknown'],
  ['a failed call that does no harm twice', fail(new Error('offline')), true, 'unknown, may be repeated'],
  ['the host’s words for a failure', fail(new RequestError('Sin red')), false, 'unknown'],
  ['silence', silence, false, 'unknown'],
  ['an order that was taken and never confirmed', fail(new UnconfirmedError()), true, 'unknown'],
])('After %s it ends as it should', async (_, run, repeatable, expected) => {
  await showOnPage(<Outcome run={run} repeatable={repeatable} />)
  await expect.element(page.getByText(expected, { exact: true })).toBeVisible()
})

function Outcome({ run, repeatable }: { run: () => Promise<unknown>; repeatable: boolean }) {
  const order = useOpeningOrder(run, { repeatable, patience: 200 })
  return <p>{`${order.state}${'mayRepeat' in order && order.mayRepeat ? ', may be repeated' : ''}`}</p>
}

test('A press that returns nothing sends one order, and the next one when that has ended', async () => {
  let finish = () => {}
  const pay = vi.fn(() => new Promise<void>(resolve => (finish = resolve)))
  await showOnPage(<PayButton pay={pay} />)
  await page.getByRole('button').dblClick()
  expect(pay).toHaveBeenCalledTimes(1)
  finish()
  await page.getByRole('button').click()
  expect(pay).toHaveBeenCalledTimes(2)
})

test('Whoever has left the page orders nothing more', async () => {
  const pay = vi.fn(async () => {})
  const { page: left } = await showOnPage(<PayButton pay={pay} />)
  const button = page.getByRole('button')
  await expect.element(button).toBeVisible()
  left.end()
  await button.click()
  expect(pay).not.toHaveBeenCalled()
})

test('What ends under another page is told when the order’s own page is seen again', async () => {
  let finish = () => {}
  const pay = vi.fn(() => new Promise<void>(resolve => (finish = resolve)))
  const told = vi.fn()
  await showOnPage(<PayButton pay={pay} told={told} />)
  await page.getByRole('button').click()
  openFromHost('above', {})
  finish()
  await after(50)
  expect(told).not.toHaveBeenCalled()
  const above = topPage()
  if (above) returnTo('/', above)
  await expect.poll(() => told).toHaveBeenCalledWith('done')
})

test('After the host was asked to go back nothing is ordered, until the user presses something again', async () => {
  const pay = vi.fn(async () => {})
  let late = () => {}
  await showOnPage(<Late pay={pay} wait={new Promise<void>(resolve => (late = resolve))} />)
  await page.getByRole('button').click()
  await leaveToHost()
  late()
  await after(50)
  expect(pay).not.toHaveBeenCalled()
  await page.getByRole('button').click()
  await expect.poll(() => pay).toHaveBeenCalledTimes(1)
})

test.each([
  ['done', async () => 'moved', 1],
  ['done without effect', async () => 'declined', 0],
  ['refused', fail(new ApiError('no_funds', 'Sin saldo')), 0],
  ['unknown, and again after a while', fail(new Error('offline')), 2],
])('What an order has changed is read anew when it is %s', async (_, run, times) => {
  const reload = vi.fn()
  const changes = signal()
  onTestFinished(changes.listen(reload))
  vi.useFakeTimers({ toFake: ['setTimeout'], shouldAdvanceTime: true })
  onTestFinished(() => void vi.useRealTimers())
  const told = vi.fn()
  await showOnPage(<Moving run={run} changes={changes} told={told} />)
  await page.getByRole('button').click()
  await expect.poll(() => told).toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(4000)
  expect(reload).toHaveBeenCalledTimes(times)
})

test('While one order runs, another one is refused rather than taken for it', async () => {
  const rename = vi.fn((_: string) => silence())
  const told = vi.fn()
  await showOnPage(<Renaming rename={rename} told={told} />)
  for (const name of ['Luna', 'Sol']) await page.getByRole('button', { name }).click()
  expect(rename.mock.calls.map(([name]) => name)).toEqual(['Luna'])
  expect(told).toHaveBeenCalledWith('refused')
})

test.each([
  ['isn’t ordered again, and reads as pending', 'sofia', {}, 'unknown', 0],
  ['isn’t ordered again, and reads as it ended', 'sofia', { result: 'approved' }, 'done', 0],
  ['is ordered by somebody else all the same', 'andres', { result: 'approved' }, 'done', 1],
] as const)('What was ordered before the WebView died %s', async (_, user, end, expected, times) => {
  const note = { order: keyOf([people[user].id, 'redeem 50']), ...end }
  localStorage.setItem('ordered: redeem', JSON.stringify(note))
  onTestFinished(() => localStorage.clear())
  const run = vi.fn(async () => 'approved')
  await showOnPage(<Noted run={run} />)
  await expect.element(page.getByText(expected, { exact: true })).toBeVisible()
  expect(run).toHaveBeenCalledTimes(times)
})

test('A page that is opened twice while its order runs orders once, unless the user has confirmed anew', async () => {
  onTestFinished(() => localStorage.clear())
  const run = vi.fn(async () => 'approved')
  const place = () => orderNotes.place('redeem', 'redeem 50', run)
  expect(await Promise.all([place(), place()])).toEqual(['approved', 'approved'])
  expect(run).toHaveBeenCalledTimes(1)
  const first = place()
  orderNotes.forget('redeem')
  await Promise.all([first, place()])
  expect(run).toHaveBeenCalledTimes(3)
})

function Noted({ run }: { run: () => Promise<string> }) {
  return <p>{useOpeningOrder(run, { noted: { kind: 'redeem', order: 'redeem 50' } }).state}</p>
}

/** Orders only after something else has come. */
function Late({ pay, wait }: { pay: () => Promise<void>; wait: Promise<void> }) {
  const order = useOrder(pay)
  return <DsButton onPress={() => void wait.then(() => order.place())}>Pagar</DsButton>
}

function Renaming({ rename, told }: { rename: (name: string) => Promise<void>; told: (state: string) => void }) {
  const order = useOrder(rename)
  return ['Luna', 'Sol'].map(name => (
    <button key={name} type="button" onClick={() => order.place(name).then(({ state }) => told(state))}>
      {name}
    </button>
  ))
}

function Moving({ run, changes, told }: { run: () => Promise<string>; changes: Signal; told: () => void }) {
  const order = useOrder(run, { changes, hasChanged: result => result === 'moved' })
  return <DsButton onPress={() => order.place().then(told)}>Mover</DsButton>
}

function PayButton({ pay, told }: { pay: () => Promise<void>; told?: (state: string) => void }) {
  const order = useOrder(pay)
  return (
    <DsButton
      onPress={() => {
        order.place().then(({ state }) => told?.(state))
      }}
    >
      Pagar
    </DsButton>
  )
}
