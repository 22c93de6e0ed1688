import type { Copies, CopyTexts, PageCopies } from '../../../copies/define-copies'
import { useCopy } from '../../../copies/use-copy'
import { navigateBackInHost } from '../../../host-bridge/host-messages'
import type { RequestApi } from '../../../host-bridge/host-request'
import { track } from '../../../host-bridge/tracking'
import { type Exits, leaveModule, leaveWithHostBack } from '../../../screen-kit/navigation/exit'
import { useEditionOf } from '../../../screen-kit/navigation/use-page'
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

/** What the generic statement and Mexico's tell apart. */
export interface StatementEdition {
  readonly api: RequestApi
  /** By default, the requests go to the country where the phone is. */
  readonly country?: string
  readonly movementsVersion: number
  readonly pageCopies: PageCopies
  readonly copies: Copies<SharedKeys<typeof BillingHomeModuleCopies, typeof BillingHomeModuleCopiesMx>>
  readonly errorCopies: ErrorCopies
  readonly useDebtText: (debt: Debt) => string
  readonly events: StatementEvents
  readonly exit: Exits
  /** Under a debt, the summary is blurred and what lies below it is out of reach. */
  readonly lockedByDebt: boolean
  /** Movements are asked for at once, before it is known whether the period has any. */
  readonly preloadMovements: boolean
  /** Under an open bill, a line says how final its amounts are. */
  readonly withProgressNote: boolean
  /** A movement's second row has a third line. */
  readonly withThirdLine: boolean
  readonly skeleton: { readonly statement: number; readonly payment: number; readonly ends: 'buttons' | 'help' }
}

/** Events that only one edition sends are optional. */
interface StatementEvents {
  /** The page was opened. */
  readonly opened?: string
  /** Its content was seen, which it is again after a failure. */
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

export const generic: StatementEdition = {
  api: 'zeltoPay',
  movementsVersion: 4,
  pageCopies: billingSummaryCopies,
  copies: BillingHomeModuleCopies,
  errorCopies: CardStatementCommonModuleCopies,
  useDebtText: () => useCopy(BillingHomeModuleCopies).aplDisclaimerTitle,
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
  exit: leaveModule('ZELP_STATEMENT_HOME_ABANDONED'),
  lockedByDebt: true,
  preloadMovements: false,
  withProgressNote: true,
  withThirdLine: true,
  skeleton: { statement: 9, payment: 3, ends: 'buttons' },
}

export const mexican: StatementEdition = {
  api: 'cardStatementMx',
  country: 'MX',
  movementsVersion: 3,
  pageCopies: billingSummaryCopiesMx,
  copies: BillingHomeModuleCopiesMx,
  errorCopies: CardStatementCommonModuleCopiesMx,
  useDebtText: debt => useCopy(BillingHomeModuleCopiesMx)[debtTextsMx[debt]],
  events: {
    viewed: 'ZELP_STATEMENT_VIEWED',
    tagSelected: 'ZELP_STATEMENT_TAG_SELECTED',
    withInvoice: 'ZELP_STATEMENT_INVOICE_USER_DOWNLOAD',
  },
  exit: {
    back(page) {
      track('ZELP_STATEMENT_ABANDONED')
      return page.leave(navigateBackInHost)
    },
    error: leaveWithHostBack(),
  },
  lockedByDebt: false,
  preloadMovements: true,
  withProgressNote: false,
  withThirdLine: false,
  skeleton: { statement: 4, payment: 1, ends: 'help' },
}

const debtTextsMx = {
  light: 'disclaimerAplLightTitle',
  serious: 'disclaimerAplSeriousDisclaimerTitle',
  writeOff: 'disclaimerAplWriteOffDisclaimerTitle',
} as const

export const useEdition = () => useEditionOf({ generic, mexican })
