import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { countryForCode } from '../../host-bridge/country'
import { appSession } from '../../host-bridge/session'
import { Page, Visit } from '../../screen-kit/navigation/page'
import '../actions/actions-event'
import { toggledBy } from '../actions/visibility'
import { ComponentEvent } from '../events/component-event'
import { SduiPageController } from '../page/sdui-page-controller'
import { SduiPageState } from '../page/sdui-page-state'
import { evaluation } from './computed-fields'
import type { FieldConfig } from './form-fields'
import { formStore } from './form-store'
import type { SduiFormState } from './sdui-form-state'

let page: Page
let form: SduiFormState
const put = (id: string, described: Partial<FieldConfig>) =>
  form.register(id, { value: '', valid: true, text: '', visible: true, attributes: described, ...described })

beforeAll(() => evaluation.load())
beforeEach(() => {
  const row = {
    name: '/',
    routeName: '/',
    route: { screen: async () => ({}) },
    params: { argument: undefined, parameters: {} },
  }
  const stack = {
    isCurrent: () => true,
    isLatest: () => true,
    onChange: () => () => {},
    open() {},
    close() {},
    leave() {},
    remove() {},
  }
  page = new Page({ ...row, visit: new Visit('/'), transition: 'none' }, stack)
  form = new SduiPageController(new SduiPageState(page, { api: 'zeltoPay', path: '', headers: {} })).form('payment')
})
afterEach(() => page.dispose())

test('A form sends what is seen and valid, and what earlier pages have left for it', () => {
  put('name', { value: 'Ana', validate: Boolean })
  put('hidden', { value: 1, visible: false })
  put('wrong', { value: 2, valid: false })
  put('empty', { value: null })
  put('off', { value: false })
  formStore.get(page).update('payment', () => ({ name: 'Luz', soft_token: 'T' }))
  formStore.get(page).update('other', () => ({ name: 'Eva' }))
  expect(form.values).toEqual({ name: 'Ana', off: false })
  expect(form.valuesWithStore).toEqual({ name: 'Ana', off: false, soft_token: 'T' })
})

test('A form waits for its required fields, unless they are hidden, which brings their first value back', () => {
  put('name', { valid: false, value: 'A' })
  form.require('name')
  expect(form.isValid).toBe(false)
  form.change('name', { value: 'Ana', valid: true })
  form.toggleVisibility(['name', 'unknown'])
  expect(form.isValid).toBe(true)
  expect(form.lookup('name')).toEqual({ value: 'A', invalid: true })
})

test('A field keeps what the user made of it when its component comes back', () => {
  put('name', { value: 'first' })
  form.change('name', { value: 'typed' })
  put('name', { value: 'first' })
  expect(form.lookup('name')).toEqual({ value: 'typed', invalid: false })
})

test('Another choice hides what the last one showed and shows its own; what both have stays as it is', () => {
  const rule = (...ids: readonly string[]) =>
    ComponentEvent.parse({ action: { type: 'mobile-api-visibility', data: { params: { show: ids, hide: ids } } } })
  const [leaveEvent, event] = [rule('card', 'number'), rule('account', 'number')]
  for (const id of ['choice', 'card', 'number']) put(id, {})
  put('account', { visible: false })
  form.change('number', { value: 'typed' })
  form.change('choice', { value: 'account', toggled: toggledBy(leaveEvent, event), event, leaveEvent })
  expect(['card', 'account', 'number'].map(id => form.ownField(id)?.visible)).toEqual([false, true, true])
  expect(form.lookup('number').value).toBe('typed')
})

test.each([
  ['CO', '$232'],
  ['MX', '$232.00'],
  ['BR', 'R$232,00'],
])('A sum is written as money of the country: %s %s', async (country, written) => {
  appSession.country = countryForCode(country)
  put('amount', { value: 200 })
  put('total', { valid: false })
  const expressions = [
    { target: 'gone', input: '{amount}' },
    { target: 'total', input: '{amount} * 1.16' },
  ]
  await form.run(ComponentEvent.parse({ action: { type: 'math-evaluation', data: { expressions } } }))
  expect(form.lookup('total').value).toBe(written)
})

test('A total follows each value in it, also one without a sum of its own, but stays as it was typed', async () => {
  const expressions = [{ target: 'total', input: '{amount} + {tip}' }]
  const event = ComponentEvent.parse({ action: { type: 'math-evaluation', data: { expressions } } })
  put('amount', { value: 100, eventsOf: () => [event] })
  for (const id of ['tip', 'total']) put(id, { value: 0, fromAmount: value => ({ value }) })
  form.change('tip', { value: 5 })
  await expect.poll(() => form.lookup('total').value).toBe(105)
  form.change('total', { value: 90 })
  form.change('tip', { value: 10 })
  put('amount', { value: 200, eventsOf: () => [event], runsOnMount: true }) // the page is renewed
  await Promise.resolve()
  expect(form.lookup('total').value).toBe(90)
})

