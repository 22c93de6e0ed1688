import type { Copies, CopyTexts } from '../../../copies/define-copies'
import type { IconName } from '../../../design-system/icons/icon-names'
import { type BackendRequest, get } from '../../../host-bridge/backend-request'
import { track } from '../../../host-bridge/tracking'
import { url } from '../../../host-bridge/url'
import { array, nested } from '../../../records'
import {
  BankStatementHomeModuleCopies,
  CardStatementCommonModuleCopies,
  CostReportHomeModuleCopies,
  TaxCertificateHomeModuleCopies,
} from '../copies'
import type { ErrorCopies } from '../statement-failure'
import {
  AnnualCostReport,
  type BankStatementMonth,
  BankStatementYear,
  type DocumentYear,
  TaxCertificateYear,
} from './records'

/** Of which documents a page lets the user choose one by its year. */
export interface YearDocumentForm {
  readonly copies: Copies<
    keyof CopyTexts<typeof CostReportHomeModuleCopies> & keyof CopyTexts<typeof BankStatementHomeModuleCopies>
  >
  readonly errorCopies: ErrorCopies
  readonly years: BackendRequest<readonly DocumentYear[]>
  /** Which of the years stands there at first. */
  readonly firstChoice: 0 | -1
  /** What the host downloads for a choice, if there is such a document. A year of certificates has a list of them instead. */
  readonly pdfOf?: (choice: Choice) => string | object | undefined
  readonly report: FormEvents
  /** By country: a line says what the document's password is. */
  readonly withSecurityNotice: { readonly default: boolean; readonly [country: string]: boolean }
  /** The year alone, or a month of it, too. */
  readonly choices: 1 | 2
  readonly cellIcon: IconName
  /** A single year can be picked, too. */
  readonly picksFromOne: boolean
  /** While there is something to choose from, only the toolbar leads back. */
  readonly holdsSystemBack: boolean
}

export interface Choice {
  readonly year: DocumentYear
  readonly month?: BankStatementMonth
}

interface FormEvents {
  readonly opened?: string
  /** Years have come. */
  readonly viewed?: string
  readonly empty?: string
  readonly refused?: string
  /** Years are asked for anew: told before, or once the request is on its way. */
  readonly reload?: string
  readonly reloaded?: string
  readonly chosen: (choice: Choice, isFirst: boolean) => void
}

export const bankStatement = (contractCode: string): YearDocumentForm => ({
  copies: BankStatementHomeModuleCopies,
  errorCopies: CardStatementCommonModuleCopies,
  years: get(
    'zeltoPay',
    ({ country }) => url`card/statement/api/v1/${country}/payment-statements?contract_code=${contractCode}`,
    array(nested(BankStatementYear)),
  ),
  firstChoice: -1,
  pdfOf: ({ year, month }) => month && { year: year.year, month: month.month },
  report: {
    opened: 'ZELP_STATEMENT_HOME_VIEWED',
    reloaded: 'ZELP_STATEMENT_RELOAD_DATA',
    chosen({ year, month }) {
      track('ZELP_STATEMENT_YEAR_SELECTED', { YEAR: String(year.year), MONTHS: String(month?.month ?? '') })
      if (month) reportMonth(month)
    },
  },
  withSecurityNotice: { BR: true, default: false },
  choices: 2,
  cellIcon: 'filledChevronRight',
  picksFromOne: false,
  holdsSystemBack: false,
})

export const reportMonth = ({ name, month }: BankStatementMonth) =>
  track('ZELP_STATEMENT_MONTH_SELECTED', { NAME: name, MONTH: String(month) })

export const costReport: YearDocumentForm = {
  copies: CostReportHomeModuleCopies,
  errorCopies: CostReportHomeModuleCopies,
  years: get('zeltoPay', 'card/statement/api/v1/CO/annual-costs', {
    parse: (json: unknown): readonly DocumentYear[] => AnnualCostReport.parse(json).years.map(year => ({ year })),
  }),
  firstChoice: 0,
  pdfOf: ({ year }) => String(year.year),
  report: {
    viewed: 'ZELP_CREDIT_CARD_SETTINGS_COST_REPORT_VIEWED',
    ...colombianEvents('ZELP_STATEMENT_COST_REPORT'),
  },
  withSecurityNotice: { default: true },
  choices: 1,
  cellIcon: 'filledExpandMore',
  picksFromOne: true,
  holdsSystemBack: true,
}

export const taxCertificates: YearDocumentForm = {
  copies: TaxCertificateHomeModuleCopies,
  errorCopies: TaxCertificateHomeModuleCopies,
  years: get('zeltoPay', 'card/statement/api/v2/CO/annual-certificates', array(nested(TaxCertificateYear))),
  firstChoice: 0,
  report: {
    viewed: 'ZELP_CREDIT_CARD_SETTINGS_TAX_CERTIFICATES_VIEWED',
    ...colombianEvents('ZELP_STATEMENT_TAX_CERTIFICATE'),
  },
  withSecurityNotice: { default: true },
  choices: 1,
  cellIcon: 'filledExpandMore',
  picksFromOne: true,
  holdsSystemBack: false,
}

function colombianEvents(name: string) {
  return {
    empty: `${name}_EMPTY`,
    refused: `${name}_SERVICE_ERROR`,
    reload: `${name}_HOME_RELOAD_DATA`,
    chosen({ year }: Choice, isFirst: boolean) {
      track(`${name}_YEAR`, { YEAR: String(year.year ?? 0), DEFAULT: String(isFirst) })
    },
  }
}
