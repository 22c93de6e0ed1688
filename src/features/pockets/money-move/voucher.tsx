import { useRef } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { DsIconButton } from '../../../design-system/icon-button/ds-icon-button'
import { RemoteAssetImage } from '../../../design-system/image/remote-asset-image'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { NotificationBanner } from '../../../design-system/notification-banner/notification-banner'
import { DetailsCard } from '../../../design-system/result/details-card'
import { track } from '../../../host-bridge/tracking'
import { shareView } from '../../../screen-kit/capture/share-view'
import { navigate } from '../../../screen-kit/navigation/navigator'
import { useCountry, useExit, useViewed } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import {
  CreatePocketsTransactionModuleCopies,
  PresummaryRechargeModuleCopies,
  SummaryDetailStatusCopies,
} from '../copies'
import { nameAndCode } from '../events'
import { forgetPockets } from '../requests'
import { moneyMoves } from './money-moves'
import { pocketAfter } from './pocket-after'
import type { PocketTransactionArgs, PocketTransactionStatus } from './records'
import styles from './voucher.module.css'

interface Props {
  args: PocketTransactionArgs
  status: PocketTransactionStatus
}

/** What came of a money move. */
export function Voucher({ args, status: { state, outcome, params } }: Props) {
  const { events, useTransactionTexts } = moneyMoves[args.kind]
  const { title, type } = useTransactionTexts()
  const { transactionType } = useCopy(PresummaryRechargeModuleCopies)
  const copy = useCopy(CreatePocketsTransactionModuleCopies)
  const outcomes = useCopy(SummaryDetailStatusCopies)
  const { currency } = useCountry()
  const voucher = useRef<HTMLDivElement>(null)
  const { mark, color, banner } = looks[outcome]

  const trackAction = (ACTION: 'OK' | 'SHARE_TOP' | 'SHARE_BOTTOM') =>
    track(events.confirmationAction, { ACTION, ...nameAndCode(args.pocket), TRACEABILITY_ID: args.traceabilityId })
  const share = (action: 'SHARE_TOP' | 'SHARE_BOTTOM') => () => {
    trackAction(action)
    return shareView(voucher.current, copy.screenShared)
  }
  /** The pages that led here go too: whoever moves money next begins anew. */
  const showPocket = () => {
    forgetPockets()
    const argument = outcome === 'success' ? pocketAfter(args) : args.pocket
    navigate('pockets/wall', { argument, replace: 'pockets/wall', transition: 'left' })
  }
  const done = () => {
    trackAction('OK')
    showPocket()
  }
  useViewed(events.confirmationViewed, { STATUS: state })
  useExit(showPocket)

  return (
    <Screen
      header={null}
      footer={
        <>
          <DsButton onPress={done}>{copy.doneButton}</DsButton>
          <DsButton variant="label" onPress={share('SHARE_BOTTOM')}>
            {copy.shareButton}
          </DsButton>
        </>
      }
    >
      <DsIconButton
        className={styles.share}
        icon="share2"
        label={copy.shareButton}
        background="transparent"
        onPress={share('SHARE_TOP')}
      />
      <div ref={voucher} className={styles.voucher}>
        <p className={styles.brand}>ZeltoCuenta</p>
        <RemoteAssetImage assetKey={mark} width={96} height={96} />
        <h1>{title}</h1>
        <p className={styles.amount} data-outcome={outcome}>
          {AmountFormatter(params?.amount ?? 0, currency)}
        </p>
        <p className={styles.outcome} style={{ color }}>
          {outcomes[outcome]}
        </p>
        <div className={styles.rest}>
          {' '}
          {banner && (
            <NotificationBanner type={banner.type} icon="info" iconColor={color}>
              {copy[banner.text]}
            </NotificationBanner>
          )}
          <DetailsCard
            details={{
              [copy.date]: params?.createdAt ?? '',
              [transactionType]: type,
              [copy.transactionNumber]: String(params?.id ?? 0),
            }}
          />
        </div>{' '}
      </div>
    </Screen>
  )
}

const looks = {
  success: { mark: 'ZELPY-POCKET-CHECK-MARK', color: 'var(--foundationPositive)', banner: undefined },
  pending: {
    mark: 'ZELPY-POCKET-PENDING-MARK',
    color: 'var(--foundationWarning)',
    banner: { type: 'alert', text: 'pocketPendingDescription' },
  },
  error: {
    mark: 'ZELPY-POCKET-FAILED-MARK',
    color: 'var(--foundationNegative)',
    banner: { type: 'error', text: 'pocketErrorDescription' },
  },
} as const
