import { useCopy } from '../../../copies/use-copy'
import { DsIconButton } from '../../../design-system/icon-button/ds-icon-button'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import { RemoteAssetImage } from '../../../design-system/image/remote-asset-image'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { NotificationBanner } from '../../../design-system/notification-banner/notification-banner'
import { usePress } from '../../../design-system/press/use-press'
import { Toolbar } from '../../../design-system/toolbar/toolbar'
import { refetchOnReturn } from '../../../host-bridge/device'
import { sendToHost } from '../../../host-bridge/host-messages'
import { useCountry } from '../../../screen-kit/navigation/use-page'
import type { CashbackRemoteConfig } from '../cashback-configuration'
import { CashbackHomeModuleCopies } from '../copies'
import { settingsFor } from '../country-settings'
import { type LimitStatus, limitStatusByAmount } from '../home/cashback-limit'
import { LimitWarning } from '../home/limit-warning'
import { useAccumulatedCashback } from '../home/use-accumulated-cashback'
import type { CashbackBalance } from '../records'
import styles from './cashback-home-header.module.css'
import { CashbackShortcuts } from './cashback-shortcuts'

interface Props {
  readonly config: CashbackRemoteConfig
  readonly balance: CashbackBalance
  readonly onBack: () => void
}

export function CashbackHomeHeader({ config, balance, onBack }: Props) {
  const copy = useCopy(CashbackHomeModuleCopies)
  const country = useCountry()
  const { hasDiscountBanner } = settingsFor(country)
  const accumulated = useAccumulatedCashback().data
  const limit = accumulated && limitStatusByAmount(accumulated.amount, config)
  const format = (amount: number) => AmountFormatter(amount, country.currency)
  const showInfo = usePress(() => refetchOnReturn(sendToHost('showAccumulatedInfo')))

  return (
    <>
      <Toolbar
        title={copy.title}
        titleColor="inherit"
        background="transparent"
        trailing={limit && <ClassicLimitWarning limit={limit} />}
        onBack={onBack}
      />
      {hasDiscountBanner && (
        <div className={styles.section}>
          <NotificationBanner
            title={copy.notificationTitle}
            icon="creditCard"
            backgroundColor="var(--tertiaryAccentD)"
            textColor="var(--inkOnColor)"
            messageColor="var(--inkOnColor)"
          >
            {copy.notificationDescription}
          </NotificationBanner>
        </div>
      )}
      <div className={styles.balance}>
        <div>
          <h2>{copy.available}</h2>
          <p className={styles.amount}>{format(balance.amount)}</p>
          {config.accumulatedCashbackEnabled && (
            <button type="button" className={styles.accumulated} onClick={showInfo}>
              {copy.accumulated} {format(balance.accumulatedDebit + balance.accumulatedCredit)}
              <DsIcon name="info" size={18} />
            </button>
          )}
        </div>
        <RemoteAssetImage assetKey="ZELPY-HOME-CASHBACK" width={72} height={72} />
      </div>
      <CashbackShortcuts config={config} balance={balance} />
    </>
  )
}

function ClassicLimitWarning({ limit }: { limit: NonNullable<LimitStatus> }) {
  const copy = useCopy(CashbackHomeModuleCopies)
  const colors = { textColor: 'inherit', barColor: 'var(--inkOnColor)', trackColor: '#ffffff40' }
  return limit === 'reached' ? (
    <LimitWarning {...colors} text={copy.accumulatedFull} progress={100} />
  ) : (
    <LimitWarning {...colors} text={copy.accumulatedPartial} progress={limit.cashbackLimitProgress}>
      <DsIconButton
        icon="info"
        label={copy.accumulatedPartial}
        background="transparent"
        onPress={() => refetchOnReturn(sendToHost('limitCashback', limit))}
      />
    </LimitWarning>
  )
}
