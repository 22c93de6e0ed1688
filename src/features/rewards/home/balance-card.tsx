import { Fragment, type ReactNode, useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { LinkButton } from '../../../design-system/button/link-button'
import { DsCard } from '../../../design-system/card/ds-card'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import { RemoteAssetImage } from '../../../design-system/image/remote-asset-image'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { SkeletonPanel } from '../../../design-system/skeleton/skeleton'
import { AsyncView } from '../../../screen-kit/async-view'
import { InlineErrorMessage } from '../../../screen-kit/inline-error-message'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import { HomeBalanceCopies } from '../copies'
import { HomeBalanceCopiesMx } from '../copies-mx'
import { useMarket } from '../market'
import { type CashbackAccountStatus, CashbackBalance } from '../records'
import { balance } from '../requests'
import styles from './balance-card.module.css'

const copies = { otherMarkets: HomeBalanceCopies, mexico: HomeBalanceCopiesMx }

interface Props {
  readonly status: CashbackAccountStatus
  readonly imageKey: string
  readonly background?: string
  /** Rendered between the amount and the buttons. */
  readonly children?: (balance: CashbackBalance) => ReactNode
  /** Rendered below the buttons. */
  readonly footer?: ReactNode
  /** Renders the sheet that the redeem button opens. */
  readonly renderRedeemSheet?: (open: boolean, onClose: () => void) => ReactNode
}

/** Shows the available cashback, with buttons to redeem it and to see its history. */
export function BalanceCard({ background = 'var(--surfacePrimary)', footer, ...content }: Props) {
  const query = useBackendQuery(balance(useMarket()))
  // Renders the content invisibly, so that the skeleton has the same height.
  const loading = (
    <SkeletonPanel className={styles.loading}>
      <Content balance={noBalance} {...content} />
    </SkeletonPanel>
  )
  return (
    <DsCard className={styles.card} color={background} shadow="soft">
      <AsyncView query={query} loading={loading} renderError={retry => <InlineErrorMessage retry={retry} />}>
        {balance => <Content balance={balance} {...content} />}
      </AsyncView>
      {footer}
    </DsCard>
  )
}

const noBalance = new CashbackBalance({ amount: 0, accumulatedDebit: 0, accumulatedCredit: 0 })

function Content({
  balance,
  status,
  imageKey,
  children,
  renderRedeemSheet,
}: Omit<Props, 'background' | 'footer'> & { balance: CashbackBalance }) {
  const { page, country } = usePage()
  const market = useMarket()
  const copy = useCopy(copies[market.name])
  const { isBlocked } = status

  const showMovements = () => {
    market.track('ZELP_REWARDS_MOVEMENTS_SUBMITTED')
    page.open(market.pages.history, { transition: 'right' })
  }

  return (
    <div className={styles.content}>
      <div className={styles.balance}>
        <div>
          <h2 className={styles.title} data-blocked={isBlocked || undefined}>
            {isBlocked ? copy.titleCashbackBlocked : copy.title}
          </h2>
          <p className={styles.amount}>{AmountFormatter(balance.amount, country.currency)}</p>
        </div>
        <RemoteAssetImage assetKey={imageKey} width={95} height={95} />
      </div>
      {children?.(balance)}
      {isBlocked && (
        <p className={styles.notice}>
          <DsIcon name="filledPadlockClose" size={16} />
          {copy.dontPayCard}
        </p>
      )}
      <div className={styles.actions}>
        <LinkButton icon="filledChevronRight" onPress={showMovements}>
          {copy.actionMovements}
        </LinkButton>
        {renderRedeemSheet && (
          <RedeemButton disabled={status.status !== 'operative' || balance.amount <= 0} renderSheet={renderRedeemSheet}>
            {copy.actionRedeem}
          </RedeemButton>
        )}
      </div>
    </div>
  )
}

interface RedeemButtonProps {
  readonly disabled: boolean
  readonly renderSheet: NonNullable<Props['renderRedeemSheet']>
  readonly children: string
}

function RedeemButton({ disabled, renderSheet, children }: RedeemButtonProps) {
  const { track } = useMarket()
  const [sheet, setSheet] = useState({ openCount: 0, isOpen: false })

  const open = () => {
    track('ZELP_REWARDS_REDEEM_CASHBACK_SUBMITTED')
    setSheet({ openCount: sheet.openCount + 1, isOpen: true })
  }
  return (
    <>
      <DsButton size="small" icon="arrowUp" disabled={disabled} onPress={open}>
        {children}
      </DsButton>
      {/* The new key mounts a new sheet each time, which retries failed requests. */}
      {sheet.openCount > 0 && (
        <Fragment key={sheet.openCount}>
          {renderSheet(sheet.isOpen, () => setSheet({ ...sheet, isOpen: false }))}
        </Fragment>
      )}
    </>
  )
}
