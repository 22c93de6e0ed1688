import { useCopy } from '../../../copies/use-copy'
import { FeedbackScreen } from '../../../design-system/feedback/feedback-screen'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { formatDecimal } from '../../../records'
import { usePage, useTrackView } from '../../../screen-kit/navigation/use-page'
import { InvalidBalanceCopies } from '../copies-mx'
import { interpolate } from '../interpolate'
import type { RedeemOptionMx } from './records'

/** Tells the user that the balance is too low for the selected option. */
export function InvalidBalanceScreen({ option }: { option: RedeemOptionMx }) {
  const copy = useCopy(InvalidBalanceCopies)
  const { page, country } = usePage()
  useTrackView('ZELP_REWARDS_MINIMUM_CASHBACK_SCREEN_VIEWED', {
    TARGET: option.event,
    REDEEM_LIMIT: formatDecimal(option.minimumAmount),
  })
  const subtitles = {
    creditCard: copy.subtitleCreditCard,
    giftCard: copy.subtitleGiftCard,
    billPayment: copy.subtitleBillPayment,
    phoneTopUp: copy.subtitlePhoneTopUp,
    credits: copy.subtitleCredits,
  }
  const close = () => page.close()

  return (
    <FeedbackScreen
      title={copy.hero}
      description={interpolate(subtitles[option.type], AmountFormatter(option.minimumAmount, country.currency))}
      imageKey="ZELPY-REWARDS-BALANCE-LOGO-L"
      imagePadding={0}
      primaryLabel={copy.understood}
      primaryAction={close}
      onBack={close}
    />
  )
}
