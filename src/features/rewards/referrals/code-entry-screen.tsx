import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { DsTextField } from '../../../design-system/fields/ds-text-field'
import { customFailureMessage } from '../../../screen-kit/mutations/failure-message'
import type { FailedMutation } from '../../../screen-kit/mutations/mutation'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { ReferralsComponentModuleCopies } from '../copies'
import { ReferralsComponentModuleCopiesMx } from '../copies-mx'
import { useEdition, useTrackViewInMexico } from '../edition'
import { useMutationWithLoading } from '../use-mutation-with-loading'
import { finishCodeEntry } from './finish-code-entry'
import { registerReferralCode } from './requests'

const copies = { generic: ReferralsComponentModuleCopies, mexican: ReferralsComponentModuleCopiesMx }
const maxRejections = 3
/** The answer on a code got lost, maybe on an earlier page: who says now that there is none would deny it. */
let mayBeRegistered = false

/** The user enters the code of whoever has invited them. The host hears how it ends, and goes on. */
export default function CodeEntryScreen() {
  const { page } = usePage()
  const edition = useEdition()
  const copy = useCopy(copies[edition.name])
  const [text, setText] = useState('')
  const [error, setError] = useState<string>()
  const [canValidate, setCanValidate] = useState(false)
  const tries = page.getOrCreate('tries', () => ({ made: 0, refused: 0 }))
  const isLocked = tries.refused >= maxRejections
  useTrackViewInMexico('ZELP_REWARDS_REFERRAL_INVITATION_SCREEN_VIEWED')
  const redeem = useMutationWithLoading((mutation, code: string) => mutation.send(registerReferralCode(edition, code)))

  const edit = (text: string) => {
    setText(text)
    setCanValidate(text.trim() !== '')
    setError(undefined)
  }
  const fail = (result: FailedMutation) => {
    const { state, error } = result
    edition.track('ZELP_REWARDS_REFERRAL_INVALID_CODE_SUBMITTED', {
      RETRIES: String(tries.made),
      ERROR_MESSAGE: String(error instanceof Error ? error.message : error).replaceAll('Exception: ', ''),
    })
    if (state === 'rejected') tries.refused++
    else setCanValidate(true)
    mayBeRegistered ||= state === 'unknown'
    setError(customFailureMessage(result, tries.refused >= maxRejections ? copy.invalidByRetries : copy.invalidCode))
  }
  const validate = async () => {
    tries.made++
    setCanValidate(false)
    edition.track('ZELP_REWARDS_REFERRAL_VALIDATION_SUBMITTED')
    const result = await redeem.mutate(text.trim().toLowerCase())
    if (result.state !== 'succeeded') return fail(result)
    mayBeRegistered = false
    edition.track('ZELP_REWARDS_REFERRAL_VALID_CODE_SUBMITTED')
    finishCodeEntry(page, 'goodCode')
  }

  return (
    <Screen
      fullWidth
      submitting={redeem.isRunning}
      title={copy.mainTitle}
      subtitle={copy.mainSubtitle}
      footer={
        <>
          <DsButton disabled={!canValidate} onPress={validate}>
            {copy.validate}
          </DsButton>
          <DsButton
            variant="label"
            onPress={() => finishCodeEntry(page, mayBeRegistered ? 'cancel' : 'noReferralCode')}
          >
            {copy.noCode}
          </DsButton>
        </>
      }
    >
      <DsTextField
        label={copy.referralInputHint}
        value={text}
        onChange={edit}
        error={error}
        disabled={isLocked}
        verbatim
      />
    </Screen>
  )
}
