import { useQuery } from '@tanstack/react-query'
import type { CopyTexts } from '../../../copies/define-copies'
import { useCopy } from '../../../copies/use-copy'
import { DsCard } from '../../../design-system/card/ds-card'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import { track } from '../../../host-bridge/tracking'
import { AsyncView } from '../../../screen-kit/async-view'
import { copyToClipboard } from '../../../screen-kit/share'
import { CheckoutErrorView } from '../checkout-error-view'
import { CheckoutPaymentClabeModuleCopies } from '../copies'
import { CopyLink } from '../copy-link'
import { events } from '../events'
import { fetchTransferAccount } from '../requests'
import styles from './checkout-clabe-transfer-screen.module.css'
import { InstructionScreen } from './instruction-screen'

export default function CheckoutClabeTransferScreen() {
  const copy = useCopy(CheckoutPaymentClabeModuleCopies)
  const account = useQuery({ queryKey: ['transfer account'], queryFn: fetchTransferAccount })

  return (
    <AsyncView query={account} renderError={() => <CheckoutErrorView copy={copy} />}>
      {({ accountNumber = '' }) => (
        <InstructionScreen
          title={copy.mainTitle}
          subtitle={copy.mainSubTitle}
          steps={[
            [copy.selectNumbersTitle, copy.selectNumbersDescription],
            [copy.confirmPaymentTitle, copy.confirmPaymentDescription],
            [copy.paymentConfirmedTitle, copy.paymentConfirmedDescription],
          ]}
          continueLabel={copy.continuePayment}
        >
          <AccountCard number={accountNumber} copy={copy} />
        </InstructionScreen>
      )}
    </AsyncView>
  )
}

interface AccountCardProps {
  readonly number: string
  readonly copy: CopyTexts<typeof CheckoutPaymentClabeModuleCopies>
}

function AccountCard({ number, copy }: AccountCardProps) {
  function copyNumber() {
    track(events.clabeCopied)
    return copyToClipboard(number, copy.copyToClipboard)
  }

  return (
    <DsCard shadow="soft" className={styles.card}>
      <DsIcon name="accountState" size={27} />
      <dl className={styles.account}>
        <dt>{copy.clabeInterbank}</dt>
        <dd>{number}</dd>
      </dl>
      <CopyLink onPress={copyNumber}>{copy.copyCode}</CopyLink>
    </DsCard>
  )
}
