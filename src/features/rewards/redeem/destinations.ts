import type { RewardsRedeemAmountCopies } from '../copies'

/** Where redeemed cashback goes. */
interface Destination {
  readonly subtitle: keyof typeof RewardsRedeemAmountCopies.ids
  /** True if the cashback goes to an account of the user, and false for credits and miles. */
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

export const destinationFor = (reference: string) => destinations.get(reference) ?? credits

/** An airline's loyalty program. */
export interface LoyaltyProgram {
  /** Name of the program in the URLs of the backend. */
  readonly path: string
  /** Prefix of the program's texts in `RewardsLoyaltyCopies`. */
  readonly copyPrefix: 'lifemiles' | 'latamiles'
  /** True if membership IDs contain only digits. */
  readonly hasNumericIds: boolean
}

export const loyaltyProgramFor = (reference: string): LoyaltyProgram =>
  reference === 'REDEEM_LATAM'
    ? { path: 'latam', copyPrefix: 'latamiles', hasNumericIds: true }
    : { path: 'lm', copyPrefix: 'lifemiles', hasNumericIds: false }
