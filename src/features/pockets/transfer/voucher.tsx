import { useEffect } from 'react'
import { useCopy, useTexts } from '../../../copies/use-copy'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { TransactionResultView } from '../../../design-system/result/transaction-result-view'
import { track } from '../../../host-bridge/tracking'
import { shareScreenshot, useScreenshotRef } from '../../../screen-kit/capture/screenshot'
import { MutationCopies } from '../../../screen-kit/copies'
import { useBackHandler, usePage } from '../../../screen-kit/navigation/use-page'
import {
  CreatePocketsTransactionModuleCopies,
  PresummaryRechargeModuleCopies,
  SummaryDetailStatusCopies,
} from '../copies'
import { pocketParams } from '../events'
import { returnToPocket } from '../pocket-navigation'
import type { PocketTransactionArgs, PocketTransactionStatus } from './records'
import { transferConfigs } from './transfer-configs'

interface Props {
  args: PocketTransactionArgs
  status: PocketTransactionStatus
  /** False if the backend may not have received the transfer. */
  isAccepted: boolean
}

export function Voucher({ args, status: { state, outcome, params }, isAccepted }: Props) {
  const { events, transactionTexts } = transferConfigs[args.kind]
  const { title, type } = transactionTexts(useTexts())
  const { transactionType } = useCopy(PresummaryRechargeModuleCopies)
  const copy = useCopy(CreatePocketsTransactionModuleCopies)
  const outcomes = useCopy(SummaryDetailStatusCopies)
  const { unknown } = useCopy(MutationCopies)
  const { page, country } = usePage()
  const voucher = useScreenshotRef<HTMLElement>()

  const pendingMessage = isAccepted ? copy.pocketPendingDescription : unknown
  const trackAction = (ACTION: 'OK' | 'SHARE_TOP' | 'SHARE_BOTTOM') =>
    track(events.confirmationAction, { ACTION, ...pocketParams(args.pocket), TRACEABILITY_ID: args.traceabilityId })
  const share = (action: 'SHARE_TOP' | 'SHARE_BOTTOM') => () => {
    trackAction(action)
    return shareScreenshot(voucher.current, copy.screenShared)
  }
  const done = () => {
    trackAction('OK')
    returnToPocket(page)
  }
  // Sends the event once for each status, because a pending transfer may still succeed or fail.
  useEffect(() => page.runOnce(`viewed ${state}`, () => track(events.confirmationViewed, { STATUS: state })))
  useBackHandler(returnToPocket)

  return (
    <TransactionResultView
      ref={voucher}
      brand="ZeltoCuenta"
      status={outcome}
      imageKey={statusImages[outcome]}
      serviceName={title}
      amount={AmountFormatter(params?.amount ?? args.amount, country.currency)}
      statusText={outcomes[outcome]}
      bannerText={outcome === 'pending' ? pendingMessage : copy.pocketErrorDescription}
      details={[
        [copy.date, params?.createdAt],
        [transactionType, type],
        [copy.transactionNumber, params?.id ? String(params.id) : undefined],
      ]}
      primaryLabel={copy.doneButton}
      primaryAction={done}
      secondaryLabel={copy.shareButton}
      secondaryAction={share('SHARE_BOTTOM')}
      onShare={share('SHARE_TOP')}
    />
  )
}

const statusImages = {
  approved: 'ZELPY-POCKET-CHECK-MARK',
  pending: 'ZELPY-POCKET-PENDING-MARK',
  rejected: 'ZELPY-POCKET-FAILED-MARK',
}
