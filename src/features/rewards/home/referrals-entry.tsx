import { DsCard } from '../../../design-system/card/ds-card'
import { RemoteAssetImage } from '../../../design-system/image/remote-asset-image'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { SkeletonBox } from '../../../design-system/skeleton/skeleton'
import { refetchOnReturn } from '../../../host-bridge/device'
import { sendToHost } from '../../../host-bridge/host-messages'
import { AsyncView } from '../../../screen-kit/async-view'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import { useMarket } from '../market'
import styles from './referrals-entry.module.css'
import { referralsBanner } from './requests'

/** A card on the home page that opens the referrals page. */
export function ReferralsEntry() {
  const market = useMarket()
  const openReferrals = () => {
    market.track('ZELP_REWARDS_REFERRALS_SUBMITTED')
    return refetchOnReturn(sendToHost('goReferrals'))
  }

  return (
    <AsyncView
      query={useBackendQuery(referralsBanner(market))}
      loading={<SkeletonBox height={82} className={styles.entry} />}
      renderError={() => null}
    >
      {({ text, imageKey }) =>
        text &&
        imageKey && (
          <DsCard className={styles.entry} borderColor="var(--borderDefault)">
            <ListItem
              size="large"
              divider={false}
              chevron
              leading={<RemoteAssetImage assetKey={imageKey} width={48} height={48} />}
              onPress={openReferrals}
            >
              <ListItemText maxLines={2}>{text}</ListItemText>
            </ListItem>
          </DsCard>
        )
      }
    </AsyncView>
  )
}
