import { boolean, type Fields, literal, record, type Schema, string, union } from '../../../records'

const validate_password = boolean.default(false)

/** What the host does for a "mobile-api-native" action, under the id of the message that asks for it. */
const hostActions = {
  wallet: native('wallet', { section: string, validate_password }),
  cardPayment: native('card_payment', { contract_code: string, validate_password }, { sentUnderItsName: true }),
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
  openNativePath: native(
    'open-native-path',
    { path: string, clean: boolean.default(true) },
    { sentUnderItsName: true },
  ),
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
  reloadBalance: native('reload-balance', { validate_password }, { withoutParams: true }),
}

/** What the module does itself. */
export const moduleActions = {
  homeEntranceToast: native('home-entrance-toast', { message: string }),
  openUrl: native('open-url', { url: string, is_pdf: boolean.default(false) }),
  openExternalUrl: native('open-external-url', { url: string }),
  reloadSdui: native('reload-sdui', {}),
}

function native<const Name extends string, const Keys extends Fields>(name: Name, keys: Keys, rules: NativeRules = {}) {
  return { name, payload: record('NativeEventData', { ...keys, action_name: literal(name) }), ...rules }
}

interface NativeRules {
  /** The host gets this name whatever `action_name` the backend has sent. */
  readonly sentUnderItsName?: boolean
  /** Known only where the data has no "params". */
  readonly withoutParams?: boolean
}

const actions = [...Object.values(hostActions), ...Object.values(moduleActions)]
const flat = union(
  'NativeEventData',
  'action_name',
  Object.fromEntries(actions.map(({ name, payload }) => [name, payload])),
)

/** The payload stands in the data itself, or under its "params"; there it may bring an `action_name` of its own. */
export const NativeEventData = {
  parse(json: unknown): NativeEventData {
    const { action_name, params } = Object(json)
    if (params === undefined || params === null) return flat.parse(json)
    const payload: Schema | undefined = actions.find(
      ({ name, withoutParams }) => name === action_name && !withoutParams,
    )?.payload
    if (!payload) throw new Error('Could not determine the constructor for mapping from JSON')
    return payload.parse(params) as NativeEventData // each payload reads its own record
  },
}
export type NativeEventData = InstanceType<(typeof actions)[number]['payload']>

/** The message that asks the host for an action; none for those that the module does itself. */
export function messageForNative(data: NativeEventData) {
  for (const [messageId, { name, payload, sentUnderItsName }] of Object.entries(hostActions))
    if (data instanceof payload)
      return { messageId, params: { ...data.toJSON(), ...(sentUnderItsName && { action_name: name }) } }
  return undefined
}
