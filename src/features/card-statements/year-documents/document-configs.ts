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
import type { ErrorCopies } from '../statement-error-view'
import {
  AnnualCostReport,
  type BankStatementMonth,
  BankStatementYear,
  type DocumentYear,
  TaxCertificateYear,
} from './records'

/** Of which documents a page lets the user choose one by its year. */
export interface YearDocumentConfig {
  readonly copies: Copies<
    keyof CopyTexts<typeof CostReportHomeModuleCopies> & keyof CopyTexts<typeof BankStatementHomeModuleCopies>
  >
  readonly errorCopies: ErrorCopies
  readonly years: BackendRequest<readonly DocumentYear[]>
  /** Which of the years stands there at first. */
  readonly initialYearIndex: 0 | -1
  /** What the host downloads for a choice, if there is such a document. A year of certificates has a list of them instead. */
  readonly pdfParams?: (choice: Selection) => string | object | undefined
  readonly events: DocumentEvents
  /** By country: a line says what the document's password is. */
  readonly withSecurityNotice: { readonly default: boolean; readonly [country: string]: boolean }
  /** The year alone, or a month of it, too. */
  readonly pickerCount: 1 | 2
  readonly cellIcon: IconName
  /** A single year can be picked, too. */
  readonly opensWithOneOption: boolean
  /** While there is something to choose from, only the toolbar leads back. */
  readonly blockSystemBack: boolean
}

export interface Selection {
  readonly year: DocumentYear
  readonly month?: BankStatementMonth
}

interface DocumentEvents {
  readonly opened?: string
  /** Years have come. */
  readonly viewed?: string
  readonly empty?: string
  readonly failed?: string
  /** Years are asked for anew: told before, or once the request is on its way. */
  readonly beforeReload?: string
  readonly afterReload?: string
  readonly onSelect: (choice: Selection, isFirst: boolean) => void
}

export const bankStatement = (contractCode: string): YearDocumentConfig => ({
  copies: BankStatementHomeModuleCopies,
  errorCopies: CardStatementCommonModuleCopies,
  years: get(
    'zeltoPay',
    ({ country }) => url`card/statement/api/v1/${country}/payment-statements?contract_code=${contractCode}`,
    array(nested(BankStatementYear)),
  ),
  initialYearIndex: -1,
  pdfParams: ({ year, month }) => month && { year: year.year, month: month.month },
  events: {
    opened: 'ZELP_STATEMENT_HOME_VIEWED',
    afterReload: 'ZELP_STATEMENT_RELOAD_DATA',
    onSelect({ year, month }) {
      track('ZELP_STATEMENT_YEAR_SELECTED', { YEAR: String(year.year), MONTHS: String(month?.month ?? '') })
      if (month) trackMonth(month)
    },
  },
  withSecurityNotice: { BR: true, default: false },
  pickerCount: 2,
  cellIcon: 'filledChevronRight',
  opensWithOneOption: false,
  blockSystemBack: false,
})

export const trackMonth = ({ name, month }: BankStatementMonth) =>
  track('ZELP_STATEMENT_MONTH_SELECTED', { NAME: name, MONTH: String(month) })

export const costReport: YearDocumentConfig = {
  copies: CostReportHomeModuleCopies,
  errorCopies: CostReportHomeModuleCopies,
  years: get('zeltoPay', 'card/statement/api/v1/CO/annual-costs', {
    parse: (json: unknown): readonly DocumentYear[] => AnnualCostReport.parse(json).years.map(year => ({ year })),
  }),
  initialYearIndex: 0,
  pdfParams: ({ year }) => String(year.year),
  events: {
    viewed: 'ZELP_CREDIT_CARD_SETTINGS_COST_REPORT_VIEWED',
    ...colombianEvents('ZELP_STATEMENT_COST_REPORT'),
  },
  withSecurityNotice: { default: true },
  pickerCount: 1,
  cellIcon: 'filledExpandMore',
  opensWithOneOption: true,
  blockSystemBack: true,
}

export const taxCertificates: YearDocumentConfig = {
  copies: TaxCertificateHomeModuleCopies,
  errorCopies: TaxCertificateHomeModuleCopies,
  years: get('zeltoPay', 'card/statement/api/v2/CO/annual-certificates', array(nested(TaxCertificateYear))),
  initialYearIndex: 0,
  events: {
    viewed: 'ZELP_CREDIT_CARD_SETTINGS_TAX_CERTIFICATES_VIEWED',
    ...colombianEvents('ZELP_STATEMENT_TAX_CERTIFICATE'),
  },
  withSecurityNotice: { default: true },
  pickerCount: 1,
  cellIcon: 'filledExpandMore',
  opensWithOneOption: true,
  blockSystemBack: false,
}

function colombianEvents(name: string) {
  return {
    empty: `${name}_EMPTY`,
    failed: `${name}_SERVICE_ERROR`,
    beforeReload: `${name}_HOME_RELOAD_DATA`,
    onSelect({ year }: Selection, isFirst: boolean) {
      track(`${name}_YEAR`, { YEAR: String(year.year ?? 0), DEFAULT: String(isFirst) })
    },
  }
}
