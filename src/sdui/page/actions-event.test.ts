import { describe, expect, test } from 'vitest'
import { JsonUnionError } from '../../records'
import { getHostMessage, NativeEventData } from '../actions/native/native-event-data'
import { ComponentEvent } from '../engine/component-event'
import { ActionsEvent } from './actions-event'

type Json = Record<string, unknown>
const toast = { type: 'mobile-api-toast', data: { message: 'Listo' } }
const next = { action: toast }
const flow = { action_name: 'detail', module: 'movements', method: 'GET' }

/** Each action type with its required data, and with some defaults that the parsed action has. */
const samples: [keyof typeof ActionsEvent.variants, data: Json, defaults?: Json][] = [
  ['mobile-api-navigation', flow, { params: undefined, action_text: undefined }],
  ['mobile-api-clean-navigation', flow],
  ['quillmore-navigation', { path: 'pockets/landing', clean: false }, { replace: false, method: 'GET' }],
  ['mobile-api-http-request', flow],
  ['mobile-api-native', { action_name: 'google_pay', last_four: '4242' }],
  ['mobile-api-clipboard-copy', { action_text: 'Copiado', content_value: '123' }],
  ['mobile-api-form-submit', flow],
  ['mobile-api-visibility', { params: { show: ['a'] } }, { params: { show: ['a'], hide: [] } }],
  ['mobile-api-deeplink', { deeplink: 'app://card' }],
  ['mobile-api-multiple-actions', { params: { actions: [toast, toast] } }],
  ['quillmore-modal-toggle', { show: true }, { remote_attributes: undefined }],
  ['quillmore-filter', { type: 'title', filter: 'a' }],
  ['http-request', { path: 'a/b', method: 'post' }, { show_loader: true }],
  ['mobile-api-toast', { message: 'Listo' }, { is_warning: undefined }],
  [
    'quillmore-firebase',
    { path: 'a', method: 'get', channel_name: 'c', timeout: 10, fallback: next, fallback_timeout: next },
  ],
  ['quillmore-firebase-listening', { path: 'a' }, { channel_name: '', timeout: 30000 }],
  ['mobile-api-open-native-flow', { message_id: 'kyc' }, { data_to_send: undefined }],
  ['mobile-api-share-image', {}, { delay: 150, message: '' }],
  ['mobile-api-share-text', { message: 'Hola' }],
  ['local-storage', {}],
  ['location-status', {}],
  ['open-settings', { flow_id: 'location' }],
  ['math-evaluation', { expressions: [{ target: 'total', input: '{amount} * 2' }] }],
  ['open-url', { url_to_open: 'https://a.co' }, { should_close_to_url: undefined }],
  ['open-map', { url: 'https://maps.co/{latitude}' }, { zoom: 6 }],
]

describe.each(samples)('%s', (type, data, defaults = {}) => {
  test('is parsed with all required fields, and rejected without one of them', () => {
    const action = ActionsEvent.parse({ type, data })
    expect(action.data).toMatchObject(defaults)
    expect(JSON.parse(JSON.stringify(ActionsEvent.serialize(action)))).toMatchObject({ type, data })
    for (const key of Object.keys(data))
      expect(() => ActionsEvent.parse({ type, data: { ...data, [key]: undefined } }), key).toThrow()
    expect(() => ActionsEvent.parse({ type })).toThrow('data: expected')
  })
})

describe('action', () => {
  test.each([
    [{ type: 'open-PDF', data: {} }, 'OpenPdfAction.data: expected a string, received an object'],
    [{ type: 'open-pdf', data: 'a' }, 'Invalid union type "open-pdf"!'],
    [{ type: 'mobile-api-toast', data: { message: 1 } }, 'ToastData.message: expected a string, received a number'],
    [{ type: 'mobile-api-multiple-actions', data: { params: { actions: [{}] } } }, 'Invalid union type "null"!'],
  ])('%j is rejected with the reason', (json, message) => {
    expect(() => ActionsEvent.parse(json)).toThrow(message)
  })

  test('equals another one with the same type and data, except quillmore-navigation', () => {
    const read = (type: string, close_flow?: boolean) =>
      ActionsEvent.parse({ type, close_flow, data: { ...flow, path: 'a', clean: true, params: { x: null } } })
    expect(read('mobile-api-navigation').equals(read('mobile-api-navigation'))).toBe(true)
    expect(read('mobile-api-navigation').equals(read('mobile-api-navigation', false))).toBe(false)
    expect(read('mobile-api-navigation').equals(read('mobile-api-clean-navigation'))).toBe(false)
    expect(read('quillmore-navigation').equals(read('quillmore-navigation'))).toBe(false)
  })
})

