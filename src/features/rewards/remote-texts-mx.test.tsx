import { clear, keys } from 'idb-keyval'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import type { DevelopmentHost } from '../../../dev-host/host/development-host'
import { openModule } from '../../../dev-host/testing/open-module'
import { type OwnCopies, ownCopies, remoteCopy } from '../../copies/define-copies'
import { getCopy, loadOwnCopies } from '../../copies/own-copies'
import { files } from '../../host-bridge/files'
import { remoteTextsMx } from './remote-texts-mx'

const homeCopies = () =>
  ownCopies('HomeCopies', {
    hero: remoteCopy('pay_rewards_home_mx_hero', 'Tus beneficios'),
    history: remoteCopy('pay_rewards_home_mx_history_title'),
    unknown: remoteCopy('pay_rewards_home_mx_unknown', { es: 'Aún no', en: 'Not yet', pt: 'Ainda não' }),
    exit: 'Salir',
  })
const served = { hero: 'Beneficios', history: 'Movimientos', unknown: 'Aún no', exit: 'Salir' }

const textsOf = (copies: OwnCopies) =>
  Object.fromEntries(Object.keys(copies.members).map(member => [member, getCopy(copies, member)]))

/** Loads new copies by default, so that no texts of earlier tests are reused. */
async function load(copies: OwnCopies = homeCopies(), version = '1') {
  await loadOwnCopies([copies], remoteTextsMx('Rewards Home', version))
  return textsOf(copies)
}

let host: DevelopmentHost
const requestCount = () => host.requests.filter(({ path }) => path.includes('/copies?')).length
const failNextRequest = () => host.failNext('/copies?')

beforeEach(async () => {
  await clear()
  host = await openModule({ route: '/' })
})

test('loads the texts of the service with one request, and caches them on the device', async () => {
  expect(await load()).toEqual(served)
  expect(host.requests.at(-1)).toMatchObject({
    requestApi: 'rewardsMx',
    path: 'rewards/api/v2/MX/copies?keys=pay_rewards_home_mx_hero,pay_rewards_home_mx_history_title,pay_rewards_home_mx_unknown',
  })
  expect(await keys()).toContainEqual(expect.stringMatching(/\/pay_quillmore\/copies\/rewards_mx\/rewardshome\.json$/))

  expect(await load()).toEqual(served)
  expect(requestCount()).toBe(1)
})

test('sends a new request if the version has changed, or if the cache is damaged or lacks a text', async () => {
  await load()
  await load(homeCopies(), '2')
  expect(requestCount()).toBe(2)

  const path = String((await keys()).find(key => String(key).endsWith('rewardshome.json')))
  await files.write(path, '{"version":"2","es":')
  expect(await load(homeCopies(), '2')).toEqual(served)
  expect(requestCount()).toBe(3)

  const more = ownCopies('MoreCopies', { balance: remoteCopy('pay_rewards_home_mx_balance_title') })
  expect(await load(more, '2')).toEqual({ balance: 'Cashback disponible' })
  expect(requestCount()).toBe(4)
})

test('uses the module’s own texts if the request fails, and throws an error if one is missing', async () => {
  failNextRequest()
  const own = ownCopies('OwnCopies', { hero: remoteCopy('pay_rewards_home_mx_hero', 'Tus beneficios') })
  expect(await load(own)).toEqual({ hero: 'Tus beneficios' })

  failNextRequest()
  const copies = homeCopies()
  await expect(load(copies)).rejects.toThrow(
    'Unresolved required copies: {HomeCopies.history: pay_rewards_home_mx_history_title}',
  )
  expect(await load(copies)).toEqual(served)
})

test('uses the module’s own texts after a timeout, and the late response for pages opened afterwards', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  onTestFinished(() => void vi.useRealTimers())
  const release = host.holdNext('/copies?')
  const copies = ownCopies('OwnCopies', { hero: remoteCopy('pay_rewards_home_mx_hero', 'Tus beneficios') })
  const loading = load(copies)
  await expect.poll(requestCount).toBe(1)
  await vi.advanceTimersByTimeAsync(3000)
  expect(await loading).toEqual({ hero: 'Tus beneficios' })

  release()
  await expect.poll(() => textsOf(copies)).toEqual({ hero: 'Beneficios' })
})

test('throws an error for an invalid response, and doesn’t cache it', async () => {
  host.replyNext('/copies?', JSON.stringify({ result: '{"status":"ok"}', requestResultType: 'success' }))
  await expect(load()).rejects.toThrow()
  expect(await load()).toEqual(served)
})
