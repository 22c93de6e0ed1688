import type { RewardsRedeemAmountCopies } from '../copies'

/** Where cashback goes, as its pages speak of it. */
interface Destination {
  readonly subtitle: keyof typeof RewardsRedeemAmountCopies.ids
  /** Money that stays money: it is transferred, all else is converted. */
  readonly isOwnAccount?: boolean
}

const credits: Destination = { subtitle: 'subtitleCredits' }

const destinations = new Map<string, Destination>([
  ['REDEEM_RC', credits],
  ['REDEEM_WALLET', { subtitle: 'subtitleWallet', isOwnAccount: true }],
  ['REDEEM_ACCOUNT', { subtitle: 'subtitleAccount', isOwnAccount: true }],
  ['REDEEM_LM', { subtitle: 'subtitleLifemiles' }],
  ['REDEEM_LATAM', { subtitle: 'subtitleLatamiles' }],
])

/** A code of tomorrow reads as credits. */
export const destinationOf = (reference: string) => destinations.get(reference) ?? credits

/** An airline's miles. */
export interface LoyaltyProgram {
  /** Its name in the backend's paths. */
  readonly path: string
  readonly copyPrefix: 'lifemiles' | 'latamiles'
  /** Its member numbers are digits. */
  readonly hasNumericIds: boolean
}

export const programOf = (reference: string): LoyaltyProgram =>
  reference === 'REDEEM_LATAM'
    ? { path: 'latam', copyPrefix: 'latamiles', hasNumericIds: true }
    : { path: 'lm', copyPrefix: 'lifemiles', hasNumericIds: false }
