import { usePage } from '../../../screen-kit/navigation/use-page'
import type { AutoRedeemConfirmationArgs } from './records'

/** Saves or removes the rule on a separate page. */
export function useSubmitRule() {
  const { page } = usePage()
  return (argument: AutoRedeemConfirmationArgs) =>
    page.open('cashback/redeem_automatic_confirmation', { argument, transition: 'right' })
}
