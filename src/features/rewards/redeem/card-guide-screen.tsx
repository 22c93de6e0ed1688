import { useCopy } from '../../../copies/use-copy'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { launchDeeplink, refetchOnReturn } from '../../../host-bridge/device'
import { formatDecimal } from '../../../records'
import { useCountry, usePage, useTrackView } from '../../../screen-kit/navigation/use-page'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import { CardGuideCopies, MinimumDueCopies } from '../copies-mx'
import { interpolate } from '../interpolate'
import { RewardsView } from '../rewards-view'
import styles from './card-guide-screen.module.css'
import { Guide } from './guide'
import { CashbackPaymentMethod, NoteRow, StepRow } from './guide-rows'
import { InvalidBalanceScreen } from './invalid-balance-screen'
import type { CardPaymentInfoMx, RewardsBalanceMx } from './records'
import { cardPayment } from './requests'

/** Explains how to pay the credit card with cashback. */
export default function CardGuideScreen({ input: args }: { input: RewardsBalanceMx }) {
  const { redeemOption, balance } = args
  return balance < redeemOption.minimumAmount ? <InvalidBalanceScreen option={redeemOption} /> : <Content args={args} />
}

function Content({ args }: { args: RewardsBalanceMx }) {
  const query = useBackendQuery(cardPayment())
  return (
    <RewardsView query={query}>
      {payment => (payment.minPayment > 0 ? <MinimumDue payment={payment} /> : <Steps args={args} payment={payment} />)}
    </RewardsView>
  )
}

const viewEvent = 'ZELP_REWARDS_REDEEM_ZELTOCARD_DETAIL_VIEWED'

function MinimumDue({ payment }: { payment: CardPaymentInfoMx }) {
  const copy = useCopy(MinimumDueCopies)
  const { page } = usePage()
  useTrackView(viewEvent, { MIN_PAYMENT: formatDecimal(payment.minPayment) })

  return (
    <Guide
      title={copy.hero}
      imageKey="ZELPY-REWARDS-REDEEM-CC-INVALID"
      buttonLabel={copy.understood}
      onPress={() => page.exit()}
    >
      <NoteRow icon="creditCard" text={copy.note1} />
      <NoteRow icon="cashback" text={copy.note2} />
    </Guide>
  )
}

function Steps({ args, payment }: { args: RewardsBalanceMx; payment: CardPaymentInfoMx }) {
  const copy = useCopy(CardGuideCopies)
  const { currency } = useCountry()
  const format = (amount: number) => AmountFormatter(amount, currency)
  useTrackView(viewEvent, { MIN_PAYMENT: formatDecimal(0) })

  return (
    <Guide
      title={copy.hero}
      imageKey="ZELPY-REWARDS-REDEEM-CC-VALID"
      buttonLabel={copy.ok}
      onPress={() => refetchOnReturn(launchDeeplink(args.redeemOption.deeplink))}
    >
      <p className={styles.debt}>{interpolate(copy.header, format(payment.fullPayment))}</p>
      <StepRow number="01." title={copy.note1Title} content={interpolate(copy.note1Content, format(args.balance))} />
      <p className={styles.suggestion}>
        {copy.suggestedTitle} <b>{format(Math.min(payment.fullPayment, args.balance))}</b>
      </p>
      <StepRow number="02." title={copy.note2Title} content={copy.note2Content} />
      <CashbackPaymentMethod title={copy.demoTitle} subtitle={copy.demoSubtitle} />
    </Guide>
  )
}
