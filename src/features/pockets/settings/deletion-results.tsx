import type { ReactNode } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import { RemoteAssetImage } from '../../../design-system/image/remote-asset-image'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { NotificationBanner } from '../../../design-system/notification-banner/notification-banner'
import { StatusResultInfoRow, StatusResultPage } from '../../../design-system/result/status-result-page'
import { usePage, useViewed } from '../../../screen-kit/navigation/use-page'
import { DeletePocketsModuleCopies } from '../copies'
import { events, nameAndCode } from '../events'
import { openPocket, useOpenPocket } from '../open-pocket'
import { defaultLargeImage } from '../pocket-images'
import { showAllPockets } from '../show-all-pockets'
import styles from './deletion-results.module.css'

export function DeletedPocket() {
  const { titleSuccess, successNotification } = useCopy(DeletePocketsModuleCopies)

  const { page } = usePage()

  return (
    <DeletionResult status="success" title={titleSuccess} event={events.deleted} onPress={() => showAllPockets(page)}>
      <p className={styles.done}>
        <DsIcon name="filledCheckCircle" size={20} color="var(--positiveStrong)" />
        {successNotification}
      </p>
    </DeletionResult>
  )
}

/** There is still money in the pocket, so it stays. */
export function KeptPocket() {
  const { titleError, balanceTitle, errorNotification } = useCopy(DeletePocketsModuleCopies)
  const { page, country } = usePage()
  const pocket = useOpenPocket()
  const showPocket = () =>
    pocket && page.open('pockets/wall', { argument: pocket, transition: 'left', clearStack: true })

  return (
    <DeletionResult status="error" title={titleError} event={events.notDeleted} onPress={showPocket}>
      <StatusResultInfoRow label={balanceTitle} value={AmountFormatter(pocket?.balance ?? 0, country.currency)} />
      <NotificationBanner type="alert" icon="info">
        {errorNotification}
      </NotificationBanner>
    </DeletionResult>
  )
}

interface Props {
  status: 'success' | 'error'
  title: string
  event: string
  onPress: () => void
  children: ReactNode
}

function DeletionResult({ status, title, event, onPress, children }: Props) {
  const { undestood } = useCopy(DeletePocketsModuleCopies)
  const { pocket, traceabilityId } = openPocket.getState()
  const { name = '', imageId = defaultLargeImage } = pocket?.additionalData ?? {}
  useViewed(event, { TRACEABILITY_ID: traceabilityId, ...nameAndCode(pocket), ACTION: 'OK' })

  return (
    <StatusResultPage
      status={status}
      title={title.replaceAll('__POCKETNAME__', () => name)}
      image={<RemoteAssetImage assetKey={imageId} width={200} height={200} fit="cover" />}
      buttonLabel={undestood}
      onPress={() => {
        openPocket.setState({ attempt: 1 })
        onPress()
      }}
    >
      {children}
    </StatusResultPage>
  )
}
