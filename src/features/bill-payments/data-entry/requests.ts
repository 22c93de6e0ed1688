import { post } from '../../../host-bridge/backend-request'
import type { BillsMarket } from '../market'
import { ServiceConsultReply, type ServiceConsultRequest } from './records'

export const consultService = ({ api }: BillsMarket, body: ServiceConsultRequest) =>
  post(api, 'bill-payments/api/v1/devices/services/consult', ServiceConsultReply, { body })
