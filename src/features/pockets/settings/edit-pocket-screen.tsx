import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { showErrorAlert } from '../../../host-bridge/alerts'
import { track } from '../../../host-bridge/tracking'
import { usePage, useViewed } from '../../../screen-kit/navigation/use-page'
import { PocketsPersonalizationModuleCopies } from '../copies'
import { events, nameAndCode } from '../events'
import { useNameIdeas } from '../form/name-ideas'
import { PocketForm, type PocketLook } from '../form/pocket-form'
import { isGoodName, isNameTaken } from '../form/pocket-name'
import { usePocket } from '../open-pocket'
import { defaultImage } from '../pocket-images'
import { type Pocket, PocketAdditionalData, PocketType } from '../records'
import { useSavePocket } from './save-pocket'

/** Another name, purpose or picture for the open pocket. */
export default function EditPocketScreen({ input }: { input: Pocket }) {
  const copy = useCopy(PocketsPersonalizationModuleCopies)
  const { page } = usePage()
  const { pocket } = usePocket(input)
  const nameIdeas = useNameIdeas()
  const [changes, setChanges] = useState<Partial<PocketLook>>({})
  const old = lookOf(pocket)
  const look = { ...old, ...changes }
  const { type, imageId } = look
  const name = look.name.trim()
  const isChanged = name !== old.name.trim() || imageId !== old.imageId || type !== old.type
  useViewed(events.editViewed, nameAndCode(pocket))

  const save = useSavePocket(pocket, copy.errorGenericSubtitle, async (_, now) => {
    if (await isNameTaken(name, nameIdeas.data?.account, pocket)) {
      await page.seen()
      showErrorAlert(copy.nameAlreadyInUse)
      return undefined
    }
    track(events.editAction, {
      ...nameAndCode(pocket),
      ACTION: 'SAVE_CHANGES',
      TYPE_EDITED: PocketType.wireOf(type),
      NAME_EDITED: name,
    })
    const additionalData = new PocketAdditionalData({
      name,
      imageId: imageId ?? defaultImage,
      // Without it the goal would lose its deadline.
      dateEnd: now.additionalData?.dateEnd,
    })
    return { ...(type !== old.type && { type }), additionalData }
  })

  return (
    <PocketForm
      title={copy.editTitle}
      subtitle={copy.editSubtitle}
      look={look}
      onChange={change => setChanges({ ...changes, ...change })}
      nameIdeas={nameIdeas}
      sending={save.isRunning}
      button={
        <DsButton disabled={!isChanged || !isGoodName(name)} loading={save.isRunning} onPress={save.run}>
          {copy.saveChanges}
        </DsButton>
      }
    />
  )
}

const lookOf = ({ type, additionalData }: Pocket): PocketLook => ({
  type: type === 'other' ? 'other' : 'savings',
  name: additionalData?.name ?? '',
  imageId: additionalData?.imageId,
})
