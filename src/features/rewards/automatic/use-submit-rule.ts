import { usePage } from '../../../screen-kit/navigation/use-page'
import type { AutoRedeemConfirmationArgs } from './records'

/** Returns a function that saves or removes a rule. It opens a page that sends the request and shows the result. */
export function useSubmitRule() {
  const { page } = usePage()
  return (argument: AutoRedeemConfirmationArgs) =>
    page.open('cashback/redeem_automatic_confirmation', { argument, transition: 'right' })
}
