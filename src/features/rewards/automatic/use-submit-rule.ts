import { usePage } from '../../../screen-kit/navigation/use-page'
import type { AutoRedeemConfirmationArgs } from './records'

/** Returns a function that opens the page which saves or removes the rule. */
export function useSubmitRule() {
  const { page } = usePage()
  return (argument: AutoRedeemConfirmationArgs) =>
    page.open('cashback/redeem_automatic_confirmation', { argument, transition: 'right' })
}
