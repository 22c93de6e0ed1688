import { get, post, put, send } from '../../host-bridge/backend-request'
import { rawPath, url } from '../../host-bridge/url'
import type { Schema } from '../../records'
import {
  type BulkConfirmationArgs,
  BulkConfirmationResult,
  ConfirmationResult,
  InstallmentOption,
  InstallmentRequestItem,
  InstallmentsOptionsResponse,
  InstallmentsSummaryRequest,
  InstallmentsWidgetHeaders,
  PurchasesToDifferList,
  type PurchaseToDiffer,
} from './records'

const widgetHeaders = () =>
  get(
    'zeltoPay',
    ({ country }) => url`card/installment/api/${country}/devices/v1/installments/widget-headers`,
    InstallmentsWidgetHeaders,
  )

const purchasesToDiffer = () =>
  get(
    'zeltoPay',
    ({ country }) => url`card/installment/api/${country}/devices/v1/installments/widget-list?widget_type=TO_DIFFER`,
    PurchasesToDifferList,
  )

/** Query options for the home page. The data contains the purchases that can be paid in installments, and the texts of the page. */
export const installmentsHome = {
  queryKey: ['installments'],
  queryFn: async () => {
    const [headers, { movements, emptyDisplay }] = await Promise.all([send(widgetHeaders()), send(purchasesToDiffer())])
    return { headers, purchases: movements, emptyDisplay }
  },
}

/** Query options for the installment plans of the purchases. The data contains the plans, or the reason why there are none. */
export const installmentsOptions = (purchases: readonly PurchaseToDiffer[], attempt: number) => ({
  queryKey: ['options', attempt],
  queryFn: async () => {
    const response = await send(purchasesRequest(purchases, 'options', InstallmentsOptionsResponse))
    if (!response.rejectionInfo && !response.installmentsOptions) throw new Error('Neither options nor a rejection')
    return response
  },
})

/** Requests the cost of a number of installments that isn't among the offered plans. */
export const simulation = (purchases: readonly PurchaseToDiffer[], number: number) =>
  purchasesRequest(purchases, 'simulation', InstallmentOption, number)

/**
 * Creates a request for installment plans. The endpoints for a single purchase expect its fields in the query string, and those for several
 * purchases expect them in the body.
 */
function purchasesRequest<R extends Schema>(
  purchases: readonly PurchaseToDiffer[],
  endpoint: 'options' | 'simulation',
  schema: R,
  number?: number,
) {
  const items = purchases.map(purchase => requestItem(purchase, number))
  const [item, ...others] = items
  if (!item || others.length > 0) {
    return post(
      'zeltoPay',
      ({ country }) => url`card/installment/api/${country}/devices/v2/installments/${endpoint}-bulk`,
      schema,
      { body: { installments: items } },
    )
  }
  const simulationParam = rawPath(number === undefined ? '' : `&installments_number_simulation=${number}`)
  return get(
    'zeltoPay',
    ({ country }) =>
      url`card/installment/api/${country}/devices/v2/installments/${endpoint}?movement_code=${item.movementCode}&num_operation_quota=${item.numOperationQuota}&financing_number=${item.financingNumber}&currency_number=${item.currencyNumber}&statement_number=${item.statementNumber}&movement_number_in_statement=${item.movementNumInStatement}${simulationParam}`,
    schema,
  )
}

/** Returns the fields by which the backend identifies a purchase. */
export const requestItem = (purchase: PurchaseToDiffer, installmentSimulation?: number) =>
  new InstallmentRequestItem({
    movementCode: purchase.movementCode,
    currencyNumber: purchase.currencyNumber,
    financingNumber: purchase.financingNumber,
    numOperationQuota: purchase.numOperationInstallment,
    movementNumInStatement: purchase.movementNumInStatement,
    statementNumber: purchase.statementNumber,
    installmentSimulation,
  })

/** Builds the request body that confirms a plan for one purchase. The token is added when the user has authenticated. */
export const summaryRequest = (purchase: PurchaseToDiffer, number: number) =>
  new InstallmentsSummaryRequest({
    numOperationQuota: purchase.numOperationInstallment,
    financingNumber: purchase.financingNumber,
    currencyNumber: purchase.currencyNumber,
    movementCode: purchase.movementCode,
    statementNumber: purchase.statementNumber,
    installmentsNumberConfirmation: number,
    movementNumberInStatement: purchase.movementNumInStatement,
  })

export const confirmation = (purchase: InstallmentsSummaryRequest) =>
  put(
    'zeltoPay',
    ({ country }) => url`card/installment/api/${country}/devices/v1/installments/confirmation`,
    ConfirmationResult,
    { body: purchase },
  )

export const bulkConfirmation = (purchases: BulkConfirmationArgs) =>
  put(
    'zeltoPay',
    ({ country }) => url`card/installment/api/${country}/devices/v2/installments/confirmation-bulk`,
    BulkConfirmationResult,
    { body: purchases },
  )
