import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { showErrorAlert } from '../../../host-bridge/alerts'
import { track } from '../../../host-bridge/tracking'
import { usePageMutation } from '../../../screen-kit/mutations/use-page-mutation'
import { useBackHandler, usePage, useTrackView } from '../../../screen-kit/navigation/use-page'
import { PocketsPersonalizationModuleCopies } from '../copies'
import { events } from '../events'
import { noGoal } from '../form/goal'
import { PocketForm, type PocketFormValues } from '../form/pocket-form'
import { usePocketFormQuery } from '../form/pocket-form-query'
import { isNameTaken, isValidName } from '../form/pocket-name'
import { defaultImage } from '../pocket-images'
import { PocketType } from '../records'
import { creationFlow, creationKeyInput, type NewPocketInput, openCreationPage } from './creation-flow'
import { getDeviceFingerprint } from './get-device-fingerprint'
import { TermsCheckbox } from './terms-checkbox'

export default function NewPocketScreen({ input: { fromList } }: { input: NewPocketInput }) {
  const copy = useCopy(PocketsPersonalizationModuleCopies)
  const { page } = usePage()
  const query = usePocketFormQuery()
  const [values, setValues] = useState<PocketFormValues>({ type: 'savings', name: '', imageId: undefined })
  const [accepted, setAccepted] = useState(false)
  const { type, imageId } = values
  const name = values.name.trim()
  const creation = creationFlow.get(page)

  const trackAction = (ACTION: 'CONTINUE' | 'BACK') =>
    track(events.creationAction, {
      POCKET_NAME: name,
      POCKET_TYPE: PocketType.serialize(type),
      IMAGE_ID: imageId ?? '',
      ACTION,
      ORIGIN: fromList ? 'LIST' : 'NEW_USER',
      TRACEABILITY_ID: creation.keys.peek(creationKeyInput(creation.draft)),
    })
  useTrackView(events.creationViewed)
  useBackHandler(() => {
    trackAction('BACK')
    page.close()
  })

  const accountCode = query.data?.accountCode
  const check = usePageMutation(async () => {
    const isTaken = await isNameTaken(name, accountCode)
    return { isTaken, fingerprint: isTaken ? undefined : await getDeviceFingerprint() }
  })
  const submit = async () => {
    const checked = await check.mutate()
    if (checked.state !== 'succeeded') return showErrorAlert(copy.errorGenericSubtitle)
    const { isTaken, fingerprint } = checked.data
    if (isTaken) return showErrorAlert(copy.nameAlreadyInUse)

    const additionalData = creation.draft.additionalData.with({ name, imageId: imageId ?? defaultImage })
    creation.draft = creation.draft.with({ accountCode, type, additionalData, fingerprint })
    trackAction('CONTINUE')
    if (!accepted) return showErrorAlert(copy.termsAndConditionsMissing)
    if (type === 'savings') page.open('pockets/goal', { transition: 'right' })
    else openCreationPage(page, noGoal)
  }

  return (
    <PocketForm
      title={copy.title}
      values={values}
      onChange={change => setValues({ ...values, ...change })}
      query={query}
      submitting={check.state === 'running'}
      button={
        <DsButton disabled={!isValidName(name)} loading={check.state === 'running'} onPress={submit}>
          {copy.continueText}
        </DsButton>
      }
    >
      <TermsCheckbox accepted={accepted} onChange={setAccepted} />
    </PocketForm>
  )
}
