import { type Fields, flag, type Readable, record, tag, text, union } from '../../../records'

const validate_password = flag.or(false)

/** What the host does for a "mobile-api-native" action, under the id of the message that asks for it. */
const hostActions = {
  wallet: native('wallet', { section: text, validate_password }),
  cardPayment: native('card_payment', { contract_code: text, validate_password }, { sentUnderItsName: true }),
  creditLineLimit: native('credit-line-limit', { validate_password }),
  liveChat: native('live-chat', { sourceStr: text, form_id: text, validate_password }),
  purchaseConfirmation: native('purchase-confirmation', { card_type: text, recognized: flag, validate_password }),
  freeze: native('freeze', {
    physical_code: text,
    physical_state: text,
    virtual_code: text,
    virtual_state: text,
    contract_type: text,
    validate_password,
  }),
  purchaseConfirmationModal: native('purchase-confirmation-modal', {
    card_type: text,
    purchase_name: text,
    purchase_date: text,
    purchase_amount: text,
    validate_password,
  }),
  secureWebview: native('secure-webview', { url: text, team: text, validate_password }),
  openNativePath: native('open-native-path', { path: text, clean: flag.or(true) }, { sentUnderItsName: true }),
  creditStatement: native('credit_statement', { contract_code: text, validate_password }),
  googlePay: native('google_pay', { last_four: text }),
  changePin: native('change_pin', {
    contract_code: text,
    contract_type: text,
    is_physical_inactive: flag,
    is_secured_card: flag,
    validate_password,
  }),
  applePay: native('show-apple-wallet', { last_digits: text, contract_code: text, contract_type: text }),
  securityOptions: native('security_options', { validate_password }, { withoutParams: true }),
  accountStatement: native('account_statement', { validate_password }, { withoutParams: true }),
  kycProofOfAddress: native('kyc-proof-of-address', { validate_password }, { withoutParams: true }),
  reloadBalance: native('reload-balance', { validate_password }, { withoutParams: true }),
}

/** What the module does itself. */
export const moduleActions = {
  homeEntranceToast: native('home-entrance-toast', { message: text }),
  openUrl: native('open-url', { url: text, is_pdf: flag.or(false) }),
  openExternalUrl: native('open-external-url', { url: text }),
  reloadSdui: native('reload-sdui', {}),
}

function native<const Name extends string, const Keys extends Fields>(name: Name, keys: Keys, rules: NativeRules = {}) {
  return { name, payload: record('NativeEventData', { ...keys, action_name: tag(name) }), ...rules }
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
  read(json: unknown): NativeEventData {
    const { action_name, params } = Object(json)
    if (params === undefined || params === null) return flat.read(json)
    const payload: Readable | undefined = actions.find(
      ({ name, withoutParams }) => name === action_name && !withoutParams,
    )?.payload
    if (!payload) throw new Error('Could not determine the constructor for mapping from JSON')
    return payload.read(params) as NativeEventData // each payload reads its own record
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
