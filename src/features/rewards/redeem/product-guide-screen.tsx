import { useCopy } from '../../../copies/use-copy'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { launchDeeplink, refetchOnReturn } from '../../../host-bridge/device'
import { sendToHost } from '../../../host-bridge/host-messages'
import { formatDecimal } from '../../../records'
import { useCountry, usePage, useTrackView } from '../../../screen-kit/navigation/use-page'
import { RedeemBPCopies, RedeemGCCopies, RedeemPTUCopies, RedeemRCCopies } from '../copies-mx'
import { fillCopy } from '../fill-copy'
import { Guide } from './guide'
import { CashbackPaymentMethod, NoteRow, StepRow } from './guide-rows'
import { InvalidBalanceScreen } from './invalid-balance-screen'
import type { RewardsBalanceMx } from './records'

/** Explains a redeem option in Mexico, with a button that opens it. The credit card has its own guide. */
export default function ProductGuideScreen({ input: offer }: { input: RewardsBalanceMx }) {
  const { redeemOption, balance } = offer
  return balance < redeemOption.minimumAmount ? (
    <InvalidBalanceScreen option={redeemOption} />
  ) : (
    <Content offer={offer} />
  )
}

/** Options for which the user pays with cashback in the host's checkout. */
const paymentGuides = {
  billPayment: { copies: RedeemBPCopies, imageKey: 'ZELPY-REWARDS-REDEEM-BP' },
  giftCard: { copies: RedeemGCCopies, imageKey: 'ZELPY-REWARDS-REDEEM-GC' },
  phoneTopUp: { copies: RedeemPTUCopies, imageKey: 'ZELPY-REWARDS-REDEEM-PTU' },
}

function Content({ offer }: { offer: RewardsBalanceMx }) {
  const { redeemOption, balance } = offer
  const { type } = redeemOption
  useTrackView('ZELP_REWARDS_REDEEM_DETAIL_SCREEN_VIEWED', {
    TARGET: redeemOption.event,
    BALANCE: formatDecimal(balance),
    REDEEM_LIMIT: formatDecimal(redeemOption.minimumAmount),
  })

  if (type === 'creditCard') throw new Error('The credit card has its own guide')
  return type === 'credits' ? <CreditsGuide offer={offer} /> : <PaymentGuide offer={offer} {...paymentGuides[type]} />
}

function PaymentGuide({
  offer,
  copies,
  imageKey,
}: { offer: RewardsBalanceMx } & (typeof paymentGuides)[keyof typeof paymentGuides]) {
  const copy = useCopy(copies)
  const { currency } = useCountry()
  const fill = (text: string) => fillCopy(text, AmountFormatter(offer.balance, currency))

  return (
    <Guide
      title={copy.hero}
      imageKey={imageKey}
      button={copy.goPay}
      onPress={() => refetchOnReturn(launchDeeplink(offer.redeemOption.deeplink))}
    >
      {[copy.note1, copy.note2, copy.note3].map((note, index) => (
        <StepRow key={note} number={<b>{index + 1}.</b>} title={fill(note)} />
      ))}
      <CashbackPaymentMethod title={fill(copy.demoTitle)} subtitle={fill(copy.demoSubtitle)} />
    </Guide>
  )
}

function CreditsGuide({ offer }: { offer: RewardsBalanceMx }) {
  const copy = useCopy(RedeemRCCopies)
  const { page } = usePage()
  /** Lets the host open the amount screen, and closes this guide, so that the user returns to the home afterwards. */
  const convert = async () => {
    page.closeOnRoutePrefix = 'rewards_mx/redeem/amount'
    await refetchOnReturn(sendToHost('goToRedeem', offer))
    page.close()
  }

  return (
    <Guide title={copy.hero} imageKey="ZELPY-REWARDS-REDEEM-CREDITS" button={copy.goConvert} onPress={convert}>
      <NoteRow icon="zeltocredits" title={copy.note1Title} text={copy.note1Subtitle} />
      <NoteRow icon="shopping" title={copy.note2Title} text={copy.note2Subtitle} />
    </Guide>
  )
}
