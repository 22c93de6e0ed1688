import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import people from '../../../dev-host/host/people.json'
import { showOnPage } from '../../../dev-host/testing/show-on-page'
import { files } from '../../host-bridge/files'
import { runMutation } from './mutation'
import { persistedMutations } from './persisted-mutations'
import { useMutationOnOpen } from './use-page-mutation'

test.each([
  ['isn’t repeated, and its result is unknown', 'sofia', {}, 'unknown', 0],
  ['isn’t repeated, and its persisted result is shown', 'sofia', { result: 'approved' }, 'succeeded', 0],
  ['runs again for another user', 'andres', { result: 'approved' }, 'succeeded', 1],
] as const)('a mutation that was persisted before the WebView crashed %s', async (_, user, result, expected, times) => {
  const persisted = { order: JSON.stringify([people[user].id, 'redeem 50']), at: Date.now(), ...result }
  localStorage.setItem('ordered: redeem', JSON.stringify(persisted))
  onTestFinished(() => localStorage.clear())
  const run = vi.fn(async () => 'approved')
  await showOnPage(<RedeemOnOpen run={run} />)
  await expect.element(page.getByText(expected, { exact: true })).toBeVisible()
  expect(run).toHaveBeenCalledTimes(times)
})

test('two equal mutations run only once at the same time, unless the user has confirmed again', async () => {
  onTestFinished(() => localStorage.clear())
  const run = vi.fn(async () => 'approved')
  const { page } = await showOnPage(null)
  const redeem = () => runMutation<string>(page, mutation => persistedMutations.runOrRestore(mutation, redeem50, run))
  const succeeded = { state: 'succeeded', data: 'approved' }
  expect(await Promise.all([redeem(), redeem()])).toEqual([succeeded, succeeded])
  expect(run).toHaveBeenCalledTimes(1)
  const first = redeem()
  persistedMutations.forget('redeem')
  await Promise.all([first, redeem()])
  expect(run).toHaveBeenCalledTimes(3)
})

test('clears the file cache to store a mutation if localStorage is full', async () => {
  onTestFinished(() => localStorage.clear())
  const { page } = await showOnPage(null)
  const clearCache = vi.spyOn(files, 'keepLatest').mockResolvedValue(undefined) // other tests use the cache at the same time
  const full = vi.spyOn(Storage.prototype, 'setItem').mockImplementationOnce(() => {
    throw new DOMException('full', 'QuotaExceededError')
  })
  onTestFinished(() => {
    full.mockRestore()
    clearCache.mockRestore()
  })
  const run = vi.fn(async () => localStorage.getItem('ordered: redeem') ?? '')
  expect(
    await runMutation<string>(page, mutation => persistedMutations.runOrRestore(mutation, redeem50, run)),
  ).toMatchObject({
    data: expect.stringContaining('redeem 50'),
  })
  expect(clearCache).toHaveBeenCalledWith('', 0)
})

const redeem50 = { kind: 'redeem', input: 'redeem 50' }

function RedeemOnOpen({ run }: { run: () => Promise<string> }) {
  return (
    <p>
      {
        useMutationOnOpen<string>('redemption', mutation => persistedMutations.runOrRestore(mutation, redeem50, run))
          .state
      }
    </p>
  )
}
