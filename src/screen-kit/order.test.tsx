import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { showOnPage } from '../../dev-host/testing/show-on-page'
import { DsButton } from '../design-system/button/ds-button'
import { ApiError, RequestError } from '../host-bridge/request-errors'
import { UnconfirmedError, useOpeningOrder, useOrder } from './order'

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

function PayButton({ pay }: { pay: () => Promise<void> }) {
  const order = useOrder(pay)
  return (
    <DsButton
      onPress={() => {
        order.place()
      }}
    >
      Pagar
    </DsButton>
  )
}
