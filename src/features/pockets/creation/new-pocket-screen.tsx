import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { showErrorAlert } from '../../../host-bridge/alerts'
import { track } from '../../../host-bridge/tracking'
import { useExit, usePage, useViewed } from '../../../screen-kit/navigation/use-page'
import { useOrder } from '../../../screen-kit/orders/use-order'
import { PocketsPersonalizationModuleCopies } from '../copies'
import { events } from '../events'
import { noGoal } from '../form/goal'
import { useNameIdeas } from '../form/name-ideas'
import { PocketForm, type PocketLook } from '../form/pocket-form'
import { isGoodName, isNameTaken } from '../form/pocket-name'
import { defaultImage } from '../pocket-images'
import { PocketType } from '../records'
import { deviceFingerprint } from './device-fingerprint'
import { createPocket, pocketCreation, wishesIn } from './pocket-creation'
import { TermsLine } from './terms-line'

/** The first step of a creation. It is opened from the user's pockets, or by somebody who has none yet. */
export default function NewPocketScreen({ input: fromList }: { input: boolean }) {
  const copy = useCopy(PocketsPersonalizationModuleCopies)
  const { page } = usePage()
  const nameIdeas = useNameIdeas()
  const [look, setLook] = useState<PocketLook>({ type: 'savings', name: '', imageId: undefined })
  const [accepted, setAccepted] = useState(false)
  const { type, imageId } = look
  const name = look.name.trim()
  const creation = pocketCreation.of(page)

  const trackAction = (ACTION: 'CONTINUE' | 'BACK') =>
    track(events.creationAction, {
      POCKET_NAME: name,
      POCKET_TYPE: PocketType.wireOf(type),
      IMAGE_ID: imageId ?? '',
      ACTION,
      ORIGIN: fromList ? 'LIST' : 'NEW_USER',
      TRACEABILITY_ID: creation.attempts.latest,
    })
  useViewed(events.creationViewed)
  useExit(() => {
    trackAction('BACK')
    page.close()
  })

  const accountCode = nameIdeas.data?.account
  const check = useOrder(async () => {
    const isTaken = await isNameTaken(name, accountCode)
    return { isTaken, fingerprint: isTaken ? undefined : await deviceFingerprint() }
  })
  const goOn = async () => {
    const checked = await check.place()
    if (checked.state !== 'done') return showErrorAlert(copy.errorGenericSubtitle)
    const { isTaken, fingerprint } = checked.result
    if (isTaken) return showErrorAlert(copy.nameAlreadyInUse)

    const additionalData = creation.draft.additionalData.with({ name, imageId: imageId ?? defaultImage })
    creation.draft = creation.draft.with({ accountCode, type, additionalData, fingerprint })
    creation.attempts.expected(wishesIn(creation.draft))
    trackAction('CONTINUE')
    if (!accepted) return showErrorAlert(copy.termsAndConditionsMissing)
    if (type === 'savings') page.open('pockets/goal', { transition: 'right' })
    else createPocket(page, noGoal)
  }

  return (
    <PocketForm
      title={copy.title}
      look={look}
      onChange={change => setLook({ ...look, ...change })}
      nameIdeas={nameIdeas}
      sending={check.state === 'running'}
      button={
        <DsButton disabled={!isGoodName(name)} loading={check.state === 'running'} onPress={goOn}>
          {copy.continueText}
        </DsButton>
      }
    >
      <TermsLine accepted={accepted} onChange={setAccepted} />
    </PocketForm>
  )
}
