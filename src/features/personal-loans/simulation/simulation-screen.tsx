import type { CopyTexts } from '../../../copies/define-copies'
import { useCopy } from '../../../copies/use-copy'
import { AmountChooser } from '../../../design-system/amount-chooser/amount-chooser'
import { DsButton } from '../../../design-system/button/ds-button'
import { DsCard } from '../../../design-system/card/ds-card'
import { AmountFormatter, shortAmount } from '../../../design-system/money/amount-formatter'
import { track } from '../../../host-bridge/tracking'
import { AsyncView } from '../../../screen-kit/async-view'
import { useCountry, usePage, useTrackView } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import { events } from '../events'
import { LoanErrorView } from '../loan-error-view'
import { type LoansMarket, useMarket } from '../market'
import { type LoanAmountSlider, type LoanSimulation, RequestedLoanAmount } from '../records'
import { loanOptions } from '../requests'
import { InstallmentsArea } from './installments-area'
import styles from './simulation-screen.module.css'
import { type LoanCalculator, useLoanCalculator } from './use-loan-calculator'

/** Page on which the user selects the amount of the loan and the number of installments. */
export default function LoanSimulationScreen() {
  const market = useMarket()
  const copy = useCopy(market.copies.simulation)
  const failure = <LoanErrorView texts={copy} />
  return (
    <AsyncView query={useBackendQuery(loanOptions(market))} renderError={() => failure}>
      {simulation =>
        simulation.container.installments.length > 0 ? (
          <Simulation simulation={simulation} />
        ) : (
          failure // the user can't repay a loan without installments
        )
      }
    </AsyncView>
  )
}

function Simulation({ simulation }: { simulation: LoanSimulation }) {
  const market = useMarket()
  const copy = useCopy(market.copies.simulation)
  const { page } = usePage()
  const calculator = useLoanCalculator(simulation)
  const { loan, container } = calculator
  useTrackView(events.simulationViewed)

  const openDetails = () => {
    if (!loan) return
    track(events.simulationSubmitted)
    page.open(`${market.module}/requested_amount`, { argument: new RequestedLoanAmount(loan), transition: 'right' })
  }

  return (
    <Screen
      title={simulation.title}
      subtitle={simulation.subtitle}
      footer={
        <DsButton disabled={!loan} onPress={openDetails}>
          {container && copy.continueButton}
        </DsButton>
      }
    >
      <LoanAmountCard slider={simulation.slider} calculator={calculator} copy={copy} />
      <InstallmentsArea calculator={calculator} copy={copy} />
    </Screen>
  )
}

interface LoanAmountCardProps {
  readonly slider: LoanAmountSlider
  readonly calculator: LoanCalculator
  readonly copy: CopyTexts<LoansMarket['copies']['simulation']>
}

function LoanAmountCard({ slider, calculator, copy }: LoanAmountCardProps) {
  const { amounts, input, amountError } = calculator
  const { currency } = useCountry()
  const errorTexts = {
    tooLow: copy.errorAmountLessMinError,
    tooHigh: copy.errorAmountGreaterMax,
    offStep: `${copy.errorAmountInvalidMultiple} ${AmountFormatter(amounts.step, currency)}`,
  }
  const error = amountError !== undefined

  return (
    <DsCard shadow="soft" padding={16} className={styles.amount}>
      <h2>{slider.description}</h2>
      <AmountChooser
        label={slider.description}
        currency={currency}
        text={input.text}
        onTextChange={calculator.changeText}
        onSubmit={calculator.submit}
        error={amountError && errorTexts[amountError]}
        slider={{
          value: amounts.positionOf(input.amount),
          min: 0,
          max: amounts.lastPosition,
          step: 1,
          error,
          disabled: calculator.isFetching,
          onChange: calculator.moveSlider,
          onChangeEnd: calculator.releaseSlider,
          onCancel: calculator.undo,
        }}
        minimum={{ text: `${copy.minAmountText} ${shortAmount(amounts.min, currency)}`, error }}
        maximum={{ text: `${copy.maxAmountText} ${shortAmount(amounts.max, currency)}`, error }}
      />
    </DsCard>
  )
}
