import { useCopy } from '../../../copies/use-copy'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { launchDeeplink, refetchOnReturn } from '../../../host-bridge/device'
import { sendToHost } from '../../../host-bridge/host-messages'
import { formatDecimal } from '../../../records'
import { useCountry, usePage, useTrackView } from '../../../screen-kit/navigation/use-page'
import { BillPaymentGuideCopies, CreditsGuideCopies, GiftCardGuideCopies, PhoneTopUpGuideCopies } from '../copies-mx'
import { interpolate } from '../interpolate'
import { Guide } from './guide'
import { CashbackPaymentMethod, NoteRow, StepRow } from './guide-rows'
import { InvalidBalanceScreen } from './invalid-balance-screen'
import type { RewardsBalanceMx } from './records'

/** Explains how to redeem cashback with the selected option, in Mexico. */
export default function ProductGuideScreen({ input: args }: { input: RewardsBalanceMx }) {
  const { redeemOption, balance } = args
  return balance < redeemOption.minimumAmount ? <InvalidBalanceScreen option={redeemOption} /> : <Content args={args} />
}

/** Texts and images that explain how to pay with cashback in the host. */
const paymentGuides = {
  billPayment: { copies: BillPaymentGuideCopies, imageKey: 'ZELPY-REWARDS-REDEEM-BP' },
  giftCard: { copies: GiftCardGuideCopies, imageKey: 'ZELPY-REWARDS-REDEEM-GC' },
  phoneTopUp: { copies: PhoneTopUpGuideCopies, imageKey: 'ZELPY-REWARDS-REDEEM-PTU' },
}

function Content({ args }: { args: RewardsBalanceMx }) {
  const { redeemOption, balance } = args
  const { type } = redeemOption
  useTrackView('ZELP_REWARDS_REDEEM_DETAIL_SCREEN_VIEWED', {
    TARGET: redeemOption.event,
    BALANCE: formatDecimal(balance),
    REDEEM_LIMIT: formatDecimal(redeemOption.minimumAmount),
  })

  if (type === 'creditCard') throw new Error('The credit card has its own guide')
  return type === 'credits' ? <CreditsGuide args={args} /> : <PaymentGuide args={args} {...paymentGuides[type]} />
}

function PaymentGuide({
  args,
  copies,
  imageKey,
}: { args: RewardsBalanceMx } & (typeof paymentGuides)[keyof typeof paymentGuides]) {
  const copy = useCopy(copies)
  const { currency } = useCountry()
  const fill = (text: string) => interpolate(text, AmountFormatter(args.balance, currency))

  return (
    <Guide
      title={copy.hero}
      imageKey={imageKey}
      buttonLabel={copy.goPay}
      onPress={() => refetchOnReturn(launchDeeplink(args.redeemOption.deeplink))}
    >
      {[copy.note1, copy.note2, copy.note3].map((note, index) => (
        <StepRow key={note} number={<b>{index + 1}.</b>} title={fill(note)} />
      ))}
      <CashbackPaymentMethod title={fill(copy.demoTitle)} subtitle={fill(copy.demoSubtitle)} />
    </Guide>
  )
}

function CreditsGuide({ args }: { args: RewardsBalanceMx }) {
  const copy = useCopy(CreditsGuideCopies)
  const { page } = usePage()
  /** Replaces this page with the one on which the user enters the amount to redeem. */
  const convert = async () => {
    page.closeOnRoutePrefix = 'rewards_mx/redeem/amount'
    await refetchOnReturn(sendToHost('goToRedeem', args))
    page.close()
  }

  return (
    <Guide title={copy.hero} imageKey="ZELPY-REWARDS-REDEEM-CREDITS" buttonLabel={copy.goConvert} onPress={convert}>
      <NoteRow icon="zeltocredits" title={copy.note1Title} text={copy.note1Subtitle} />
      <NoteRow icon="shopping" title={copy.note2Title} text={copy.note2Subtitle} />
    </Guide>
  )
}
