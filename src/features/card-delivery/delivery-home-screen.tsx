import { skipToken, useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { useCopy } from '../../copies/use-copy'
import { DsButton } from '../../design-system/button/ds-button'
import { DsCard } from '../../design-system/card/ds-card'
import { DsTextField } from '../../design-system/fields/ds-text-field'
import { RemoteAssetImage } from '../../design-system/image/remote-asset-image'
import { NotificationBanner } from '../../design-system/notification-banner/notification-banner'
import { ConfirmationSheet } from '../../design-system/sheet/confirmation-sheet'
import { send } from '../../host-bridge/backend-request'
import { refetchOnReturn } from '../../host-bridge/device'
import { askHost, sendToHost } from '../../host-bridge/host-messages'
import { track } from '../../host-bridge/tracking'
import { stringifyJson } from '../../records'
import { AsyncView } from '../../screen-kit/async-view'
import { InlineErrorMessage } from '../../screen-kit/inline-error-message'
import { useFlowState } from '../../screen-kit/navigation/use-flow-state'
import { useBackHandler, usePage, useTrackChange, useTrackView } from '../../screen-kit/navigation/use-page'
import { Screen } from '../../screen-kit/screen/screen'
import { DeliveryHomeModuleCopies } from './copies'
import { deliveryFlow } from './delivery-flow'
import styles from './delivery-home-screen.module.css'
import { DeliveryContract } from './records'
import { deliveryEta, orderProducts } from './requests'
import { formatSelectedSlot } from './schedule/delivery-days'

/** Lets the user choose the delivery address and time of a new card. */
export default function DeliveryHomeScreen() {
  const { page } = usePage()
  const showFailureToast = useFailureToast()
  const contract = useQuery({
    queryKey: ['contract'],
    queryFn: () =>
      askHost('getDeliveryConfig', DeliveryContract).catch(async error => {
        await showFailureToast()
        page.close()
        throw error
      }),
  })

  return (
    <AsyncView query={contract}>
      {({ contractType }) => <DeliveryForm card={contractType === 'credit' ? 'CREDIT' : 'DEBIT'} />}
    </AsyncView>
  )
}

/** Returns a function that shows an error toast as soon as the page is visible. */
function useFailureToast() {
  const copy = useCopy(DeliveryHomeModuleCopies)
  const { page } = usePage()
  return async () => {
    await page.untilVisible()
    sendToHost('showToast', copy.errorService)
  }
}

function DeliveryForm({ card }: { card: 'CREDIT' | 'DEBIT' }) {
  const copy = useCopy(DeliveryHomeModuleCopies)
  const { page } = usePage()
  const { optionsVersion, address, selected } = useFlowState(deliveryFlow, state => state)
  const showFailureToast = useFailureToast()
  const [isExitSheetOpen, setExitSheetOpen] = useState(false)
  useTrackView(`ZELP_${card}_CARD_DELIVERY_VIEWED`)
  useBackHandler(() => setExitSheetOpen(true))
  useTrackChange(isExitSheetOpen || undefined, () =>
    track(`ZELP_${card}_CARD_DELIVERY_EXIT_VIEWED`, { TYPE_OF_CARD: card }),
  )
  const leave = () => {
    track(`ZELP_${card}_CARD_DELIVERY_EXIT_CONFIRMED`, { TYPE_OF_CARD: card })
    return page.endVisit({ message: 'goToWallet' })
  }

  const deliveryOptions = useQuery({
    queryKey: ['delivery-options', optionsVersion],
    queryFn: address
      ? () =>
          send(orderProducts(address.store)).catch(error => {
            const isLatestRequest = optionsVersion === deliveryFlow.get(page).getState().optionsVersion
            if (isLatestRequest) showFailureToast()
            throw error
          })
      : skipToken,
  })
  const isCovered = deliveryOptions.data?.storeId !== undefined
  const eta = useQuery({
    queryKey: ['eta', optionsVersion], // the delivery time depends on the address
    queryFn: () => send(deliveryEta()),
    enabled: deliveryOptions.data !== undefined && !isCovered,
  })

  const changeAddress = () => {
    track('SELECT_CHANGE_ADDRESS')
    return refetchOnReturn(sendToHost('goToAddressSelected'))
  }
  const chooseSlot = () => {
    const context = deliveryOptions.data?.cpgRequest
    if (!context) return showFailureToast()
    page.open('rda/delivery/schedule', { argument: context, transition: 'right' })
  }
  const submit = () =>
    refetchOnReturn(
      sendToHost('onContinuePressed', {
        store: deliveryOptions.data && stringifyJson(deliveryOptions.data),
        delivery_date: selected?.day.date ?? null,
        delivery_time: selected?.slot.startTime ?? null,
        delivery_eta: isCovered ? null : String(eta.data?.etaDays),
      }),
    )
  const isReady = deliveryOptions.data && (isCovered ? selected : eta.data)

  return (
    <Screen
      fullWidth
      title={copy.title}
      footer={<DsButton onPress={isReady ? submit : undefined}>{copy.next}</DsButton>}
    >
      <div className={styles.content}>
        <div className={styles.notice} data-shown={isCovered || undefined}>
          <NotificationBanner icon="checkProtection" font="var(--text12Regular)">
            {copy.message}
          </NotificationBanner>
        </div>
        <DsTextField
          label={copy.address}
          value={address?.address ?? ''}
          icon="filledChevronRight"
          onPress={changeAddress}
        />
        {isCovered && (
          <DsTextField
            label={copy.date}
            value={selected ? formatSelectedSlot(selected.day, selected.slot) : ''}
            icon="filledChevronRight"
            onPress={chooseSlot}
          />
        )}
        {eta.data && !isCovered && <OutOfCoverage days={eta.data.etaDays} />}
        {(deliveryOptions.isFetching || eta.isFetching) && <DsTextField label="" value="" skeleton />}
        {deliveryOptions.isError && <InlineErrorMessage retry={deliveryOptions.refetch} />}
        {eta.isError && <InlineErrorMessage retry={eta.refetch} />}
      </div>
      <ConfirmationSheet
        floating
        closeButton
        open={isExitSheetOpen}
        onClose={() => setExitSheetOpen(false)}
        overline={copy.warnningLeaveTitle}
        title={copy.warnningLeaveSubTitle}
        confirmLabel={copy.warnningLeaveMainButton}
        onConfirm={leave}
        cancelLabel={copy.warnningLeaveSecondaryButton}
      >
        {copy.warnningLeaveDescription}
      </ConfirmationSheet>
    </Screen>
  )
}

function OutOfCoverage({ days }: { days: number }) {
  const copy = useCopy(DeliveryHomeModuleCopies)
  return (
    <DsCard className={styles.outOfCoverage} shadow="soft" padding={16}>
      <RemoteAssetImage assetKey="ZELPY-OUTOFCOVERAGEIMAGE" height={160} />
      <p>{days === 1 ? copy.etaDay : copy.etaDays.replace('%@', String(days))}</p>
    </DsCard>
  )
}
