import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { countryForCode } from '../../host-bridge/country'
import { appSession } from '../../host-bridge/session'
import { Page, Visit } from '../../screen-kit/navigation/page'
import './actions-event'
import { ComponentEvent } from '../engine/component-event'
import { formulaEvaluator } from '../engine/computed-fields'
import type { FieldConfig } from '../engine/form-fields'
import { getToggledIds } from '../engine/form-fields'
import { FormStore, formStore } from '../engine/form-store'
import type { SduiFormState } from '../engine/sdui-form-state'
import { SduiPageController } from '../engine/sdui-page-controller'
import { SduiPageState } from '../engine/sdui-page-state'

let page: Page
let form: SduiFormState
const register = (id: string, config: Partial<FieldConfig>) =>
  form.register(id, { value: '', valid: true, text: '', visible: true, attributes: config, ...config })

beforeAll(() => formulaEvaluator.load())
beforeEach(() => {
  const options = {
    name: '/',
    routeName: '/',
    route: { screen: async () => ({}) },
    params: { argument: undefined, parameters: {} },
  }
  const stack = {
    isVisible: () => true,
    isInOpenVisit: () => true,
    isInLatestVisit: () => true,
    onChange: () => () => {},
    open() {},
    close() {},
    closeVisit: () => false,
    remove() {},
  }
  page = new Page({ ...options, visit: new Visit('/'), transition: 'none' }, stack)
  form = new SduiPageController(new SduiPageState(page, { api: 'zeltoPay', path: '', headers: {} })).form('payment')
})
afterEach(() => page.dispose())

test('a form sends its visible and valid fields, and the values that earlier pages have stored for it', () => {
  register('name', { value: 'Ana', validate: Boolean })
  register('hidden', { value: 1, visible: false })
  register('wrong', { value: 2, valid: false })
  register('empty', { value: null })
  register('off', { value: false })
  formStore.get(page).update('payment', () => ({ name: 'Luz', soft_token: 'T' }))
  formStore.get(page).update('other', () => ({ name: 'Eva' }))
  expect(form.values).toEqual({ name: 'Ana', off: false })
  expect(form.allValues).toEqual({ name: 'Ana', off: false, soft_token: 'T' })
})

test('a form is invalid until its required fields are valid or hidden, and hiding restores the initial value', () => {
  register('name', { valid: false, value: 'A', validate: value => value === 'Ana' })
  form.require('name')
  expect(form.isValid).toBe(false)
  form.change('name', { value: 'Ana' })
  form.setVisibility({ name: false, unknown: false })
  expect(form.isValid).toBe(true)
  expect(form.lookup('name')).toEqual({ value: 'A', invalid: true })
})

test('a field keeps the value that the user has entered when its component mounts again', () => {
  register('name', { value: 'first' })
  form.change('name', { value: 'typed' })
  register('name', { value: 'first' })
  expect(form.lookup('name')).toEqual({ value: 'typed', invalid: false })
})

test('selecting another option toggles the fields of both options, but not those that they have in common', () => {
  const visibilityEvent = (...ids: readonly string[]) =>
    ComponentEvent.parse({ action: { type: 'mobile-api-visibility', data: { params: { show: ids, hide: ids } } } })
  const [previousEvent, event] = [visibilityEvent('card', 'number'), visibilityEvent('account', 'number')]
  for (const id of ['choice', 'card', 'number']) register(id, {})
  register('account', { visible: false })
  form.change('number', { value: 'typed' })
  form.change('choice', { value: 'account', toggledIds: getToggledIds(previousEvent, event), event, previousEvent })
  expect(['card', 'account', 'number'].map(id => form.ownField(id)?.visible)).toEqual([false, true, true])
  expect(form.lookup('number').value).toBe('typed')
})

test.each([
  ['CO', '$232'],
  ['MX', '$232.00'],
  ['BR', 'R$232,00'],
])('the result of a formula is formatted in the currency of the country: %s %s', async (country, formatted) => {
  appSession.country = countryForCode(country)
  register('amount', { value: 200 })
  register('total', { valid: false })
  const expressions = [
    { target: 'unknown', input: '{amount}' },
    { target: 'total', input: '{amount} * 1.16' },
  ]
  await form.submit(ComponentEvent.parse({ action: { type: 'math-evaluation', data: { expressions } } }))
  expect(form.lookup('total').value).toBe(formatted)
})

const evaluation = { type: 'math-evaluation', data: { expressions: [{ target: 'total', input: '{amount} + {tip}' }] } }
test.each([
  ['', evaluation],
  [' in a list of actions', { type: 'mobile-api-multiple-actions', data: { params: { actions: [evaluation] } } }],
])(
  'a total%s is recomputed after a change of any field in its formula, unless the user has overwritten it',
  async (_, action) => {
    const event = ComponentEvent.parse({ action })
    register('amount', { value: 100, getEvents: () => [event] })
    for (const id of ['tip', 'total']) register(id, { value: 0, fromAmount: value => ({ value }) })
    form.change('tip', { value: 5 })
    await expect.poll(() => form.lookup('total').value).toBe(105)
    form.change('total', { value: 90 })
    form.change('tip', { value: 10 })
    register('amount', { value: 200, getEvents: () => [event], runsOnMount: true }) // after a refetch of the page
    await Promise.resolve()
    expect(form.lookup('total').value).toBe(90)
  },
)

