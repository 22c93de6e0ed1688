import { useCopy } from '../../../copies/use-copy'
import { MobileBankingPaymentModuleCopies } from '../copies'
import { DigitalCardButton } from './digital-card-button'
import { InstructionScreen } from './instruction-screen'

export default function CheckoutMobileBankingScreen() {
  const copy = useCopy(MobileBankingPaymentModuleCopies)
  return (
    <InstructionScreen
      title={copy.mainTitle}
      subtitle={copy.mainSubTitle}
      steps={[
        [copy.selectNumbersTitle, copy.selectNumbersDescription],
        [copy.confirmPaymentTitle, copy.confirmPatmentDescription],
        [copy.aleadyPayTitle, copy.alreadyDescription],
      ]}
      continueLabel={copy.continuePayment}
    >
      <DigitalCardButton>{copy.clabeInterbanck}</DigitalCardButton>
    </InstructionScreen>
  )
}
