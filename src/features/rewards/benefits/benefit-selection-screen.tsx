import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { DsCard } from '../../../design-system/card/ds-card'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import type { IconName } from '../../../design-system/icons/icon-names'
import { RemoteAssetImage } from '../../../design-system/image/remote-asset-image'
import { ListItem, ListItemText, SkeletonListItem } from '../../../design-system/list-item/list-item'
import { SelectableListItem } from '../../../design-system/list-item/selectable-list-item'
import { NotificationBanner } from '../../../design-system/notification-banner/notification-banner'
import { showInfoAlert } from '../../../host-bridge/alerts'
import type { NumericId } from '../../../records'
import { AsyncView } from '../../../screen-kit/async-view'
import { customFailureMessage } from '../../../screen-kit/mutations/failure-message'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import { CashbackBenefitsSelectionModuleCopies } from '../copies'
import { BenefitsSelectionModuleCopies } from '../copies-mx'
import { useMarket, useTrackViewInMexico } from '../market'
import { useMutationWithLoading } from '../use-mutation-with-loading'
import styles from './benefit-selection-screen.module.css'
import type { SelectableCampaign } from './records'
import { acceptBenefit, selectableBenefits } from './requests'

const copies = { otherMarkets: CashbackBenefitsSelectionModuleCopies, mexico: BenefitsSelectionModuleCopies }

/** Lets the user select one of several benefits. */
export default function BenefitSelectionScreen() {
  const { page } = usePage()
  const market = useMarket()
  const copy = useCopy(copies[market.name])
  const benefits = useBackendQuery(selectableBenefits(market))
  const [selectedId, setSelectedId] = useState<NumericId>()
  useTrackViewInMexico('ZELP_REWARDS_BENEFITS_SELECTION_SCREEN_VIEWED')
  const accept = useMutationWithLoading((mutation, campaignId: NumericId) =>
    mutation.send(acceptBenefit(market, campaignId)),
  )

  const submit = async (campaignId: NumericId) => {
    const result = await accept.mutate(campaignId)
    accept.hideIndicator()
    if (result.state === 'succeeded') await page.endVisit({ message: 'notifySelectionCompleted', alwaysSend: true })
    else showInfoAlert(customFailureMessage(result, copy.errorSendSelectedUser))
  }

  return (
    <Screen
      submitting={accept.isRunning}
      title={copy.title}
      subtitle={copy.subtitle}
      note={
        'warning' in copy && (
          <NotificationBanner type="alert" icon="info" iconColor="var(--foundationWarning)" verticalPadding={12}>
            {copy.warning}
          </NotificationBanner>
        )
      }
      footer={
        <DsButton disabled={selectedId === undefined} onPress={() => selectedId !== undefined && submit(selectedId)}>
          {copy.continueText}
        </DsButton>
      }
    >
      <div className={styles.picture}>
        <RemoteAssetImage assetKey="ZELPY-CASHBACK-BENEFITS-SELECTION-HOME" placeholderIcon={null} />
      </div>
      <DsCard className={styles.benefits} shadow="soft">
        <AsyncView
          query={benefits}
          loading={<SkeletonListItem count={3} leading lines={1} />}
          renderError={retry => (
            <ListItem divider={false} leading={<DsIcon name="reload" />} onPress={retry}>
              <ListItemText>{copy.errorTitle}</ListItemText>
              <ListItemText kind="lineTwo">{copy.errorDescription}</ListItemText>
            </ListItem>
          )}
        >
          {({ campaigns }) =>
            campaigns.map(campaign => (
              <Benefit
                key={campaign.campaignId}
                campaign={campaign}
                isLast={campaign === campaigns.at(-1)}
                checked={campaign.campaignId === selectedId}
                onSelect={() => setSelectedId(campaign.campaignId)}
              />
            ))
          }
        </AsyncView>
      </DsCard>
    </Screen>
  )
}

interface BenefitProps {
  readonly campaign: SelectableCampaign
  readonly isLast: boolean
  readonly checked: boolean
  readonly onSelect: () => void
}

const Benefit = ({ campaign: { movementType, description }, isLast, checked, onSelect }: BenefitProps) => (
  <SelectableListItem
    name="benefit"
    size="large"
    divider={!isLast}
    leading={<DsIcon name={icons[movementType] ?? 'trophy'} size={32} />}
    checked={checked}
    onSelect={onSelect}
  >
    <ListItemText>{description}</ListItemText>
  </SelectableListItem>
)

const icons: Readonly<Record<string, IconName>> = { WB: 'trophy', TRANSACTION: 'star', INSTALLMENTS: 'calendar' }
