import { track } from '../../host-bridge/tracking'
import { userReturned } from '../../host-bridge/user-returned'
import type { Page } from '../../screen-kit/navigation/page'
import { defineRoutes, endVisit, parameter, type RouteParams } from '../../screen-kit/navigation/route'
import { mexico, otherMarkets, type StatementMarket } from './billing-summary/market'
import { bankStatementCopies, costReportCopies, taxCertificateCopies } from './copies'
import { bankStatement, costReport, taxCertificates } from './year-documents/document-configs'

const billingSummary = (market: StatementMarket) => ({
  screen: () => import('./billing-summary/billing-summary-screen'),
  copies: market.pageCopies,
  ...market.exits,
  refetchOn: [userReturned],
})
const yearDocument = () => import('./year-documents/year-document-screen')

export const routes = {
  ...defineRoutes('card_statement', {
    'billing_summary/home': billingSummary(otherMarkets),
    'bank_statement/home/:contract_code': {
      screen: yearDocument,
      input: (params: RouteParams, page: Page) => bankStatement(parameter('contract_code')(params, page)),
      copies: bankStatementCopies,
      exit: endVisit({ event: ['ZELP_STATEMENT_HOME_ABANDONED'] }),
    },
    'cost_report/home': {
      screen: yearDocument,
      input: () => costReport,
      copies: costReportCopies,
      exit(page) {
        const exited = page.endVisit({ hostBack: true })
        track('ZELP_STATEMENT_COST_REPORT_HOME_ABANDONED')
        return exited
      },
    },
    'tax_certificate/home': {
      screen: yearDocument,
      input: () => taxCertificates,
      copies: taxCertificateCopies,
      exit: endVisit({ event: ['ZELP_STATEMENT_TAX_CERTIFICATE_HOME_ABANDONED'] }),
    },
  }),
  ...defineRoutes('card_statement_mx', { 'billing_summary/home': billingSummary(mexico) }),
}
