/*
 * Checks how an order ends and what follows from that: whether it may be repeated, who is told and
 * when, what is read anew, and what is remembered of it. Most tests press a button in a small
 * component that places its order through `useOrder`; those on notes and ids call `carryOut`
 * directly or order as the page opens. The host's next answer is set before the press that needs
 * it. Notes lie in `localStorage` and outlive a test, so the tests that write them clear it at
 * their end.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import type { DevelopmentHost } from '../../../dev-host/host/development-host'
import people from '../../../dev-host/host/people.json'
import { showOnPage } from '../../../dev-host/testing/show-on-page'
import { DsButton } from '../../design-system/button/ds-button'
import { post } from '../../host-bridge/backend-request'
import { after } from '../../host-bridge/call-host'
import { files } from '../../host-bridge/files'
import { leaveToHost } from '../../host-bridge/host-messages'
import { openFromHost, topPage } from '../navigation/navigator'
import { type Signal, signal } from '../navigation/signal'
import { Attempts } from './attempts'
import { carryOut, type Order, UnconfirmedError } from './order'
import { orderNotes } from './order-notes'
import { NotOrderedError } from './permission'
import { useOpeningOrder, useOrder } from './use-order'

const sendOrder = (order: Order<void>) => order.send(post('zeltoPay', 'an/order'))
type Answer = (host: DevelopmentHost) => unknown
/**
 * A body with a code and a message counts as the backend's own no. The bare words `Sin red` in the
 * table below don't, so after them the end is unknown.
 */
const refuse: Answer = host => host.failNext('an/order', '{"code":"no_funds","message":"Sin saldo"}')
const lose: Answer = host => host.loseNext('an/order')
const take: Answer = host => host.replyNext('an/order', JSON.stringify({ requestResultType: 'success', result: '' }))
/**
 * The request is answered before this throws. `UnconfirmedError` then rules out a repeat even
 * where the rules call the order repeatable, which is why its row expects plain `unknown`.
 */
const leaveUnconfirmed = async (order: Order<void>) => {
  await sendOrder(order)
  throw new UnconfirmedError()
}

test.each([
  ['the backend’s own no', refuse, false, 'refused, may be repeated'],
  ['a lost answer', lose, false, 'unknown'],
  ['a lost answer to what does no harm twice', lose, true, 'unknown, may be repeated'],
  ['the host’s words for a failure', host => host.failNext('an/order', 'Sin red'), false, 'unknown'],
  ['silence', host => void host.holdNext('an/order'), false, 'unknown'],
  ['an order that was taken and never confirmed', take, true, 'unknown', leaveUnconfirmed],
  [
    'what it needs is missing',
    () => {},
    false,
    'refused, may be repeated',
    () => Promise.reject(new Error('no location')),
  ],
] as [string, Answer, boolean, string, run?: typeof sendOrder][])(
  'After %s it ends as it should',
  async (_, answer, repeatable, expected, run = sendOrder) => {
    // Under silence, the 200 ms of patience in `Outcome` end the wait. The last row rejects before
    // anything is sent, so it counts as refused.
    const { host } = await showOnPage(<Outcome run={run} repeatable={repeatable} />)
    answer(host)
    await page.getByRole('button').click()
    // The match has to be exact: `unknown` is also the beginning of `unknown, may be repeated`.
    await expect.element(page.getByText(expected, { exact: true })).toBeVisible()
  },
)

test('What is refused after a lost answer may have been taken the first time', async () => {
  const { host } = await showOnPage(<Outcome run={sendOrder} repeatable />)
  // The order of the steps matters. The lost answer leaves the request's key among the unanswered
  // ones, so the refusal after it is in doubt and reads as unknown. Being taken removes the key,
  // and only then does the same refusal count as one.
  for (const [answer, expected] of [
    [lose, 'unknown, may be repeated'],
    [refuse, 'unknown, may be repeated'],
    [take, 'done'],
    [refuse, 'refused, may be repeated'],
  ] as const) {
    answer(host)
    await page.getByRole('button').click()
    await expect.element(page.getByText(expected, { exact: true })).toBeVisible()
  }
})

/**
 * The outcome is shown as text, with the addition only where `mayRepeat` is there and true. While
 * the order is idle, running or done, the state stands alone.
 */
