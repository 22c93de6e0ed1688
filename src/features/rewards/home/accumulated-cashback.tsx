import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsCard } from '../../../design-system/card/ds-card'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import { RemoteAssetImage } from '../../../design-system/image/remote-asset-image'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { SkeletonBox } from '../../../design-system/skeleton/skeleton'
import { AsyncView } from '../../../screen-kit/async-view'
import { useCountry } from '../../../screen-kit/navigation/use-page'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import { HomeBalanceCopies } from '../copies'
import { HomeBannerAccumulatedCopies } from '../copies-mx'
import { mexico } from '../market'
import type { CashbackBalance } from '../records'
import { balance } from '../requests'
import styles from './accumulated-cashback.module.css'
import { AccumulatedInfoSheet } from './accumulated-info-sheet'

/** All cashback that the user has ever earned, as a row of the balance card. */
export function AccumulatedCashbackRow({ balance }: { balance: CashbackBalance }) {
  const copy = useCopy(HomeBalanceCopies)
  const [isInfoOpen, setInfoOpen] = useState(false)
  return (
    <>
      <button type="button" className={styles.row} onClick={() => setInfoOpen(true)}>
        {copy.accumulated} <AccumulatedAmount balance={balance} />
        <DsIcon name="info" size={20} />
      </button>
      <AccumulatedInfoSheet open={isInfoOpen} onClose={() => setInfoOpen(false)} />
    </>
  )
}

/** All cashback that the user has ever earned, as a separate card. */
export function AccumulatedCashbackCard() {
  const copy = useCopy(HomeBannerAccumulatedCopies)
  const [isInfoOpen, setInfoOpen] = useState(false)
  return (
    <AsyncView
      query={useBackendQuery(balance(mexico))}
      loading={<SkeletonBox height={82} className={styles.card} />}
      renderError={() => null}
    >
      {balance => (
        <DsCard className={styles.card} borderColor="var(--borderDefault)">
          <ListItem
            size="large"
            divider={false}
            leading={<RemoteAssetImage assetKey="ZELPY-REWARDS-WAITING" width={48} height={48} />}
            trailing={<DsIcon name="info" />}
            onPress={() => setInfoOpen(true)}
          >
            <ListItemText>{copy.title}</ListItemText>
            <ListItemText font="var(--text16Bold)">
              <AccumulatedAmount balance={balance} />
            </ListItemText>
          </ListItem>
          <AccumulatedInfoSheet open={isInfoOpen} onClose={() => setInfoOpen(false)} />
        </DsCard>
      )}
    </AsyncView>
  )
}

const AccumulatedAmount = ({ balance: { accumulatedDebit, accumulatedCredit } }: { balance: CashbackBalance }) =>
  AmountFormatter(accumulatedDebit + accumulatedCredit, useCountry().currency)
