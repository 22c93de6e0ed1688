import type { Copies, CopyTexts, PageCopies } from '../../../copies/define-copies'
import type { TextGetter } from '../../../copies/use-copy'
import type { RequestApi } from '../../../host-bridge/host-request'
import { endVisit, type Route } from '../../../screen-kit/navigation/route'
import { useMarketOf } from '../../../screen-kit/navigation/use-page'
import {
  BillingHomeModuleCopies,
  BillingHomeModuleCopiesMx,
  billingSummaryCopies,
  billingSummaryCopiesMx,
  CardStatementCommonModuleCopies,
  CardStatementCommonModuleCopiesMx,
} from '../copies'
import type { ErrorCopies } from '../statement-error-view'
import type { AplState } from './records'

/** The differences between the statement in Mexico and in all other countries. */
export interface StatementMarket {
  readonly api: RequestApi
  /** The country in request paths. Defaults to the user's country. */
  readonly country?: string
  readonly movementsVersion: number
  readonly pageCopies: PageCopies
  readonly copies: Copies<SharedKeys<typeof BillingHomeModuleCopies, typeof BillingHomeModuleCopiesMx>>
  readonly errorCopies: ErrorCopies
  readonly debtText: (debt: Debt, texts: TextGetter) => string
  readonly events: StatementEvents
  /** How the user leaves the page. */
  readonly exits: Pick<Route, 'exit' | 'back'>
  /** Blurs the summary and disables the transactions while the user has overdue debt. */
  readonly lockedByDebt: boolean
  /** Loads the transactions at the same time as the summary. */
  readonly preloadMovements: boolean
  /** Shows a note while the billing period is in progress, because the amounts may still change. */
  readonly withProgressNote: boolean
  /** Shows a third line of details for each transaction. */
  readonly withThirdLine: boolean
}

/** The names of analytics events. If a name is undefined, the event isn't sent. */
interface StatementEvents {
  readonly opened?: string
  /** Sent when the page opens, and again after a successful retry. */
  readonly viewed?: string
  readonly tagSelected: string
  readonly withInvoice: string
  readonly withoutInvoice?: string
  readonly movementsShown?: string
  readonly movementsReloaded?: string
  readonly statementFailed?: string
  readonly movementsFailed?: string
}

export type Debt = Exclude<AplState, 'operative'>
type SharedKeys<A extends Copies, B extends Copies> = keyof CopyTexts<A> & keyof CopyTexts<B>

export const otherMarkets: StatementMarket = {
  api: 'zeltoPay',
  movementsVersion: 4,
  pageCopies: billingSummaryCopies,
  copies: BillingHomeModuleCopies,
  errorCopies: CardStatementCommonModuleCopies,
  debtText: (_, texts) => texts(BillingHomeModuleCopies).aplDisclaimerTitle,
  events: {
    opened: 'ZELP_STATEMENT_HOME_VIEWED',
    tagSelected: 'ZELP_STATEMENT_HOME_TAG_SELECTED',
    withInvoice: 'ZELP_STATEMENT_HOME_INVOICE_USER_DOWNLOAD',
    withoutInvoice: 'ZELP_STATEMENT_HOME_INVOICE_USER_VIEW',
    movementsShown: 'ZELP_STATEMENT_HOME_FETCH_USER_MOVEMENTS',
    movementsReloaded: 'ZELP_STATEMENT_RELOAD_DATA',
    statementFailed: 'ZELP_STATEMENT_HOME_INVOICE_USER_SERVICE_ERROR',
    movementsFailed: 'ZELP_STATEMENT_HOME_MOVEMENTS_SERVICE_ERROR',
  },
  exits: { exit: endVisit({ event: ['ZELP_STATEMENT_HOME_ABANDONED'] }) },
  lockedByDebt: true,
  preloadMovements: false,
  withProgressNote: true,
  withThirdLine: true,
}

export const mexico: StatementMarket = {
  api: 'cardStatementMx',
  country: 'MX',
  movementsVersion: 3,
  pageCopies: billingSummaryCopiesMx,
  copies: BillingHomeModuleCopiesMx,
  errorCopies: CardStatementCommonModuleCopiesMx,
  debtText: (debt, texts) => texts(BillingHomeModuleCopiesMx)[debtTextsMx[debt]],
  events: {
    viewed: 'ZELP_STATEMENT_VIEWED',
    tagSelected: 'ZELP_STATEMENT_TAG_SELECTED',
    withInvoice: 'ZELP_STATEMENT_INVOICE_USER_DOWNLOAD',
  },
  exits: {
    back: endVisit({ hostBack: true, event: ['ZELP_STATEMENT_ABANDONED'] }),
    exit: endVisit({ hostBack: true }),
  },
  lockedByDebt: false,
  preloadMovements: true,
  withProgressNote: false,
  withThirdLine: false,
}

const debtTextsMx = {
  light: 'disclaimerAplLightTitle',
  serious: 'disclaimerAplSeriousDisclaimerTitle',
  writeOff: 'disclaimerAplWriteOffDisclaimerTitle',
} as const

export const useMarket = () => useMarketOf({ otherMarkets, mexico })
