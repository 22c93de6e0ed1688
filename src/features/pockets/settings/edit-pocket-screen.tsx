import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { showErrorAlert } from '../../../host-bridge/alerts'
import { track } from '../../../host-bridge/tracking'
import { usePage, useTrackView } from '../../../screen-kit/navigation/use-page'
import { PocketsPersonalizationModuleCopies } from '../copies'
import { events, pocketParams } from '../events'
import { PocketForm, type PocketFormValues } from '../form/pocket-form'
import { usePocketFormQuery } from '../form/pocket-form-query'
import { isNameTaken, isValidName } from '../form/pocket-name'
import { defaultImage } from '../pocket-images'
import { type Pocket, PocketAdditionalData, PocketType } from '../records'
import { usePocket } from '../selected-pocket'
import { useSavePocket } from './save-pocket'

export default function EditPocketScreen({ input }: { input: Pocket }) {
  const copy = useCopy(PocketsPersonalizationModuleCopies)
  const { page } = usePage()
  const { pocket } = usePocket(input)
  const query = usePocketFormQuery()
  const [changes, setChanges] = useState<Partial<PocketFormValues>>({})
  const saved = formValuesOf(pocket)
  const values = { ...saved, ...changes }
  const { type, imageId } = values
  const name = values.name.trim()
  const isChanged = name !== saved.name.trim() || imageId !== saved.imageId || type !== saved.type
  useTrackView(events.editViewed, pocketParams(pocket))

  const save = useSavePocket(pocket, copy.errorGenericSubtitle, async (_, current) => {
    if (await isNameTaken(name, query.data?.accountCode, pocket)) {
      await page.untilVisible()
      showErrorAlert(copy.nameAlreadyInUse)
      return undefined
    }
    track(events.editAction, {
      ...pocketParams(pocket),
      ACTION: 'SAVE_CHANGES',
      TYPE_EDITED: PocketType.serialize(type),
      NAME_EDITED: name,
    })
    const additionalData = new PocketAdditionalData({
      name,
      imageId: imageId ?? defaultImage,
      dateEnd: current.additionalData?.dateEnd, // omitting it would delete the deadline of the goal
    })
    return { ...(type !== saved.type && { type }), additionalData }
  })

  return (
    <PocketForm
      title={copy.editTitle}
      subtitle={copy.editSubtitle}
      values={values}
      onChange={change => setChanges({ ...changes, ...change })}
      query={query}
      submitting={save.isRunning}
      button={
        <DsButton disabled={!isChanged || !isValidName(name)} loading={save.isRunning} onPress={save.run}>
          {copy.saveChanges}
        </DsButton>
      }
    />
  )
}

const formValuesOf = ({ type, additionalData }: Pocket): PocketFormValues => ({
  type: type === 'other' ? 'other' : 'savings',
  name: additionalData?.name ?? '',
  imageId: additionalData?.imageId,
})
