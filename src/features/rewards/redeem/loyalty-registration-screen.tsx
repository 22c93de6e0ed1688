import { useEffect, useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { DsTextField } from '../../../design-system/fields/ds-text-field'
import { PageLoader } from '../../../design-system/loader/page-loader'
import { NotificationBanner } from '../../../design-system/notification-banner/notification-banner'
import { showSuccessAlert } from '../../../host-bridge/alerts'
import { customFailureMessage } from '../../../screen-kit/mutations/failure-message'
import { NotSentError } from '../../../screen-kit/mutations/mutation-errors'
import type { Page } from '../../../screen-kit/navigation/page'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { backendQuery, useBackendQuery } from '../../../screen-kit/use-backend-query'
import { ArgumentsLoader } from '../arguments-loader'
import { RegisterLoyaltyModuleCopies, RewardsLoyaltyCopies } from '../copies'
import { RewardsView } from '../rewards-view'
import { useMutationWithLoading } from '../use-mutation-with-loading'
import { type LoyaltyProgram, loyaltyProgramFor } from './destinations'
import styles from './loyalty-registration-screen.module.css'
import { RedeemBalanceValidation } from './records'
import { associateLoyaltyId, loyaltyUser } from './requests'

/** Asks for the user's ID in an airline's loyalty program. */
export default function LoyaltyRegistrationScreen() {
  return (
    <ArgumentsLoader schema={RedeemBalanceValidation}>
      {({ reference }) => <Membership program={loyaltyProgramFor(reference)} />}
    </ArgumentsLoader>
  )
}

function Membership({ program }: { program: LoyaltyProgram }) {
  const query = useBackendQuery(loyaltyUser(program))
  return (
    <RewardsView query={query}>
      {({ validUser, loyaltyId }) =>
        validUser ? <ExistingMember program={program} id={loyaltyId} /> : <Registration program={program} />
      }
    </RewardsView>
  )
}

function ExistingMember({ program, id }: { program: LoyaltyProgram; id: string }) {
  const { page } = usePage()
  const copy = useCopy(RewardsLoyaltyCopies)
  const skipRegistration = () =>
    page.untilVisible().then(() => openAmountPage(page, id, copy[`${program.copyPrefix}Success`]))
  useEffect(() => page.runOnce('member', () => void skipRegistration()))
  return <PageLoader />
}

function Registration({ program }: { program: LoyaltyProgram }) {
  const { page } = usePage()
  const copy = useCopy(RegisterLoyaltyModuleCopies)
  const texts = useCopy(RewardsLoyaltyCopies)
  const [id, setId] = useState('')
  const [error, setError] = useState<string>()
  const associate = useMutationWithLoading<string, string>(async (mutation, id) => {
    const { validUser, loyaltyId } = await mutation.send(associateLoyaltyId(program, id))
    if (!validUser || !loyaltyId) throw new NotSentError('The airline has no member with this id')
    return loyaltyId
  })

  const edit = (text: string) => {
    setId(text)
    setError(undefined)
  }
  const register = async () => {
    const result = await associate.mutate(id)
    if (result.state === 'succeeded') return openAmountPage(page, result.data, texts[`${program.copyPrefix}Success`])
    setError(customFailureMessage(result, copy.invalidId))
    if (result.state === 'unknown') void page.queryClient.invalidateQueries(backendQuery(loyaltyUser(program)))
  }

  return (
    <Screen
      submitting={associate.isRunning}
      title={texts[`${program.copyPrefix}Hero`]}
      subtitle={texts[`${program.copyPrefix}Subtitle`]}
      footer={
        <DsButton disabled={id === ''} onPress={register}>
          {copy.continueLabel}
        </DsButton>
      }
    >
      <div className={styles.form}>
        <NotificationBanner icon="info">{texts[`${program.copyPrefix}Info`]}</NotificationBanner>
        <DsTextField
          fullWidth
          label={texts[`${program.copyPrefix}Hint`]}
          value={id}
          code
          onChange={edit}
          error={error}
          inputMode={program.hasNumericIds ? 'numeric' : undefined}
        />
      </div>
    </Screen>
  )
}

function openAmountPage(page: Page, loyaltyId: string, message: string) {
  showSuccessAlert(message)
  page.open('cashback/redeem/amount_loyalty', { argument: loyaltyId, replace: true, transition: 'right' })
}
