import { boolean, type Fields, literal, record, type Schema, string, union } from '../../../records'

const validate_password = boolean.default(false)

/** The "mobile-api-native" actions that the host app runs. Each key is the id of the message that is sent to the host. */
const hostActions = {
  wallet: native('wallet', { section: string, validate_password }),
  cardPayment: native('card_payment', { contract_code: string, validate_password }, { overrideName: true }),
  creditLineLimit: native('credit-line-limit', { validate_password }),
  liveChat: native('live-chat', { sourceStr: string, form_id: string, validate_password }),
  purchaseConfirmation: native('purchase-confirmation', { card_type: string, recognized: boolean, validate_password }),
  freeze: native('freeze', {
    physical_code: string,
    physical_state: string,
    virtual_code: string,
    virtual_state: string,
    contract_type: string,
    validate_password,
  }),
  purchaseConfirmationModal: native('purchase-confirmation-modal', {
    card_type: string,
    purchase_name: string,
    purchase_date: string,
    purchase_amount: string,
    validate_password,
  }),
  secureWebview: native('secure-webview', { url: string, team: string, validate_password }),
  openNativePath: native('open-native-path', { path: string, clean: boolean.default(true) }, { overrideName: true }),
  creditStatement: native('credit_statement', { contract_code: string, validate_password }),
  googlePay: native('google_pay', { last_four: string }),
  changePin: native('change_pin', {
    contract_code: string,
    contract_type: string,
    is_physical_inactive: boolean,
    is_secured_card: boolean,
    validate_password,
  }),
  applePay: native('show-apple-wallet', { last_digits: string, contract_code: string, contract_type: string }),
  securityOptions: native('security_options', { validate_password }, { withoutParams: true }),
  accountStatement: native('account_statement', { validate_password }, { withoutParams: true }),
  kycProofOfAddress: native('kyc-proof-of-address', { validate_password }, { withoutParams: true }),
  reloadBalance: native('reload-balance', { validate_password }, { withoutParams: true, needsRefetch: false }),
}

/** The "mobile-api-native" actions that this module runs itself. */
export const moduleActions = {
  homeEntranceToast: native('home-entrance-toast', { message: string }, { needsRefetch: false }),
  openUrl: native('open-url', { url: string, is_pdf: boolean.default(false) }),
  openExternalUrl: native('open-external-url', { url: string }),
  reloadSdui: native('reload-sdui', {}, { needsRefetch: false }),
}

function native<const Name extends string, const Keys extends Fields>(
  name: Name,
  keys: Keys,
  options: NativeOptions = {},
) {
  return { name, payload: record('NativeEventData', { ...keys, action_name: literal(name) }), ...options }
}

interface NativeOptions {
  /** Always sends the name of this action as `action_name`, even if the `params` from the backend contain another one. */
  readonly overrideName?: boolean
  /** If the backend sends a `params` object for this action, the action is invalid. */
  readonly withoutParams?: boolean
  /** Whether the user may change data on the opened screen. If so, the page is refetched when the user returns. Default: true. */
  readonly needsRefetch?: boolean
}

const actions = [...Object.values(hostActions), ...Object.values(moduleActions)]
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
      ({ name, withoutParams }) => name === action_name && !withoutParams,
    )?.payload
    if (!payload) throw new Error('Could not determine the constructor for mapping from JSON')
    return payload.parse(params) as NativeEventData // parsed by the schema of the action
  },
}
export type NativeEventData = InstanceType<(typeof actions)[number]['payload']>

export const needsRefetch = (data: NativeEventData) =>
  actions.find(({ payload }) => data instanceof payload)?.needsRefetch ?? true

/** Returns the message that makes the host app run an action, or `undefined` if this module runs it. */
export function messageForNative(data: NativeEventData) {
  for (const [messageId, { name, payload, overrideName }] of Object.entries(hostActions))
    if (data instanceof payload)
      return { messageId, params: { ...data.toJSON(), ...(overrideName && { action_name: name }) } }
  return undefined
}
