import { clear, keys } from 'idb-keyval'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import type { DevelopmentHost } from '../../dev-host/host/development-host'
import { openModule } from '../../dev-host/testing/open-module'
import { files } from '../host-bridge/files'
import { type GatedCopies, gatedCopies, remoteCopy } from './define-copies'
import { getCopy, loadGatedCopies } from './gated-copies'

const homeCopies = () =>
  gatedCopies('HomeCopies', {
    hero: remoteCopy('pay_rewards_home_mx_hero', 'Tus beneficios'),
    history: remoteCopy('pay_rewards_home_mx_history_title'),
    unknown: remoteCopy('pay_rewards_home_mx_unknown', { es: 'Aún no', en: 'Not yet', pt: 'Ainda não' }),
    exit: 'Salir',
  })
const served = { hero: 'Beneficios', history: 'Movimientos', unknown: 'Aún no', exit: 'Salir' }
const home = { name: 'Rewards Home', version: '1' }

const textsOf = (copies: GatedCopies) =>
  Object.fromEntries(Object.keys(copies.members).map(member => [member, getCopy(copies, member)]))

/** Loads the texts as a page that has never been opened does. */
async function load(copies: GatedCopies = homeCopies(), module = home) {
  await loadGatedCopies([copies], module)
  return textsOf(copies)
}

let host: DevelopmentHost
const asked = () => host.requests.filter(({ path }) => path.includes('/copies?')).length
const refuse = () => host.failNext('/copies?')

beforeEach(async () => {
  await clear()
  host = await openModule({ route: '/' })
})

test('The texts of the service are asked for together, and then kept on the device', async () => {
  expect(await load()).toEqual(served)
  expect(host.requests.at(-1)).toMatchObject({
    requestApi: 'rewardsMx',
    path: 'rewards/api/v2/MX/copies?keys=pay_rewards_home_mx_hero,pay_rewards_home_mx_history_title,pay_rewards_home_mx_unknown',
  })
  expect(await keys()).toContainEqual(expect.stringMatching(/\/pay_quillmore\/copies\/rewards_mx\/rewardshome\.json$/))

  expect(await load()).toEqual(served)
  expect(asked()).toBe(1)
})

test('A new version asks again, and so does a kept answer that is damaged or lacks a text', async () => {
  await load()
  await load(homeCopies(), { ...home, version: '2' })
  expect(asked()).toBe(2)

  const path = String((await keys()).find(key => String(key).endsWith('rewardshome.json')))
  await files.write(path, '{"version":"2","es":')
  expect(await load(homeCopies(), { ...home, version: '2' })).toEqual(served)
  expect(asked()).toBe(3)

  const more = gatedCopies('MoreCopies', { balance: remoteCopy('pay_rewards_home_mx_balance_title') })
  expect(await load(more, { ...home, version: '2' })).toEqual({ balance: 'Cashback disponible' })
  expect(asked()).toBe(4)
})

test('When the service refuses, the module’s own texts stand in; a page that lacks one can try again', async () => {
  refuse()
  const own = gatedCopies('OwnCopies', { hero: remoteCopy('pay_rewards_home_mx_hero', 'Tus beneficios') })
  expect(await load(own)).toEqual({ hero: 'Tus beneficios' })

  refuse()
  const copies = homeCopies()
  await expect(load(copies)).rejects.toThrow(
    'Unresolved required copies: {HomeCopies.history: pay_rewards_home_mx_history_title}',
  )
  expect(await load(copies)).toEqual(served)
})

test('A silent service holds nobody up for long, and what it says later is for the pages opened then', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  onTestFinished(() => void vi.useRealTimers())
  const answer = host.holdNext('/copies?')
  const copies = gatedCopies('OwnCopies', { hero: remoteCopy('pay_rewards_home_mx_hero', 'Tus beneficios') })
  const loading = load(copies)
  await expect.poll(asked).toBe(1)
  await vi.advanceTimersByTimeAsync(3000)
  expect(await loading).toEqual({ hero: 'Tus beneficios' })

  answer()
  await expect.poll(() => textsOf(copies)).toEqual({ hero: 'Beneficios' })
})

test('An answer that can’t be read is a failure, and isn’t kept', async () => {
  host.replyNext('/copies?', JSON.stringify({ result: '{"status":"ok"}', requestResultType: 'success' }))
  await expect(load()).rejects.toThrow()
  expect(await load()).toEqual(served)
})
