import { useCopy } from '../../../copies/use-copy'
import { formatShortDay } from '../../../design-system/dates/iso-date'
import { DsDivider } from '../../../design-system/divider/ds-divider'
import { RemoteAssetImage } from '../../../design-system/image/remote-asset-image'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import {
  StatusResultInfoRow,
  StatusResultNote,
  StatusResultPage,
} from '../../../design-system/result/status-result-page'
import { usePage, useTrackView } from '../../../screen-kit/navigation/use-page'
import { SummaryDetailPocketsModuleCopies } from '../copies'
import { events } from '../events'
import type { PocketCreationRequest } from '../pocket-changes'
import { openPocketList } from '../pocket-navigation'

interface Props {
  pocket: PocketCreationRequest
}

export function CreatedPocket({ pocket: { amount, traceabilityId, additionalData } }: Props) {
  const copy = useCopy(SummaryDetailPocketsModuleCopies)
  const { page, country } = usePage()
  const { name, imageId, dateEnd } = additionalData
  useTrackView(events.created, {
    TRACEABILITY_ID: traceabilityId,
    // Analytics requires these parameters, although they are always empty.
    POCKET_NAME: '',
    POCKET_CODE: '',
    GOAL: '',
    GOAL_AMOUNT: '',
    DUE_DATE: '',
    DUE_DATE_DETAIL: '',
  })

  return (
    <StatusResultPage
      status="success"
      title={copy.title.replace('Bolsillo', () => name)}
      image={<RemoteAssetImage assetKey={imageId} aspectRatio={1} fit="cover" />}
      buttonLabel={copy.understood}
      onPress={() => openPocketList(page)}
    >
      {amount > 0 && (
        <>
          <StatusResultInfoRow label={copy.goal} value={AmountFormatter(amount, country.currency)} />
          <DsDivider />
        </>
      )}
      {dateEnd && <StatusResultInfoRow label={copy.deadline} value={formatShortDay(dateEnd)} />}
      {amount === 0 && (
        <>
          <StatusResultNote>{copy.unsetGoal}</StatusResultNote>
          <DsDivider />
        </>
      )}
      <StatusResultNote>{copy.information}</StatusResultNote>
    </StatusResultPage>
  )
}