function Outcome({ run, repeatable }: { run: (order: Order<void>) => Promise<void>; repeatable: boolean }) {
  const order = useOrder(run, { repeatable, patience: 200 })
  return (
    <>
      <DsButton onPress={() => order.place()}>Pedir</DsButton>
      <p>{`${order.state}${'mayRepeat' in order && order.mayRepeat ? ', may be repeated' : ''}`}</p>
    </>
  )
}

test('A press that returns nothing sends one order, and the next one when that has ended', async () => {
  let finish = () => {}
  // The promise stays open until the test calls `finish`, so both taps of the double click fall
  // within one order.
  const pay = vi.fn(() => new Promise<void>(resolve => (finish = resolve)))
  await showOnPage(<PayButton pay={pay} />)
  await page.getByRole('button').dblClick()
  expect(pay).toHaveBeenCalledTimes(1)
  finish()
  await after(400) // who goes on tapping doesn't mean it anew
  await page.getByRole('button').click()
  expect(pay).toHaveBeenCalledTimes(2)
})

test('Whoever has left the page orders nothing more', async () => {
  const pay = vi.fn(async () => {})
  const { page: left } = await showOnPage(<PayButton pay={pay} />)
  const button = page.getByRole('button')
  await expect.element(button).toBeVisible()
  // The page has ended but its button can still be clicked, so it is the order that has to hold
  // back, not a missing button.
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
  // Gives a wrong early telling time to show itself. The order has ended by now, but its page lies
  // under another one.
  await after(50)
  expect(told).not.toHaveBeenCalled()
  topPage()?.remove()
  await expect.poll(() => told).toHaveBeenCalledWith('done')
})

test('After the host was asked to go back nothing is ordered, until the user presses something again', async () => {
  const pay = vi.fn(async () => {})
  let late = () => {}
  await showOnPage(<Late pay={pay} wait={new Promise<void>(resolve => (late = resolve))} />)
  await page.getByRole('button').click()
  // The press came before the user left, the wish to order comes after. That old press must not
  // count any more.
  await leaveToHost()
  late()
  await after(50)
  expect(pay).not.toHaveBeenCalled()
  // `wait` is resolved by now, so this press leads to the order without further delay.
  await page.getByRole('button').click()
  await expect.poll(() => pay).toHaveBeenCalledTimes(1)
})

test.each([
  ['done', take, 1],
  ['refused', refuse, 0],
  ['unknown, and again after a while', lose, 2],
] as const)('What an order has changed is read anew when it is %s', async (_, answer, times) => {
  // A known end sends the signal once and a refusal not at all. After a lost answer the change may
  // still be on its way, so `sendForAWhile` is expected to bring a second reading within the 4
  // seconds that the clock is moved on.
  const reload = vi.fn()
  const changes = signal()
  onTestFinished(changes.listen(reload))
  vi.useFakeTimers({ toFake: ['setTimeout'], shouldAdvanceTime: true })
  onTestFinished(() => void vi.useRealTimers())
  const told = vi.fn()
  const { host } = await showOnPage(<Moving changes={changes} told={told} />)
  answer(host)
  await page.getByRole('button').click()
  await expect.poll(() => told).toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(4000)
  expect(reload).toHaveBeenCalledTimes(times)
})

test('While one order runs, another one is refused rather than taken for it', async () => {
  // This never settles, so the first order is still running when `Sol` is pressed. The second has
  // to be answered by itself: handing it the promise of the first would report a rename to `Luna`
  // as one to `Sol`.
  const rename = vi.fn((_: string) => new Promise<never>(() => {}))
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
  // The note has to fit what `redeem50` asks for: its kind is in the storage key, its wish beside
  // the person's id. Without a `result` nobody knows the end. With the id of `andres` it belongs
  // to somebody else, so `run` is called and the `done` is its own.
  const note = { order: JSON.stringify([people[user].id, 'redeem 50']), at: Date.now(), ...end }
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
  const { page } = await showOnPage(null)
  const place = () => carryOut<string>(page, order => orderNotes.place(order, redeem50, run))
  const done = { state: 'done', result: 'approved' }
  // Both orders get the result of one run, though `carryOut` was called twice.
  expect(await Promise.all([place(), place()])).toEqual([done, done])
  expect(run).toHaveBeenCalledTimes(1)
  const first = place()
  // Forgetting the note while `first` still runs stands for a new confirmation, so the next order
  // doesn't join it. One run from before, one for `first` and one for the last make three.
  orderNotes.forget('redeem')
  await Promise.all([first, place()])
  expect(run).toHaveBeenCalledTimes(3)
})

