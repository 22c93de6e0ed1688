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

/** Describes a screen on which the user selects a year and downloads a document. */
export interface YearDocumentConfig {
  readonly copies: Copies<
    keyof CopyTexts<typeof CostReportHomeModuleCopies> & keyof CopyTexts<typeof BankStatementHomeModuleCopies>
  >
  readonly errorCopies: ErrorCopies
  readonly years: BackendRequest<readonly DocumentYear[]>
  /** 0 selects the first year of the response, and -1 the last. */
  readonly initialYearIndex: 0 | -1
  /** Returns the parameters for the download button. If undefined, the screen has no such button. */
  readonly pdfParams?: (selection: Selection) => string | object | undefined
  readonly events: DocumentEvents
  /** Whether a note explains the password of the PDF, depending on the country. */
  readonly withPasswordNote: { readonly default: boolean; readonly [country: string]: boolean }
  /** The number of pickers: 1 for the year, 2 for the year and the month. */
  readonly pickerCount: 1 | 2
  readonly cellIcon: IconName
  /** Lets the user open a picker even if it has only one option. */
  readonly opensWithOneOption: boolean
  /** Ignores the system back button, but not the back button of the toolbar. */
  readonly blockSystemBack: boolean
}

export interface Selection {
  readonly year: DocumentYear
  readonly month?: BankStatementMonth
}

/** The names of analytics events. */
interface DocumentEvents {
  readonly opened?: string
  /** Sent if there is at least one document. */
  readonly viewed?: string
  readonly empty?: string
  readonly failed?: string
  readonly beforeReload?: string
  readonly afterReload?: string
  readonly onSelect: (selection: Selection, isInitial: boolean) => void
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
  withPasswordNote: { BR: true, default: false },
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
  withPasswordNote: { default: true },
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
  withPasswordNote: { default: true },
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
    onSelect({ year }: Selection, isInitial: boolean) {
      track(`${name}_YEAR`, { YEAR: String(year.year ?? 0), DEFAULT: String(isInitial) })
    },
  }
}
