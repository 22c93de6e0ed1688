import { lenient, lenientList, lenientText } from '../../host-bridge/lenient'
import { enumeration, flag, list, nested, oneOf, real, record, text, textOrNumber } from '../../records'

/** How the user stands with the card. Only `operative` leaves the cashback open. */
export const AccountDelinquencyStatus = enumeration('AccountDelinquencyStatus', {
  writeOff: 'CASTIGADA',
  mandatoryDues: 'MORA_EN_PARCELADO_OBLIGATORIO',
  serious: 'MORA_GRAVE',
  light: 'MORA_LEVE',
  operative: 'OPERATIVO',
  /** A word of tomorrow: the page stands, but nothing is redeemed. */
  unknown: '',
})

export class CashbackAccountStatus extends record('CashbackAccountStatus', {
  accountPay: flag.from('account_pay').or(false),
  debitCard: flag.from('debit_card').or(false),
  creditCard: flag.from('credit_card').or(false),
  isHolder: flag.from('is_holder').or(false),
  status: oneOf(AccountDelinquencyStatus.readOr('unknown')).or('operative'),
}) {
  /** Until the card is paid. What a status of tomorrow means isn't known: nothing is redeemed then, and nobody is told to pay. */
  get isBlocked() {
    return this.status !== 'operative' && this.status !== 'unknown'
  }
}

export class CashbackBalance extends record('CashbackBalance', {
  amount: real,
  accumulatedDebit: real.from('accumulated_debit'),
  accumulatedCredit: real.from('accumulated_credit'),
  amountPendingApproval: real.from('amount_pending_approval').or(0),
}) {}

export const RewardsMovementStatus = enumeration('RewardsMovementStatus', {
  approved: 'APPROVED',
  pending: 'PENDING',
  rejected: 'REJECTED',
})

/** What kind of movement it is: each is explained in its own way. */
export const RewardsMovementKind = enumeration('RewardsMovementKind', {
  defaultType: 'DEFAULT',
  redeem: 'REDEEM',
  voidOrRefund: 'VOID',
  accumulate: 'ACCUMULATE',
  multicampaign: 'MULTICAMPAIGN',
})

/** What has led to it. */
export const RewardsMovementType = enumeration('RewardsMovementType', {
  defaultType: 'DEFAULT',
  trxVoid: 'TRANSACTION',
  manualVoid: 'DESCOMPENSATION',
  redeemTC: 'REDEEM_TC',
  redeemWallet: 'REDEEM_WALLET',
  redeemCredits: 'REDEEM_RC',
  wBonus: 'WB',
})

class MovementDetailEntry extends record('MovementDetailEntry', { key: textOrNumber, value: textOrNumber }) {}

/** Cashback that came or went. Its amounts and its date are texts, shown as they come. */
export class RewardsMovement extends record('RewardsMovement', {
  traceabilityId: lenientText('traceability_id'),
  amount: lenientText('amount'),
  name: lenientText('name'),
  icon: lenientText('icon'),
  description: lenientText('description'),
  createdAt: lenientText('created_at'),
  /** Begins with "-" when cashback has left. */
  value: lenientText('value'),
  statusType: oneOf(RewardsMovementStatus.readOr('approved')).from('status_type').or('approved'),
  status: lenientText('status'),
  kind: oneOf(RewardsMovementKind.readOr('defaultType')).from('type').or('defaultType'),
  movementType: oneOf(RewardsMovementType.readOr('defaultType')).from('movement_type').or('defaultType'),
  detail: lenient(lenientList(nested(MovementDetailEntry)).or([])),
  automaticRedeem: lenientText('automatic_redeem'),
  originBenefit: lenientText('origin_benefit'),
}) {
  get isDebit() {
    return this.value.startsWith('-')
  }
}

export class RewardsMovementsPage extends record('RewardsMovementsPage', {
  content: list(nested(RewardsMovement)),
  last: flag.or(false),
}) {}

/** Names of colour tokens, by which the backend colours a part of a screen. */
export class ColorsConfigModel extends record('ColorsConfigModel', {
  titleColor: text.from('title_color').optional(),
  subtitleColor: text.from('subtitle_color').optional(),
  backgroundColor: text.from('background_color').optional(),
  borderColor: text.from('border_color').optional(),
  descriptionColor: text.from('description_color').optional(),
}) {}
