import type { ReactNode } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import { RemoteAssetImage } from '../../../design-system/image/remote-asset-image'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { NotificationBanner } from '../../../design-system/notification-banner/notification-banner'
import { StatusResultInfoRow, StatusResultPage } from '../../../design-system/result/status-result-page'
import type { Page } from '../../../screen-kit/navigation/page'
import { useCountry, usePage, useTrackView } from '../../../screen-kit/navigation/use-page'
import { DeletePocketsModuleCopies } from '../copies'
import { events, pocketParams } from '../events'
import { defaultLargeImage } from '../pocket-images'
import { openPocketList, returnToPocket } from '../pocket-navigation'
import type { Pocket } from '../records'
import styles from './deletion-results.module.css'

export function DeletedPocket(deletion: ResultProps) {
  const { titleSuccess, successNotification } = useCopy(DeletePocketsModuleCopies)

  return (
    <DeletionResult {...deletion} status="success" title={titleSuccess} event={events.deleted} leave={openPocketList}>
      <p className={styles.done}>
        <DsIcon name="filledCheckCircle" size={20} color="var(--positiveStrong)" />
        {successNotification}
      </p>
    </DeletionResult>
  )
}

/** Shown if the pocket can't be deleted because there is still money in it. */
export function NotEmptyPocket(deletion: ResultProps) {
  const { titleError, balanceTitle, errorNotification } = useCopy(DeletePocketsModuleCopies)
  const { currency } = useCountry()

  return (
    <DeletionResult {...deletion} status="error" title={titleError} event={events.notDeleted} leave={returnToPocket}>
      <StatusResultInfoRow label={balanceTitle} value={AmountFormatter(deletion.pocket.balance ?? 0, currency)} />
      <NotificationBanner type="alert" icon="info">
        {errorNotification}
      </NotificationBanner>
    </DeletionResult>
  )
}

interface ResultProps {
  pocket: Pocket
  /** For analytics events. */
  traceabilityId: string
}

interface Props extends ResultProps {
  status: 'success' | 'error'
  title: string
  event: string
  leave: (page: Page) => unknown
  children: ReactNode
}

function DeletionResult({ pocket, traceabilityId, status, title, event, leave, children }: Props) {
  const { undestood } = useCopy(DeletePocketsModuleCopies)
  const { page } = usePage()
  const { name = '', imageId = defaultLargeImage } = pocket.additionalData ?? {}
  useTrackView(event, {
    TRACEABILITY_ID: traceabilityId,
    ...pocketParams(pocket),
    ACTION: 'OK',
  })

  return (
    <StatusResultPage
      status={status}
      title={title.replaceAll('__POCKETNAME__', () => name)}
      image={<RemoteAssetImage assetKey={imageId} aspectRatio={1} fit="cover" />}
      buttonLabel={undestood}
      onPress={() => leave(page)}
    >
      {children}
    </StatusResultPage>
  )
}
