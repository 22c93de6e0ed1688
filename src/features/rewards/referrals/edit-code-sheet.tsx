import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { DsTextField } from '../../../design-system/fields/ds-text-field'
import { SheetButtons } from '../../../design-system/sheet/sheet-buttons'
import { SheetContainer } from '../../../design-system/sheet/sheet-container'
import { customFailureMessage } from '../../../screen-kit/mutations/failure-message'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { updateQueryData } from '../../../screen-kit/update-query-data'
import { backendQuery } from '../../../screen-kit/use-backend-query'
import { useMarket } from '../market'
import { useMutationWithLoading } from '../use-mutation-with-loading'
import { codeChanged } from './code-changed'
import styles from './edit-code-sheet.module.css'
import { useReferralsMarket } from './referrals-market'
import { changeReferralCode, homeReferrals } from './requests'

interface Props {
  readonly code: string
  readonly open: boolean
  readonly onClose: () => void
}

export function EditCodeSheet({ code, open, onClose }: Props) {
  const market = useMarket()
  const copy = useCopy(useReferralsMarket().editCodeCopies)
  const { page } = usePage()
  const [text, setText] = useState(code)
  const [error, setError] = useState<string>()
  const change = useMutationWithLoading(async (mutation, code: string) => {
    await mutation.send(changeReferralCode(market, code))
    updateQueryData(page.queryClient, backendQuery(homeReferrals(market)), referrals => referrals?.with({ code }))
  }, codeChanged)

  const edit = (text: string) => {
    setText(text)
    setError(text.length < minLength ? copy.minLengthErrorText : undefined)
  }
  const save = async () => {
    const result = await change.mutate(text)
    if (result.state !== 'succeeded') return setError(customFailureMessage(result, copy.codeNotAvailable))
    onClose()
  }

  return (
    <SheetContainer floating submitting={change.isRunning} open={open} onClose={onClose} title={copy.title}>
      <p>{copy.subtitle}</p>
      <div className={styles.field}>
        <DsTextField
          fullWidth
          label={copy.hint}
          value={text}
          code={{ clean: sanitizeCode, maxLength: 20 }}
          onChange={edit}
          error={error}
        />
      </div>
      <SheetButtons horizontal>
        <DsButton variant="secondary" onPress={onClose}>
          {copy.cancel}
        </DsButton>
        <DsButton disabled={text.length < minLength} onPress={save}>
          {copy.save}
        </DsButton>
      </SheetButtons>
    </SheetContainer>
  )
}

const minLength = 5
/** Keeps lowercase letters without accents, and digits. */
const sanitizeCode = (text: string) =>
  text
    .normalize('NFD')
    .toLowerCase()
    .replace(/[^0-9a-z]/g, '')
