import { usePage } from '../../../screen-kit/navigation/use-page'
import type { AutoRedeemConfirmationArgs } from './records'

/** Opens the page that saves a rule, or removes the one in force. */
export function useSubmitRule() {
  const { page } = usePage()
  return (argument: AutoRedeemConfirmationArgs) =>
    page.open('cashback/redeem_automatic_confirmation', { argument, transition: 'right' })
}