const all = Array.from({ length: 9 }, (_, n) => `f${n}`)
test.each<[string, Record<string, [target: string, input: string][]>, Record<string, number>]>([
  [
    'with several formulas',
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
    'with circular formulas',
    Object.fromEntries(['amount', ...all].map(id => [id, ['amount', ...all].map(other => [other, `{${id}} + 1`])])),
    { amount: 100, f0: 101 },
  ],
])(
  'after the user has entered an amount, each dependent field is computed once: fields %s',
  async (_, formulas, results) => {
    for (const id of ['amount', 'fee', 'tax', 'total', 'rest', ...all]) {
      const expressions = (formulas[id] ?? []).map(([target, input]) => ({ target, input }))
      const event = ComponentEvent.parse({ action: { type: 'math-evaluation', data: { expressions } } })
      register(id, { value: 0, getEvents: () => [event], fromAmount: value => ({ value, event }) })
    }
    await form.change('amount', { value: 100, event: form.ownField('amount')?.config.fromAmount?.(0).event })
    expect(Object.fromEntries(Object.keys(results).map(id => [id, form.lookup(id).value]))).toEqual(results)
  },
)

const formulaEvent = (target: string, input: string) =>
  ComponentEvent.parse({ action: { type: 'math-evaluation', data: { expressions: [{ target, input }] } } })

test('of two amounts computed from each other, the initial or entered one keeps its value', async () => {
  const events = { paid: formulaEvent('fee', '{paid} / 3'), fee: formulaEvent('paid', '{fee} * 3') }
  for (const [id, value] of [
    ['paid', 1234],
    ['fee', 0],
  ] as const)
    register(id, {
      value,
      getEvents: () => [events[id]],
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
  'a total is recomputed after another computed field in its formula has changed: %s',
  input => {
    const [event, totalEvent] = [formulaEvent('fee', '{amount} / 10'), formulaEvent('total', input)]
    register('amount', { value: 0, getEvents: () => [event] })
    register('tip', { value: 0, getEvents: () => [totalEvent] })
    for (const id of ['fee', 'total']) register(id, { value: 0, fromAmount: value => ({ value }) })
    form.change('amount', { value: 100, event })
    expect(form.lookup('total').value).toBe(110)
  },
)

test('a computed field runs its event once, not for each amount in its formula, and not after a refetch with equal values', async () => {
  const event = ComponentEvent.parse({ analytics: { name: 'ZELP_TOTAL' } })
  const reported = vi.spyOn(form.sdui, 'trackEvent')
  for (const _ of ['opened', 'refetched']) {
    for (const id of ['amount', 'tip'])
      register(id, { value: 5, runsOnMount: true, getEvents: () => [formulaEvent('total', '{amount} + {tip}')] })
    register('total', { value: 0, fromAmount: value => ({ value, event }) })
    await Promise.resolve()
    expect(form.lookup('total').value).toBe(10)
  }
  expect(reported.mock.calls.filter(([analytics]) => analytics?.name === 'ZELP_TOTAL')).toHaveLength(1)
})

test.each([
  ['by selecting an option', { listEvents: [] }],
  ['by pressing a button', undefined],
])('a hidden input sends the value of an earlier page, but not an entered value that was saved %s', (_, change) => {
  formStore.get(page).updateAllPages('payment', () => ({ city: 'Cali' }))
  register('city', { validate: Boolean, visible: false })
  register('note', { validate: Boolean })
  form.change('note', { value: 'typed' })
  if (change) form.change('note', { value: 'typed', ...change })
  else form.submit(undefined)
  expect(form.allValues).toEqual({ city: 'Cali', note: 'typed' })
  form.setVisibility({ note: false })
  expect(form.allValues).toEqual({ city: 'Cali' })
})

test('a stored coupon isn’t sent again after it was used, but the parameters of the page are', () => {
  const previous = formStore.get(page)
  previous.updateAllPages('payment', () => ({ month: 'May' }))
  const store = new FormStore(new Set([previous]))
  store.updateAllPages('payment', known => ({ ...known, coupon: 'TODAY' }))
  expect(store.mergedValues).toEqual({ month: 'May', coupon: 'TODAY' })
  store.removeSent('payment', { month: 'May', coupon: 'TODAY' })
  expect(store.mergedValues).toEqual({ month: 'May' })
})

test('a formula without a valid result changes no field and leaves the form valid', () => {
  const event = formulaEvent('share', '100 / {people}')
  register('people', { value: 2, getEvents: () => [event] })
  register('share', { value: 50, fromAmount: value => ({ value }) })
  form.require('share')
  form.change('people', { value: 0, event })
  expect([form.isValid, form.values]).toEqual([true, { people: 0, share: 50 }])
})
