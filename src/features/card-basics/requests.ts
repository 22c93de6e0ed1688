import { get, put } from '../../host-bridge/backend-request'
import { appSession } from '../../host-bridge/session'
import { url } from '../../host-bridge/url'
import { TransactionResponse } from '../../screen-kit/mutations/track-transaction'
import { CashWithdrawalLanding, CreditLinesInfo, CustomLimitRequest } from './records'

export const cashWithdrawal = () =>
  get('zeltoPay', url`card/basics/api/${appSession.country.code}/devices/v2/cash-withdrawal`, CashWithdrawalLanding)

export const creditLines = () =>
  get(
    'zeltoPay',
    ({ country }) => url`card/basics/api/${country}/devices/v1/credit-lines/custom-limit`,
    CreditLinesInfo,
  )

/** The requests that change the spending limit and poll the result. */
export const spendingLimitChange = (amount: number) => ({
  start: put(
    'zeltoPay',
    ({ country }) => url`card/basics/api/${country}/devices/v1/credit-lines/custom-limit`,
    TransactionResponse,
    { body: new CustomLimitRequest({ customLimitAmount: amount }) },
  ),
  status: (code: string) =>
    get(
      'zeltoPay',
      ({ country }) => url`card/basics/api/${country}/devices/v1/credit-lines/custom-limit/${code}/status`,
      TransactionResponse,
    ),
})
