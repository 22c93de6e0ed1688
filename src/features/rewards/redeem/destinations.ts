import type { RewardsRedeemAmountCopies } from '../copies'

/** Determines the texts of the redeem screens. */
interface Destination {
  readonly subtitle: keyof typeof RewardsRedeemAmountCopies.ids
  /** The texts speak of a transfer if the money goes to the user's own account, and otherwise of a conversion. */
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

/** Unknown destinations use the texts of credits. */
export const destinationOf = (reference: string) => destinations.get(reference) ?? credits

/** A program of an airline, in which users collect miles. */
export interface LoyaltyProgram {
  /** Name of the program in the URLs of the backend. */
  readonly path: string
  readonly copyPrefix: 'lifemiles' | 'latamiles'
  /** True if the ids of members consist of digits only. */
  readonly hasNumericIds: boolean
}

export const programOf = (reference: string): LoyaltyProgram =>
  reference === 'REDEEM_LATAM'
    ? { path: 'latam', copyPrefix: 'latamiles', hasNumericIds: true }
    : { path: 'lm', copyPrefix: 'lifemiles', hasNumericIds: false }
