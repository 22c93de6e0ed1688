import type { RewardsRedeemAmountCopies } from '../copies'

/** Where redeemed cashback goes. The texts of the redeem screens depend on it. */
interface Destination {
  readonly subtitle: keyof typeof RewardsRedeemAmountCopies.ids
  /** True if the cashback is transferred to an account of the user. Otherwise, it is converted to credits or miles. */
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

/** Returns the destination of a redeem option. For unknown options, the app shows the texts of credits. */
export const destinationFor = (reference: string) => destinations.get(reference) ?? credits

/** An airline's loyalty program, in which users collect miles. */
export interface LoyaltyProgram {
  /** Name of the program in the URLs of the backend. */
  readonly path: string
  /** The names of the program's texts start with this prefix. */
  readonly copyPrefix: 'lifemiles' | 'latamiles'
  /** True if the IDs of its members contain only digits. */
  readonly hasNumericIds: boolean
}

export const loyaltyProgramFor = (reference: string): LoyaltyProgram =>
  reference === 'REDEEM_LATAM'
    ? { path: 'latam', copyPrefix: 'latamiles', hasNumericIds: true }
    : { path: 'lm', copyPrefix: 'lifemiles', hasNumericIds: false }
