import { userReturned } from '../../host-bridge/user-returned'
import { list, nested } from '../../records'
import { leaveByHostBack } from '../../screen-kit/navigation/exit'
import { argument, moduleRoutes } from '../../screen-kit/navigation/route'
import {
  installmentsHomeCopies,
  installmentsResultCopies,
  installmentsSimulationCopies,
  installmentsSummaryCopies,
} from './copies'
import { BulkConfirmationArgs, InstallmentsSummaryArgs, InstallmentsSummaryRequest, PurchaseToDiffer } from './records'

export const routes = moduleRoutes('installments', {
  home: {
    screen: () => import('./installments-home-screen'),
    copies: installmentsHomeCopies,
    reloadOn: [userReturned],
    exit: leaveByHostBack(),
  },
  /** The host names the purchase. */
  simulation_single: {
    screen: () => import('./installments-options-screen'),
    copies: installmentsSimulationCopies,
    reloadOn: [userReturned],
    exit: leaveByHostBack(),
  },
  simulation_bulk: {
    input: argument(list(nested(PurchaseToDiffer))),
    screen: () => import('./installments-options-screen'),
    copies: installmentsSimulationCopies,
    reloadOn: [userReturned],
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
    exit: leaveByHostBack(),
  },
  result_single: {
    input: argument(InstallmentsSummaryRequest),
    screen: () => import('./single-result-screen'),
    copies: installmentsResultCopies,
    exit: leaveByHostBack(),
  },
})
