import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { DsTextField } from '../../../design-system/fields/ds-text-field'
import { normalizeText } from '../../../design-system/text/normalize-text'
import { customFailureMessage } from '../../../screen-kit/mutations/failure-message'
import type { FailedMutation } from '../../../screen-kit/mutations/mutation'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { ReferralsComponentModuleCopies } from '../copies'
import { ReferralsComponentModuleCopiesMx } from '../copies-mx'
import { useMarket, useTrackViewInMexico } from '../market'
import { useMutationWithLoading } from '../use-mutation-with-loading'
import { registerReferralCode } from './requests'
import { sendReferralCodeResult } from './send-referral-code-result'

const copies = { otherMarkets: ReferralsComponentModuleCopies, mexico: ReferralsComponentModuleCopiesMx }
const maxRejections = 3
/** True if a request has failed, but the backend may have registered the code. */
let mayBeRegistered = false

/** Lets the user enter the referral code of a friend. */
export default function CodeEntryScreen() {
  const { page } = usePage()
  const market = useMarket()
  const copy = useCopy(copies[market.name])
  const [text, setText] = useState('')
  const [error, setError] = useState<string>()
  const [canValidate, setCanValidate] = useState(false)
  const attempts = page.getOrCreate('attempts', () => ({ total: 0, rejected: 0 }))
  const isLocked = attempts.rejected >= maxRejections
  useTrackViewInMexico('ZELP_REWARDS_REFERRAL_INVITATION_SCREEN_VIEWED')
  const registration = useMutationWithLoading((mutation, code: string) =>
    mutation.send(registerReferralCode(market, code)),
  )

  const edit = (text: string) => {
    setText(text)
    setCanValidate(text !== '')
    setError(undefined)
  }
  const handleFailure = (result: FailedMutation) => {
    const { state, error } = result
    market.track('ZELP_REWARDS_REFERRAL_INVALID_CODE_SUBMITTED', {
      RETRIES: String(attempts.total),
      ERROR_MESSAGE: String(error instanceof Error ? error.message : error).replaceAll('Exception: ', ''),
    })
    if (state === 'rejected') attempts.rejected++
    else setCanValidate(true)
    mayBeRegistered ||= state === 'unknown'
    setError(
      customFailureMessage(result, attempts.rejected >= maxRejections ? copy.invalidByRetries : copy.invalidCode),
    )
  }
  const validate = async () => {
    attempts.total++
    setCanValidate(false)
    market.track('ZELP_REWARDS_REFERRAL_VALIDATION_SUBMITTED')
    const result = await registration.mutate(normalizeText(text)) // codes have no accents
    if (result.state !== 'succeeded') return handleFailure(result)
    mayBeRegistered = false
    market.track('ZELP_REWARDS_REFERRAL_VALID_CODE_SUBMITTED')
    sendReferralCodeResult(page, 'goodCode')
  }

  return (
    <Screen
      fullWidth
      submitting={registration.isRunning}
      title={copy.mainTitle}
      subtitle={copy.mainSubtitle}
      footer={
        <>
          <DsButton disabled={!canValidate} onPress={validate}>
            {copy.validate}
          </DsButton>
          <DsButton
            variant="label"
            onPress={() => sendReferralCodeResult(page, mayBeRegistered ? 'cancel' : 'noReferralCode')}
          >
            {copy.noCode}
          </DsButton>
        </>
      }
    >
      <DsTextField label={copy.referralInputHint} code value={text} onChange={edit} error={error} disabled={isLocked} />
    </Screen>
  )
}
