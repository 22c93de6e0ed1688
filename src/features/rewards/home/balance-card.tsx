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
import { useEdition } from '../edition'
import { type CashbackAccountStatus, CashbackBalance } from '../records'
import { balance } from '../requests'
import styles from './balance-card.module.css'

const copies = { generic: HomeBalanceCopies, mexican: HomeBalanceCopiesMx }

interface Props {
  readonly status: CashbackAccountStatus
  readonly imageKey: string
  readonly background?: string
  /** Between the amount and the actions. */
  readonly children?: (balance: CashbackBalance) => ReactNode
  /** Below the actions. */
  readonly footer?: ReactNode
  /** The sheet in which the user chooses where the cashback goes. Without it, it goes nowhere. */
  readonly renderRedeemSheet?: (open: boolean, close: () => void) => ReactNode
}

/** The cashback that the user can spend, and the ways to it. */
export function BalanceCard({ footer, ...content }: Props) {
  const loaded = useBackendQuery(balance(useEdition()))
  // As high as the content, so that nothing below the card moves when the balance loads.
  const loading = (
    <SkeletonPanel className={styles.loading}>
      <Content balance={noBalance} {...content} />
    </SkeletonPanel>
  )
  return (
    <DsCard className={styles.card} color={content.background ?? 'var(--surfacePrimary)'} shadow="soft">
      <AsyncView query={loaded} loading={loading} renderError={retry => <InlineErrorMessage retry={retry} />}>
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
  background,
  children,
  renderRedeemSheet: redeemSheet,
}: Omit<Props, 'footer'> & { balance: CashbackBalance }) {
  const { page, country } = usePage()
  const edition = useEdition()
  const copy = useCopy(copies[edition.name])
  const { isBlocked } = status

  const showMovements = () => {
    edition.track('ZELP_REWARDS_MOVEMENTS_SUBMITTED')
    page.open(edition.pages.history, { transition: 'right' })
  }

  return (
    <div className={styles.content}>
      <div className={styles.balance}>
        <div>
          <h2 className={styles.title} data-blocked={isBlocked || undefined}>
            {isBlocked ? copy.titleCashbackBlocked : copy.title}
          </h2>
          {/* The brand's colour is lost on another that the backend has chosen. */}
          <p className={styles.amount} style={{ color: background && 'var(--inkStrong)' }}>
            {AmountFormatter(balance.amount, country.currency)}
          </p>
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
        {redeemSheet && (
          <RedeemButton disabled={status.status !== 'operative' || balance.amount <= 0} renderSheet={redeemSheet}>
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

function RedeemButton({ disabled, renderSheet: sheet, children }: RedeemButtonProps) {
  const { track } = useEdition()
  const [opened, setOpened] = useState({ times: 0, isOpen: false })

  const open = () => {
    track('ZELP_REWARDS_REDEEM_CASHBACK_SUBMITTED')
    setOpened({ times: opened.times + 1, isOpen: true })
  }
  return (
    <>
      <DsButton size="small" icon="arrowUp" disabled={disabled} onPress={open}>
        {children}
      </DsButton>
      {/* Each opening looks anew at what can be redeemed. */}
      {opened.times > 0 && (
        <Fragment key={opened.times}>{sheet(opened.isOpen, () => setOpened({ ...opened, isOpen: false }))}</Fragment>
      )}
    </>
  )
}
