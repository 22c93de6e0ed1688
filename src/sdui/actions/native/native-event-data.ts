import type { SentMessageId } from '../../../host-bridge/sent-message-ids'
import { boolean, type Fields, literal, record, type Schema, string, union } from '../../../records'

const validate_password = boolean.default(false)

/** Actions that the host runs. Each key is the id of the message to the host. */
const hostActions = {
  wallet: nativeAction('wallet', { section: string, validate_password }),
  cardPayment: nativeAction('card_payment', { contract_code: string, validate_password }, { overrideName: true }),
  creditLineLimit: nativeAction('credit-line-limit', { validate_password }),
  liveChat: nativeAction('live-chat', { sourceStr: string, form_id: string, validate_password }),
  purchaseConfirmation: nativeAction('purchase-confirmation', {
    card_type: string,
    recognized: boolean,
    validate_password,
  }),
  freeze: nativeAction('freeze', {
    physical_code: string,
    physical_state: string,
    virtual_code: string,
    virtual_state: string,
    contract_type: string,
    validate_password,
  }),
  purchaseConfirmationModal: nativeAction('purchase-confirmation-modal', {
    card_type: string,
    purchase_name: string,
    purchase_date: string,
    purchase_amount: string,
    validate_password,
  }),
  secureWebview: nativeAction('secure-webview', { url: string, team: string, validate_password }),
  openNativePath: nativeAction(
    'open-native-path',
    { path: string, clean: boolean.default(true) },
    { overrideName: true },
  ),
  creditStatement: nativeAction('credit_statement', { contract_code: string, validate_password }),
  googlePay: nativeAction('google_pay', { last_four: string }),
  changePin: nativeAction('change_pin', {
    contract_code: string,
    contract_type: string,
    is_physical_inactive: boolean,
    is_secured_card: boolean,
    validate_password,
  }),
  applePay: nativeAction('show-apple-wallet', { last_digits: string, contract_code: string, contract_type: string }),
  securityOptions: nativeAction('security_options', { validate_password }, { disallowParams: true }),
  accountStatement: nativeAction('account_statement', { validate_password }, { disallowParams: true }),
  kycProofOfAddress: nativeAction('kyc-proof-of-address', { validate_password }, { disallowParams: true }),
  reloadBalance: nativeAction('reload-balance', { validate_password }, { disallowParams: true, needsRefetch: false }),
} satisfies Partial<Record<SentMessageId, unknown>>

/** Actions that the module runs itself. */
export const webActions = {
  homeEntranceToast: nativeAction('home-entrance-toast', { message: string }, { needsRefetch: false }),
  openUrl: nativeAction('open-url', { url: string, is_pdf: boolean.default(false) }),
  openExternalUrl: nativeAction('open-external-url', { url: string }),
  reloadSdui: nativeAction('reload-sdui', {}, { needsRefetch: false }),
}

function nativeAction<const Name extends string, const Keys extends Fields>(
  name: Name,
  keys: Keys,
  options: NativeOptions = {},
) {
  return { name, payload: record('NativeEventData', { ...keys, action_name: literal(name) }), ...options }
}

interface NativeOptions {
  /** Replaces the `action_name` in the backend's `params`. */
  readonly overrideName?: boolean
  /** Rejects the action if the backend sends a `params` object. */
  readonly disallowParams?: boolean
  /** Refetches the page when the user returns from the opened screen. Default: true. */
  readonly needsRefetch?: boolean
}

const actions = [...Object.values(hostActions), ...Object.values(webActions)]
const flatSchema = union(
  'NativeEventData',
  'action_name',
  Object.fromEntries(actions.map(({ name, payload }) => [name, payload])),
)

/** Parses both formats that the backend uses: parameters next to `action_name`, or in a `params` object. */
export const NativeEventData = {
  parse(json: unknown): NativeEventData {
    const { action_name, params } = Object(json)
    if (params === undefined || params === null) return flatSchema.parse(json)
    const payload: Schema | undefined = actions.find(
      ({ name, disallowParams }) => name === action_name && !disallowParams,
    )?.payload
    if (!payload) throw new Error('Could not determine the constructor for mapping from JSON')
    return payload.parse(params) as NativeEventData // parsed by the schema of the action
  },
}
export type NativeEventData = InstanceType<(typeof actions)[number]['payload']>

export const needsRefetch = (data: NativeEventData) =>
  actions.find(({ payload }) => data instanceof payload)?.needsRefetch ?? true

/** Returns the message that asks the host to run this action, or `undefined` if the module runs it itself. */
export function getHostMessage(data: NativeEventData) {
  for (const [messageId, { name, payload, overrideName }] of Object.entries(hostActions))
    if (data instanceof payload)
      return {
        messageId: messageId as keyof typeof hostActions, // `Object.entries` returns the keys as strings
        params: { ...data.toJSON(), ...(overrideName && { action_name: name }) },
      }
  return undefined
}