const request = (method: string) => ({ action: { type: 'http-request', data: { path: 'cards', method } } })
test.each([
  ['POST', true],
  ['get', false],
])('an action that can send a %s request later changes data: %s', (method, expected) => {
  const url = { url_to_open: 'https://a.co', on_success_action: request(method) }
  const actions = [toast, { type: 'open-url', data: url }]
  const list = ActionsEvent.parse({ type: 'mobile-api-multiple-actions', data: { params: { actions } } })
  expect(list.changesData).toBe(expected)
})

describe('event', () => {
  test.each([{}, { type: null }])('%j has the default type click', json => {
    expect(ComponentEvent.parse(json)).toMatchObject({ type: 'click', analytics: undefined, action: undefined })
  })

  test.each([
    [{ type: 'Click' }, '`Click` is not one of the supported values: click, show, abandon, swipe, success, failure'],
    [{ analytics: { params: { id: 7 } } }, 'EventAnalytics.params: id: expected a string, received a number'],
  ])('%j is rejected with the reason', (json, message) => {
    expect(() => ComponentEvent.parse(json)).toThrow(message)
  })
})

describe('native action', () => {
  const pin = { contract_code: '1', contract_type: 'credit', is_physical_inactive: false, is_secured_card: true }

  test.each([
    [
      { action_name: 'change_pin', ...pin },
      'changePin',
      { ...pin, validate_password: false, action_name: 'change_pin' },
    ],
    [{ action_name: 'google_pay', last_four: '4242' }, 'googlePay', { last_four: '4242', action_name: 'google_pay' }],
    [
      { action_name: 'google_pay', params: { last_four: '4242', action_name: 'x' } },
      'googlePay',
      { last_four: '4242', action_name: 'x' },
    ],
    [
      { action_name: 'card_payment', params: { contract_code: '1', action_name: 'x' } },
      'cardPayment',
      { contract_code: '1', validate_password: false, action_name: 'card_payment' },
    ],
    [
      { action_name: 'open-native-path', path: 'a' },
      'openNativePath',
      { path: 'a', clean: true, action_name: 'open-native-path' },
    ],
  ])('%j is sent to the host as message %s', (json, messageId, params) => {
    const message = getHostMessage(NativeEventData.parse(json))
    expect(message?.messageId).toBe(messageId)
    expect(JSON.stringify(message?.params)).toBe(JSON.stringify(params)) // the host expects this order
  })

  test.each([
    { action_name: 'open-url', url: 'https://a.co' },
    { action_name: 'reload-sdui', params: {} },
  ])('%j is run by the module and has no message', json => {
    expect(getHostMessage(NativeEventData.parse(json))).toBeUndefined()
  })

  test('is compared by its type, ignoring action_name in params', () => {
    const wallet = (action_name?: string) =>
      NativeEventData.parse({ action_name: 'wallet', params: { section: 'a', action_name } })
    expect(wallet().equals(wallet('other'))).toBe(true)
    const reload = NativeEventData.parse({ action_name: 'reload-balance' })
    expect(reload.equals(NativeEventData.parse({ action_name: 'security_options' }))).toBe(false)
  })

  test.each([
    [{ action_name: 'reload-balance', params: {} }, 'Could not determine the constructor for mapping from JSON'],
    [{ action_name: 'toString', params: {} }, 'Could not determine the constructor for mapping from JSON'],
    [{ action_name: 'google_pay' }, 'NativeEventData.last_four: expected a string, received undefined'],
  ])('%j is rejected with the reason', (json, message) => {
    expect(() => NativeEventData.parse(json)).toThrow(message)
  })

  test('with an unknown name is rejected with a union error', () => {
    expect(() => NativeEventData.parse({ action_name: 'other' })).toThrow(
      expect.objectContaining({ constructor: JsonUnionError, key: 'action_name', className: 'NativeEventData' }),
    )
  })
})
