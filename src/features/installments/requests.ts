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

/** The purchases that can be paid in installments, and what is said above them. */
export const installmentsHome = {
  queryKey: ['installments'],
  queryFn: async () => {
    const [headers, { movements, emptyDisplay }] = await Promise.all([send(widgetHeaders()), send(purchasesToDiffer())])
    return { headers, purchases: movements, emptyDisplay }
  },
}

/** In how many installments these purchases can be paid, or why they can't. */
export const installmentsOptions = (purchases: readonly PurchaseToDiffer[], round: number) => ({
  queryKey: ['options', round],
  queryFn: async () => {
    const reply = await send(purchasesRequest(purchases, 'options', InstallmentsOptionsResponse))
    if (!reply.rejectionInfo && !reply.installmentsOptions) throw new Error('Neither options nor a rejection')
    return reply
  },
})

/** What a number of installments would cost that isn't offered. */
export const simulation = (purchases: readonly PurchaseToDiffer[], number: number) =>
  purchasesRequest(purchases, 'simulation', InstallmentOption, number)

/** One purchase is named in the path, several in the body. */
function purchasesRequest<R extends Schema>(
  purchases: readonly PurchaseToDiffer[],
  what: 'options' | 'simulation',
  reply: R,
  number?: number,
) {
  const items = purchases.map(purchase => requestItem(purchase, number))
  const [item, ...others] = items
  if (!item || others.length > 0) {
    return post(
      'zeltoPay',
      ({ country }) => url`card/installment/api/${country}/devices/v2/installments/${what}-bulk`,
      reply,
      { body: { installments: items } },
    )
  }
  const simulated = rawPath(number === undefined ? '' : `&installments_number_simulation=${number}`)
  return get(
    'zeltoPay',
    ({ country }) =>
      url`card/installment/api/${country}/devices/v2/installments/${what}?movement_code=${item.movementCode}&num_operation_quota=${item.numOperationQuota}&financing_number=${item.financingNumber}&currency_number=${item.currencyNumber}&statement_number=${item.statementNumber}&movement_number_in_statement=${item.movementNumInStatement}${simulated}`,
    reply,
  )
}

/** A purchase as the backend knows it again: equal for equal purchases, whatever the list says of them. */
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

/** What is confirmed of a purchase. The token comes once the user has authenticated. */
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
