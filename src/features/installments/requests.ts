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

/** Query options for the home page. */
export const installmentsHome = {
  queryKey: ['installments'],
  queryFn: async () => {
    const [headers, { movements, emptyDisplay }] = await Promise.all([send(widgetHeaders()), send(purchasesToDiffer())])
    return { headers, purchases: movements, emptyDisplay }
  },
}

/** Query options for the installment plans of the purchases. */
export const installmentsOptions = (purchases: readonly PurchaseToDiffer[]) => ({
  queryKey: ['options'],
  queryFn: async () => {
    const response = await send(purchasesRequest(purchases, 'options', InstallmentsOptionsResponse))
    if (!response.rejectionInfo && !response.installmentsOptions) throw new Error('Neither options nor a rejection')
    return response
  },
})

/** Requests a plan with a custom number of installments. */
export const customPlan = (purchases: readonly PurchaseToDiffer[], number: number) =>
  purchasesRequest(purchases, 'simulation', InstallmentOption, number)

/** Creates a request for installment plans. A single purchase is sent in the URL, several purchases in the body. */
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

/** Creates the request body for confirming an installment plan. */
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
