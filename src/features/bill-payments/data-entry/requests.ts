import { patch, post, requestBuilder } from '../../../host-bridge/backend-request'
import { url } from '../../../host-bridge/url'
import type { BillsMarket } from '../market'
import {
  RecurringPaymentCreated,
  type RecurringPaymentRequest,
  type RecurringPaymentUpdate,
  ServiceConsultReply,
  type ServiceConsultRequest,
} from './records'

export const consultService = ({ api }: BillsMarket, body: ServiceConsultRequest) =>
  post(api, 'bill-payments/api/v1/devices/services/consult', ServiceConsultReply, { body })

export const createRecurringPayment = ({ api }: BillsMarket, body: RecurringPaymentRequest) =>
  post(api, 'bill-payments/api/v1/devices/services/recurring-payment', RecurringPaymentCreated, { body })

export const updateRecurringPayment = ({ api }: BillsMarket, id: string, body: RecurringPaymentUpdate) =>
  patch(api, recurringPayment(id), undefined, { body })

export const deleteRecurringPayment = ({ api }: BillsMarket, id: string) =>
  requestBuilder('delete')(api, recurringPayment(id))

const recurringPayment = (id: string) =>
  url`bill-payments/api/v1/devices/services/recurring-payment?recurring_payment_id=${id}`
