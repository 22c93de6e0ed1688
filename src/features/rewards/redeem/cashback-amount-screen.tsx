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

/** Lets the user enter the amount of cashback to redeem. */
export default function CashbackAmountScreen({ input: loyaltyId }: { input: string | undefined }) {
  return (
    <ArgumentsLoader schema={RedeemBalanceValidation}>
      {args => <Content args={args} loyaltyId={loyaltyId} />}
    </ArgumentsLoader>
  )
}

function Content({ args, loyaltyId }: { args: RedeemBalanceValidation; loyaltyId: string | undefined }) {
  const { reference, redeemOptionName, balance, validation } = args
  const copy = useCopy(RewardsRedeemAmountCopies)
  const loyalty = useCopy(RewardsLoyaltyCopies)
  const { currency } = useCountry()
  const { subtitle, isOwnAccount } = destinationFor(reference)
  const program = loyaltyProgramFor(reference)

  const minimum = validation.enabled ? validation.amount : 1
  // The replacements are callbacks, because `replaceAll` would interpret a "$" in a string.
  const rangeError = copy.rangeErrorMessage
    .replaceAll('__MINVALUE', () => AmountFormatter(minimum, currency))
    .replaceAll('__MAXVALUE', () => AmountFormatter(balance, currency))
  const milesDetails = loyaltyId !== undefined && {
    detailsAbove: <ValueRow label={loyalty[`${program.copyPrefix}IdLabel`]}>{loyaltyId}</ValueRow>,
    renderDetailsBelow: (amount: number) => (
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
      cashback={args}
      minimum={minimum}
      rangeError={validation.enabled ? validation.message : rangeError}
      createParams={amount => new RewardsRedeemEvent({ event: reference, eventName: redeemOptionName, amount })}
      {...milesDetails}
    />
  )
}
