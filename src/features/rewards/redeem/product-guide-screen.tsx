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

/** Explains what cashback pays for in Mexico, before the user goes there. */
export default function ProductGuideScreen({ input: offer }: { input: RewardsBalanceMx }) {
  const { redeemOption, balance } = offer
  return balance < redeemOption.minimumAmount ? (
    <InvalidBalanceScreen option={redeemOption} />
  ) : (
    <Content offer={offer} />
  )
}

/** What is paid in the host's own flow, with cashback as the way to pay. */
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

  if (type === 'creditCard') throw new Error('The card has a guide of its own')
  return type === 'credits' ? <CreditsGuide offer={offer} /> : <PaymentGuide offer={offer} {...paymentGuides[type]} />
}

function PaymentGuide({
  offer,
  copies,
  imageKey,
}: { offer: RewardsBalanceMx } & (typeof paymentGuides)[keyof typeof paymentGuides]) {
  const copy = useCopy(copies)
  const { currency } = useCountry()
  const filled = (text: string) => fillCopy(text, AmountFormatter(offer.balance, currency))

  return (
    <Guide
      title={copy.hero}
      imageKey={imageKey}
      button={copy.goPay}
      onPress={() => refetchOnReturn(launchDeeplink(offer.redeemOption.deeplink))}
    >
      {[copy.note1, copy.note2, copy.note3].map((note, index) => (
        <StepRow key={note} number={<b>{index + 1}.</b>} title={filled(note)} />
      ))}
      <CashbackPaymentMethod title={filled(copy.demoTitle)} subtitle={filled(copy.demoSubtitle)} />
    </Guide>
  )
}

function CreditsGuide({ offer }: { offer: RewardsBalanceMx }) {
  const copy = useCopy(RedeemRCCopies)
  const { page } = usePage()
  /** The host asks for the amount; when it is done, the page that led here stands there again. */
  const convert = async () => {
    page.closesWhenOpened = 'rewards_mx/redeem/amount'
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