test('Where the browser is full, what only spares time makes room for the note of an order', async () => {
  onTestFinished(() => localStorage.clear())
  const { page } = await showOnPage(null)
  const makeRoom = vi.spyOn(files, 'keepLatest').mockResolvedValue(undefined) // other tests keep files, too
  // Only the first write fails; the next one reaches the real storage.
  const full = vi.spyOn(Storage.prototype, 'setItem').mockImplementationOnce(() => {
    throw new DOMException('full', 'QuotaExceededError')
  })
  onTestFinished(() => {
    full.mockRestore()
    makeRoom.mockRestore()
  })
  // Returns the note as it is found during the run, which proves that it was written before the
  // order was carried out.
  const run = vi.fn(async () => localStorage.getItem('ordered: redeem') ?? '')
  expect(await carryOut<string>(page, order => orderNotes.place(order, redeem50, run))).toMatchObject({
    result: expect.stringContaining('redeem 50'),
  })
  expect(makeRoom).toHaveBeenCalledWith('', 0)
})

test('What nobody knows the end of keeps its id, also when it is tried again and not sent, or refused after a new start', async () => {
  const { host, page } = await showOnPage(null)
  const ids: string[] = []
  const order = (run: (order: Order<unknown>) => Promise<unknown>) =>
    carryOut<unknown>(
      page,
      order => {
        // A new `Attempts` each time, as after a new start: an id kept only in the instance would
        // be lost, and the backend couldn't recognise the repeat.
        ids.push(new Attempts().idFor(order, 'top up 50'))
        return run(order)
      },
      { repeatable: true },
    )
  lose(host)
  await order(order => order.send(post('zeltoPay', 'an/order')))
  // Nothing is sent here, so `send` can't raise the doubt. It has to come with the id that is
  // still open, or this would read as refused.
  expect((await order(() => Promise.reject(new NotOrderedError()))).state).toBe('unknown')
  refuse(host)
  expect((await order(order => order.send(post('zeltoPay', 'an/order?again')))).state).toBe('unknown')
  expect(new Set(ids)).toHaveLength(1)
})

const redeem50 = { kind: 'redeem', wish: 'redeem 50' }

function Noted({ run }: { run: () => Promise<string> }) {
  return <p>{useOpeningOrder<string>(order => orderNotes.place(order, redeem50, run)).state}</p>
}

/** Orders only after something else has come. */
function Late({ pay, wait }: { pay: () => Promise<void>; wait: Promise<void> }) {
  // `place` runs when `wait` resolves, not when the button is pressed, so the user can leave in
  // between.
  const order = useOrder(pay)
  return <DsButton onPress={() => void wait.then(() => order.place())}>Pagar</DsButton>
}

function Renaming({ rename, told }: { rename: (name: string) => Promise<void>; told: (state: string) => void }) {
  // The running order comes first, and what was given to `place` follows it.
  const order = useOrder((_, name: string) => rename(name))
  return ['Luna', 'Sol'].map(name => (
    <button key={name} type="button" onClick={() => order.place(name).then(({ state }) => told(state))}>
      {name}
    </button>
  ))
}

function Moving({ changes, told }: { changes: Signal; told: () => void }) {
  const order = useOrder(sendOrder, { changes })
  return <DsButton onPress={() => order.place().then(told)}>Mover</DsButton>
}

function PayButton({ pay, told }: { pay: () => Promise<void>; told?: (state: string) => void }) {
  const order = useOrder(pay)
  return (
    <DsButton
      onPress={() => {
        // The promise is deliberately not returned: the button can't tell how long the order
        // takes, so the order itself has to keep a second one from starting.
        order.place().then(({ state }) => told?.(state))
      }}
    >
      Pagar
    </DsButton>
  )
}
