import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import type { DevelopmentHost } from '../../../dev-host/host/development-host'
import { showOnPage } from '../../../dev-host/testing/show-on-page'
import { DsButton } from '../../design-system/button/ds-button'
import { post } from '../../host-bridge/backend-request'
import { delay } from '../../host-bridge/call-host'
import { returnToHost } from '../../host-bridge/host-messages'
import { ErrorBoundary } from '../error-boundary'
import { createEmitter, type Emitter } from '../navigation/emitter'
import { openFromHost, topPage } from '../navigation/navigator'
import { IdempotencyKeys } from './idempotency-keys'
import { type Mutation, runMutation } from './mutation'
import { NotSentError, UnconfirmedError } from './mutation-errors'
import { MutationView } from './mutation-view'
import { useHostReply } from './use-host-reply'
import { usePageMutation } from './use-page-mutation'

const sendRequest = (mutation: Mutation<void>) => mutation.send(post('zeltoPay', 'a/mutation'))
type Response = (host: DevelopmentHost) => unknown
const reject: Response = host => host.failNext('a/mutation', '{"code":"no_funds","message":"Sin saldo"}')
const loseResponse: Response = host => host.loseNext('a/mutation')
const accept: Response = host =>
  host.replyNext('a/mutation', JSON.stringify({ requestResultType: 'success', result: '' }))
const sendUnconfirmed = async (mutation: Mutation<void>) => {
  await sendRequest(mutation)
  throw new UnconfirmedError()
}

test.each([
  ['rejected after an error of the backend', reject, false, 'rejected, can retry'],
  ['unknown after a lost response', loseResponse, false, 'unknown'],
  [
    'unknown with a retry after a lost response, if the mutation is idempotent',
    loseResponse,
    true,
    'unknown, can retry',
  ],
  ['unknown after an error of the host', host => host.failNext('a/mutation', 'Sin red'), false, 'unknown'],
  ['unknown after a timeout', host => void host.holdNext('a/mutation'), false, 'unknown'],
  ['unknown without a retry if an accepted request is never confirmed', accept, true, 'unknown', sendUnconfirmed],
  [
    'rejected after an error before the first request',
    () => {},
    false,
    'rejected, can retry',
    () => Promise.reject(new Error('no location')),
  ],
] as [string, Response, boolean, string, run?: typeof sendRequest][])(
  'the result is %s',
  async (_, respond, idempotent, expected, run = sendRequest) => {
    const { host } = await showOnPage(<SendButton run={run} idempotent={idempotent} />)
    respond(host)
    await page.getByRole('button').click()
    await expect.element(page.getByText(expected, { exact: true })).toBeVisible()
  },
)

test('a rejected retry is unknown after a lost response, because the first request may have succeeded', async () => {
  const { host } = await showOnPage(<SendButton run={sendRequest} idempotent />)
  for (const [respond, expected] of [
    [loseResponse, 'unknown, can retry'],
    [reject, 'unknown, can retry'],
    [accept, 'succeeded'],
    [reject, 'rejected, can retry'],
  ] as const) {
    respond(host)
    await page.getByRole('button').click()
    await expect.element(page.getByText(expected, { exact: true })).toBeVisible()
  }
})

function SendButton({ run, idempotent }: { run: (mutation: Mutation<void>) => Promise<void>; idempotent: boolean }) {
  const mutation = usePageMutation<void>(
    mutation => {
      mutation.setTimeout(200)
      return run(mutation)
    },
    { idempotent },
  )
  return (
    <>
      <DsButton onPress={() => mutation.mutate()}>Pedir</DsButton>
      <p>{`${mutation.state}${'canRetry' in mutation && mutation.canRetry ? ', can retry' : ''}`}</p>
    </>
  )
}

test('ignores the second tap of a double tap, and accepts a tap after the result', async () => {
  let finish = () => {}
  const pay = vi.fn(() => new Promise<void>(resolve => (finish = resolve)))
  await showOnPage(<PayButton pay={pay} />)
  await page.getByRole('button').dblClick()
  expect(pay).toHaveBeenCalledTimes(1)
  finish()
  await delay(400) // taps are ignored for a moment after the result
  await page.getByRole('button').click()
  expect(pay).toHaveBeenCalledTimes(2)
})

