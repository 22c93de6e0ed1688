import { userReturned } from '../../host-bridge/user-returned'
import { array, nested } from '../../records'
import { argument, defineRoutes, endVisit } from '../../screen-kit/navigation/route'
import {
  installmentsHomeCopies,
  installmentsResultCopies,
  installmentsSimulationCopies,
  installmentsSummaryCopies,
} from './copies'
import { BulkConfirmationArgs, InstallmentsSummaryArgs, InstallmentsSummaryRequest, PurchaseToDiffer } from './records'

export const routes = defineRoutes('installments', {
  home: {
    screen: () => import('./installments-home-screen'),
    copies: installmentsHomeCopies,
    refetchOn: [userReturned],
    exit: endVisit({ hostBack: true }),
  },
  /** The host opens this page, and passes the purchase as an argument. */
  simulation_single: {
    screen: () => import('./installments-options-screen'),
    copies: installmentsSimulationCopies,
    refetchOn: [userReturned],
    exit: endVisit({ hostBack: true }),
  },
  simulation_bulk: {
    input: argument(array(nested(PurchaseToDiffer))),
    screen: () => import('./installments-options-screen'),
    copies: installmentsSimulationCopies,
    refetchOn: [userReturned],
  },
  summary: {
    input: argument(InstallmentsSummaryArgs),
    screen: () => import('./installments-summary-screen'),
    copies: installmentsSummaryCopies,
  },
  result: {
    input: argument(BulkConfirmationArgs),
    screen: () => import('./bulk-result-screen'),
    copies: installmentsResultCopies,
    exit: endVisit({ hostBack: true }),
  },
  result_single: {
    input: argument(InstallmentsSummaryRequest),
    screen: () => import('./single-result-screen'),
    copies: installmentsResultCopies,
    exit: endVisit({ hostBack: true }),
  },
})
