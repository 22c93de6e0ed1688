import { useCopy } from '../../../copies/use-copy'
import { BankDepositModuleCopies } from '../copies'
import { DigitalCardButton } from './digital-card-button'
import { InstructionScreen } from './instruction-screen'

export default function CheckoutBankDepositScreen() {
  const copy = useCopy(BankDepositModuleCopies)
  return (
    <InstructionScreen
      title={copy.mainTitle}
      subtitle={copy.mainSubTitle}
      steps={[
        [copy.selectNumbersTitle, copy.selectNumbersDescription],
        [copy.confirmPaymentTitle, copy.confirmPaymentDescription],
        [copy.aleadyPayTitle, copy.alreadyDescription],
      ]}
      continueLabel={copy.continuePayment}
    >
      <DigitalCardButton>{copy.digitalCard}</DigitalCardButton>
    </InstructionScreen>
  )
}
