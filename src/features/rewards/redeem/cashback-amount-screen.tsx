import { useCopy } from '../../../copies/use-copy'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { ValueRow } from '../../../design-system/value-row/value-row'
import { useCountry } from '../../../screen-kit/navigation/use-page'
import { ArgumentsLoader } from '../arguments-loader'
import { RewardsLoyaltyCopies, RewardsRedeemAmountCopies } from '../copies'
import { destinationFor, loyaltyProgramFor } from './destinations'
import { MilesRow } from './miles-row'
import { RedeemBalanceValidation, RewardsRedeemEvent } from './records'
import { RedeemAmountView } from './redeem-amount-view'

/** The user enters the amount to redeem. If it is converted to an airline's miles, the screen also shows the number of miles. */
export default function CashbackAmountScreen({ input: loyaltyId }: { input: string | undefined }) {
  return (
    <ArgumentsLoader schema={RedeemBalanceValidation}>
      {offer => <Content offer={offer} loyaltyId={loyaltyId} />}
    </ArgumentsLoader>
  )
}

function Content({ offer, loyaltyId }: { offer: RedeemBalanceValidation; loyaltyId: string | undefined }) {
  const { reference, redeemOptionName, balance, validation } = offer
  const copy = useCopy(RewardsRedeemAmountCopies)
  const loyalty = useCopy(RewardsLoyaltyCopies)
  const { currency } = useCountry()
  const { subtitle, isOwnAccount } = destinationFor(reference)
  const program = loyaltyProgramFor(reference)

  const minimum = validation.enabled ? validation.amount : 1
  // The replacements are callbacks, because `replaceAll` interprets "$" in a string, and amounts contain it.
  const rangeError = copy.rangeErrorMessage
    .replaceAll('__MINVALUE', () => AmountFormatter(minimum, currency))
    .replaceAll('__MAXVALUE', () => AmountFormatter(balance, currency))
  const milesDetails = loyaltyId !== undefined && {
    detailsBefore: <ValueRow label={loyalty[`${program.copyPrefix}IdLabel`]}>{loyaltyId}</ValueRow>,
    renderDetailsAfter: (amount: number) => (
      <MilesRow
        label={loyalty[`${program.copyPrefix}TotalLabel`]}
        program={program}
        amount={amount}
        balance={balance}
      />
    ),
  }

  return (
    <RedeemAmountView
      title={`${isOwnAccount ? copy.heroTransfer : copy.heroConvert} ${redeemOptionName}`}
      description={copy[subtitle]}
      amountLabel={isOwnAccount ? copy.inputTransferLabel : copy.inputConvertLabel}
      texts={copy}
      offer={offer}
      minimum={minimum}
      rangeError={validation.enabled ? validation.message : rangeError}
      createParams={amount => new RewardsRedeemEvent({ event: reference, eventName: redeemOptionName, amount })}
      {...milesDetails}
    />
  )
}