test('sends nothing from a closed page', async () => {
  const pay = vi.fn(async () => {})
  const { page: closedPage } = await showOnPage(<PayButton pay={pay} />)
  const button = page.getByRole('button')
  await expect.element(button).toBeVisible()
  closedPage.dispose()
  await button.click()
  expect(pay).not.toHaveBeenCalled()
})

test('`mutate` resolves only when the page is visible again', async () => {
  let finish = () => {}
  const pay = vi.fn(() => new Promise<void>(resolve => (finish = resolve)))
  const onResult = vi.fn()
  await showOnPage(<PayButton pay={pay} onResult={onResult} />)
  await page.getByRole('button').click()
  openFromHost('above', {})
  finish()
  await delay(50)
  expect(onResult).not.toHaveBeenCalled()
  topPage()?.remove()
  await expect.poll(() => onResult).toHaveBeenCalledWith('succeeded')
})

test('sends nothing after the user has returned to the host, until the user presses something in the module', async () => {
  const pay = vi.fn(async () => {})
  let resolve = () => {}
  await showOnPage(<PayLaterButton pay={pay} wait={new Promise<void>(done => (resolve = done))} />)
  await page.getByRole('button').click()
  await returnToHost()
  resolve()
  await delay(50)
  expect(pay).not.toHaveBeenCalled()
  await page.getByRole('button').click()
  await expect.poll(() => pay).toHaveBeenCalledTimes(1)
})

test.each([
  ['refetch once after a success', accept, 1],
  ['don’t refetch after a rejection', reject, 0],
  ['refetch repeatedly after an unknown result', loseResponse, 2],
] as const)('pages with changed data %s', async (_, respond, times) => {
  const refetch = vi.fn()
  const changes = createEmitter()
  onTestFinished(changes.subscribe(refetch))
  vi.useFakeTimers({ toFake: ['setTimeout'], shouldAdvanceTime: true })
  onTestFinished(() => void vi.useRealTimers())
  const onResult = vi.fn()
  const { host } = await showOnPage(<MoveButton changes={changes} onResult={onResult} />)
  respond(host)
  await page.getByRole('button').click()
  await expect.poll(() => onResult).toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(4000)
  expect(refetch).toHaveBeenCalledTimes(times)
})

test('rejects a mutation with another input while one is running', async () => {
  const rename = vi.fn((_: string) => new Promise<never>(() => {}))
  const onResult = vi.fn()
  await showOnPage(<RenameButtons rename={rename} onResult={onResult} />)
  for (const name of ['Luna', 'Sol']) await page.getByRole('button', { name }).click()
  expect(rename.mock.calls.map(([name]) => name)).toEqual(['Luna'])
  expect(onResult).toHaveBeenCalledWith('rejected')
})

test('two mutations on one page have separate states if their names differ', async () => {
  await showOnPage(<TwoButtons names={['block', 'change PIN']} />)
  await page.getByRole('button').first().click()
  await expect.element(page.getByText('running, idle')).toBeVisible()
})

test.each([
  [
    'mutations with the same name',
    'Give one of them another `name`',
    () => <TwoButtons names={[undefined, undefined]} />,
  ],
  ['handlers for the same reply', 'has two handlers for the reply "authenticationResult"', TwoHostReplies],
])('two %s on one page cause an error that explains the mistake', async (_, message, Content) => {
  const { host } = await showOnPage(
    <ErrorBoundary name="Page" fallback={() => null}>
      <Content />
    </ErrorBoundary>,
  )
  await expect.poll(() => host.logs.map(({ exception }) => exception)).toContainEqual(expect.stringContaining(message))
})

