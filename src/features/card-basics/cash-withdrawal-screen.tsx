import { useEffect } from 'react'
import { useCopy } from '../../copies/use-copy'
import { DsCard } from '../../design-system/card/ds-card'
import { toIconName } from '../../design-system/icons/design-icon'
import { DsIcon } from '../../design-system/icons/ds-icon'
import { RemoteAssetImage } from '../../design-system/image/remote-asset-image'
import { ListItem, ListItemText, SkeletonListItem } from '../../design-system/list-item/list-item'
import { NotificationBanner } from '../../design-system/notification-banner/notification-banner'
import { SkeletonBox } from '../../design-system/skeleton/skeleton'
import { colorForToken } from '../../design-system/tokens/colors'
import { refetchOnReturn } from '../../host-bridge/device'
import { sendToHost } from '../../host-bridge/host-messages'
import { track } from '../../host-bridge/tracking'
import { useHostMessage, usePage } from '../../screen-kit/navigation/use-page'
import { Screen } from '../../screen-kit/screen/screen'
import { backendQuery, useBackendQuery } from '../../screen-kit/use-backend-query'
import styles from './cash-withdrawal-screen.module.css'
import { CashWithdrawalModuleCopies } from './copies'
import { Disclaimer } from './disclaimer'
import { ExitWithAlert } from './exit-with-alert'
import type { CashWithdrawalLanding } from './records'
import { cashWithdrawal } from './requests'

const viewedEvent = 'ZELP_CB_CASH_WITHDRAWAL_VIEWED'

/** Explains how to withdraw cash with the card, and shows the limits and fees. */
export default function CashWithdrawalScreen() {
  const { data, dataUpdatedAt, isFetching } = useBackendQuery(cashWithdrawal())
  const { page } = usePage()
  const copy = useCopy(CashWithdrawalModuleCopies)
  // Refetch the data after the user has changed the withdrawal settings in the host.
  useHostMessage('reloadCashWithdrawal', () => void page.queryClient.resetQueries(backendQuery(cashWithdrawal())))
  useEffect(() => {
    if (dataUpdatedAt > 0)
      page.runOnce(`${viewedEvent} ${dataUpdatedAt}`, () => track(viewedEvent, { TYPE: 'SUCCESS' }))
  }, [page, dataUpdatedAt])

  if (data) return <Landing landing={data} />
  return isFetching ? <LandingSkeleton /> : <ExitWithAlert analyticsEvent={viewedEvent} alert={copy.errorTitle} />
}

function Landing({ landing: { title, subTitle, info, banner, flow, disclaimer } }: { landing: CashWithdrawalLanding }) {
  const openFlow = () => flow && refetchOnReturn(sendToHost(flow === 'permits' ? 'goToPermits' : 'goToSpendingLimit'))

  return (
    <Screen title={title} subtitle={subTitle} footer={<Disclaimer>{disclaimer?.text}</Disclaimer>}>
      <div className={styles.illustration}>
        <RemoteAssetImage assetKey="ZELPY-BASICS-CASH-WITHDRAWAL" width={160} height={160} />
      </div>
      {banner && (
        <DsCard className={styles.banner} color="transparent" onPress={openFlow}>
          <NotificationBanner
            icon={<DsIcon name={toIconName(banner.icon.name, 'info')} color={colorForToken(banner.icon.color ?? '')} />}
            font="var(--text16Regular)"
            backgroundColor={colorForToken(banner.background ?? '', 'var(--coreGraysContentE)')}
            trailingIcon={<DsIcon name="filledChevronRight" />}
          >
            {banner.text}
          </NotificationBanner>
        </DsCard>
      )}
      {Array.from(info.entries(), ([index, row]) => (
        <ListItem
          key={index}
          paddingInline="0px"
          divider={index < info.length - 1}
          value={
            <ListItemText
              align="end"
              font={row.color ? 'var(--text16Bold)' : undefined}
              color={row.color && colorForToken(row.color)}
            >
              {row.value}
            </ListItemText>
          }
        >
          <ListItemText maxLines={1}>{row.text}</ListItemText>
        </ListItem>
      ))}
    </Screen>
  )
}

const LandingSkeleton = () => (
  <Screen skeleton>
    <div className={styles.illustration}>
      <SkeletonBox width={160} height={160} />
    </div>
    <SkeletonListItem count={3} lines={1} padding="12px 0" />
  </Screen>
)
