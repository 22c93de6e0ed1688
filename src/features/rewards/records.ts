import { lenient, lenientList, lenientText } from '../../host-bridge/lenient'
import { array, boolean, enumeration, nested, number, picklist, record, string, stringOrNumber } from '../../records'

/** Whether the user is late with credit card payments. */
export const AccountDelinquencyStatus = enumeration('AccountDelinquencyStatus', {
  writeOff: 'CASTIGADA',
  mandatoryDues: 'MORA_EN_PARCELADO_OBLIGATORIO',
  serious: 'MORA_GRAVE',
  light: 'MORA_LEVE',
  operative: 'OPERATIVO',
  /** Any status that this version of the module doesn't know. */
  unknown: '',
})

export class CashbackAccountStatus extends record('CashbackAccountStatus', {
  accountPay: boolean.from('account_pay').default(false),
  debitCard: boolean.from('debit_card').default(false),
  creditCard: boolean.from('credit_card').default(false),
  isHolder: boolean.from('is_holder').default(false),
  status: picklist(AccountDelinquencyStatus.fallback('unknown')).default('operative'),
}) {
  /** True if the user must pay an overdue credit card bill before redeeming cashback. */
  get isBlocked() {
    return this.status !== 'operative' && this.status !== 'unknown'
  }
}

export class CashbackBalance extends record('CashbackBalance', {
  amount: number,
  accumulatedDebit: number.from('accumulated_debit'),
  accumulatedCredit: number.from('accumulated_credit'),
  amountPendingApproval: number.from('amount_pending_approval').default(0),
}) {}

export const RewardsMovementStatus = enumeration('RewardsMovementStatus', {
  approved: 'APPROVED',
  pending: 'PENDING',
  rejected: 'REJECTED',
})

/** Determines the layout of the details page. */
export const RewardsMovementKind = enumeration('RewardsMovementKind', {
  defaultType: 'DEFAULT',
  redeem: 'REDEEM',
  voidOrRefund: 'VOID',
  accumulate: 'ACCUMULATE',
  multicampaign: 'MULTICAMPAIGN',
})

/** Why the cashback was earned or redeemed. */
export const RewardsMovementType = enumeration('RewardsMovementType', {
  defaultType: 'DEFAULT',
  transactionVoid: 'TRANSACTION',
  manualVoid: 'DESCOMPENSATION',
  redeemCreditCard: 'REDEEM_TC',
  redeemWallet: 'REDEEM_WALLET',
  redeemCredits: 'REDEEM_RC',
  welcomeBonus: 'WB',
})

class MovementDetailEntry extends record('MovementDetailEntry', { key: stringOrNumber, value: stringOrNumber }) {}

/** Cashback that was earned or redeemed. */
export class RewardsMovement extends record('RewardsMovement', {
  traceabilityId: lenientText('traceability_id'),
  /** Total of the purchase that has earned the cashback. */
  amount: lenientText('amount'),
  name: lenientText('name'),
  icon: lenientText('icon'),
  description: lenientText('description'),
  createdAt: lenientText('created_at'),
  /** The amount of cashback, with a leading "-" if it was redeemed. */
  value: lenientText('value'),
  statusType: picklist(RewardsMovementStatus.fallback('approved')).from('status_type').default('approved'),
  status: lenientText('status'),
  kind: picklist(RewardsMovementKind.fallback('defaultType')).from('type').default('defaultType'),
  movementType: picklist(RewardsMovementType.fallback('defaultType')).from('movement_type').default('defaultType'),
  detail: lenient(lenientList(nested(MovementDetailEntry)).default([])),
  /** A notice if the cashback was redeemed automatically. */
  automaticRedeem: lenientText('automatic_redeem'),
  /** Name of the benefit that has earned the cashback. */
  originBenefit: lenientText('origin_benefit'),
}) {
  get isDebit() {
    return this.value.startsWith('-')
  }
}

export class RewardsMovementsPage extends record('RewardsMovementsPage', {
  content: array(nested(RewardsMovement)),
  last: boolean.default(false),
}) {}

/** Color tokens of the design system, chosen by the backend. */
export class ColorsConfigModel extends record('ColorsConfigModel', {
  titleColor: string.from('title_color').optional(),
  subtitleColor: string.from('subtitle_color').optional(),
  backgroundColor: string.from('background_color').optional(),
  borderColor: string.from('border_color').optional(),
  descriptionColor: string.from('description_color').optional(),
}) {}

/** If the colors are missing, `colorForToken` uses its fallbacks, because it doesn't know the token "?". */
export const colorsConfig = nested(ColorsConfigModel).default(
  new ColorsConfigModel({ titleColor: '?', subtitleColor: '?', descriptionColor: '?', backgroundColor: '?' }),
)