test('retries reuse the idempotency key after an unknown result, even if they are rejected', async () => {
  const { host, page } = await showOnPage(null)
  const keys: string[] = []
  const topUp = (run: (mutation: Mutation<unknown>) => Promise<unknown>) =>
    runMutation<unknown>(
      page,
      mutation => {
        keys.push(new IdempotencyKeys().keyFor(mutation, 'top up 50'))
        return run(mutation)
      },
      { idempotent: true },
    )
  loseResponse(host)
  await topUp(mutation => mutation.send(post('zeltoPay', 'a/mutation')))
  expect((await topUp(() => Promise.reject(new NotSentError()))).state).toBe('unknown')
  reject(host)
  expect((await topUp(mutation => mutation.send(post('zeltoPay', 'a/mutation?again')))).state).toBe('unknown')
  expect(new Set(keys)).toHaveLength(1)
})

test.each([
  ['a rejection', reject, 'Luz · Sin saldo'],
  ['an unknown result', loseResponse, 'Luz · No sabemos si se completó'],
  ['a pending payment', accept, 'Luz · Tu pago está en proceso'],
] as const)('after the user has left the module, an alert reports %s', async (_, respond, message) => {
  const { host, page } = await showOnPage(null)
  host.changeSettings({ delay: 100 })
  respond(host)
  const pay = async (mutation: Mutation<string>) => {
    mutation.setPendingData('pending')
    await mutation.send(post('zeltoPay', 'a/mutation'))
    mutation.isAccepted = true
    throw new UnconfirmedError()
  }
  const result = runMutation(page, pay, { subject: 'Luz', pendingMessage: 'Tu pago está en proceso' })
  await returnToHost()
  await result
  openFromHost('above', {})
  await expect.poll(() => host.alerts.map(({ message }) => message)).toEqual([expect.stringContaining(message)])
})

test('a success without response data is shown as a result', async () => {
  await showOnPage(<SaveView />)
  await page.getByRole('button').click()
  await expect.element(page.getByText('Guardado')).toBeVisible()
})

function SaveView() {
  const save = usePageMutation(async () => {})
  return (
    <>
      <DsButton onPress={() => save.mutate()}>Guardar</DsButton>
      <MutationView mutation={save} failed={() => null}>
        {() => 'Guardado'}
      </MutationView>
    </>
  )
}

/** Starts the mutation only after the promise has resolved. */
function PayLaterButton({ pay, wait }: { pay: () => Promise<void>; wait: Promise<void> }) {
  const mutation = usePageMutation(pay)
  return <DsButton onPress={() => void wait.then(() => mutation.mutate())}>Pagar</DsButton>
}

function TwoButtons({ names: [first, second] }: { names: readonly [string?, string?] }) {
  const run = () => new Promise<never>(() => {})
  const mutations = [usePageMutation(run, { name: first }), usePageMutation(run, { name: second })]
  return (
    <>
      <DsButton onPress={() => mutations[0]?.mutate()}>Bloquear</DsButton>
      <p>{mutations.map(({ state }) => state).join(', ')}</p>
    </>
  )
}

function TwoHostReplies() {
  useHostReply('goToAuthentication', 'authenticationResult', () => {})
  useHostReply('goToAuthentication', 'authenticationResult', () => {})
  return null
}

function RenameButtons({
  rename,
  onResult,
}: {
  rename: (name: string) => Promise<void>
  onResult: (state: string) => void
}) {
  const mutation = usePageMutation((_, name: string) => rename(name))
  return ['Luna', 'Sol'].map(name => (
    <button key={name} type="button" onClick={() => mutation.mutate(name).then(({ state }) => onResult(state))}>
      {name}
    </button>
  ))
}

function MoveButton({ changes, onResult }: { changes: Emitter; onResult: () => void }) {
  const mutation = usePageMutation(sendRequest, { invalidates: changes })
  return <DsButton onPress={() => mutation.mutate().then(onResult)}>Mover</DsButton>
}

function PayButton({ pay, onResult }: { pay: () => Promise<void>; onResult?: (state: string) => void }) {
  const mutation = usePageMutation(pay)
  return (
    <DsButton
      onPress={() => {
        mutation.mutate().then(({ state }) => onResult?.(state))
      }}
    >
      Pagar
    </DsButton>
  )
}