const all = Array.from({ length: 9 }, (_, n) => `f${n}`)
test.each<[string, Record<string, [target: string, input: string][]>, Record<string, number>]>([
  [
    'computed in two ways',
    {
      amount: [
        ['total', '{amount} + {fee} + {tax}'],
        ['fee', '{amount} / 10'],
        ['tax', '{amount} / 5'],
      ],
      fee: [['total', '{amount} + {fee} + {tax}']],
      tax: [['total', '{amount} + {fee} + {tax}']],
      total: [['rest', '1000 - {total}']],
    },
    { amount: 100, fee: 10, tax: 20, total: 130, rest: 870 },
  ],
  [
    'computed from each other',
    Object.fromEntries(['amount', ...all].map(id => [id, ['amount', ...all].map(other => [other, `{${id}} + 1`])])),
    { amount: 100, f0: 101 },
  ],
])('What hangs on a typed amount is right and comes to an end: fields that are %s', async (_, sums, results) => {
  for (const id of ['amount', 'fee', 'tax', 'total', 'rest', ...all]) {
    const expressions = (sums[id] ?? []).map(([target, input]) => ({ target, input }))
    const event = ComponentEvent.parse({ action: { type: 'math-evaluation', data: { expressions } } })
    put(id, { value: 0, eventsOf: () => [event], fromAmount: value => ({ value, event }) })
  }
  await form.change('amount', { value: 100, event: form.ownField('amount')?.config.fromAmount?.(0).event })
  expect(Object.fromEntries(Object.keys(results).map(id => [id, form.lookup(id).value]))).toEqual(results)
})

const sumEvent = (target: string, input: string) =>
  ComponentEvent.parse({ action: { type: 'math-evaluation', data: { expressions: [{ target, input }] } } })

test('Of amounts that are computed from each other, the one that came with the page or is typed stays', async () => {
  const events = { paid: sumEvent('fee', '{paid} / 3'), fee: sumEvent('paid', '{fee} * 3') }
  for (const [id, value] of [
    ['paid', 1234],
    ['fee', 0],
  ] as const)
    put(id, {
      value,
      eventsOf: () => [events[id]],
      fromAmount: value => ({ value: Math.floor(value) }),
      runsOnMount: value !== 0,
    })
  await Promise.resolve()
  expect(form.values).toEqual({ paid: 1234, fee: 411 })
  form.change('fee', { value: 1000, event: events.fee })
  expect(form.values).toEqual({ paid: 3000, fee: 1000 })
  form.change('paid', { value: 100, event: events.paid })
  expect(form.values).toEqual({ paid: 100, fee: 33 })
})

test.each(['{amount} + {fee} + {tip}', '100 + {fee} + {tip}'])(
  'A total that stands on a tip follows another sum in it: %s',
  input => {
    const [event, other] = [sumEvent('fee', '{amount} / 10'), sumEvent('total', input)]
    put('amount', { value: 0, eventsOf: () => [event] })
    put('tip', { value: 0, eventsOf: () => [other] })
    for (const id of ['fee', 'total']) put(id, { value: 0, fromAmount: value => ({ value }) })
    form.change('amount', { value: 100, event })
    expect(form.lookup('total').value).toBe(110)
  },
)

test('A total runs what hangs on it once: not for each of its amounts, nor when the page is renewed with the same', async () => {
  const event = ComponentEvent.parse({ analytics: { name: 'ZELP_TOTAL' } })
  const reported = vi.spyOn(form.sdui, 'report')
  for (const _ of ['opened', 'renewed']) {
    for (const id of ['amount', 'tip'])
      put(id, { value: 5, runsOnMount: true, eventsOf: () => [sumEvent('total', '{amount} + {tip}')] })
    put('total', { value: 0, fromAmount: value => ({ value, event }) })
    await Promise.resolve()
    expect(form.lookup('total').value).toBe(10)
  }
  expect(reported.mock.calls.filter(([analytics]) => analytics?.name === 'ZELP_TOTAL')).toHaveLength(1)
})

test('A hidden input sends what was stored for it, and nothing that was filled in before a choice and then hidden', () => {
  formStore.get(page).updateAllPages('payment', () => ({ city: 'Cali' }))
  put('city', { validate: Boolean, visible: false })
  put('note', { validate: Boolean })
  form.change('note', { value: 'typed' })
  form.proceed(undefined, 'choice')
  expect(form.valuesWithStore).toEqual({ city: 'Cali', note: 'typed' })
  form.toggleVisibility(['note'])
  expect(form.valuesWithStore).toEqual({ city: 'Cali' })
})

test('A sum that can’t be worked out changes nothing, and keeps no form from being sent', () => {
  const event = sumEvent('share', '100 / {people}')
  put('people', { value: 2, eventsOf: () => [event] })
  put('share', { value: 50, fromAmount: value => ({ value }) })
  form.require('share')
  form.change('people', { value: 0, event })
  expect([form.isValid, form.values]).toEqual([true, { people: 0, share: 50 }])
})
