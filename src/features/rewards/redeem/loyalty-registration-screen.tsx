import { useEffect, useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { DsTextField } from '../../../design-system/fields/ds-text-field'
import { PageLoader } from '../../../design-system/loader/page-loader'
import { NotificationBanner } from '../../../design-system/notification-banner/notification-banner'
import { showSuccessAlert } from '../../../host-bridge/alerts'
import type { Page } from '../../../screen-kit/navigation/page'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { NotOrderedError } from '../../../screen-kit/orders/permission'
import { textForOrder } from '../../../screen-kit/orders/words-for-order'
import { Screen } from '../../../screen-kit/screen/screen'
import { backendQuery, useBackend } from '../../../screen-kit/use-backend'
import { ArgumentsGate } from '../arguments-gate'
import { RegisterLoyaltyModuleCopies, RewardsLoyaltyCopies } from '../copies'
import { useCoveredOrder } from '../covered-order'
import { RewardsView } from '../rewards-view'
import { type LoyaltyProgram, programOf } from './destinations'
import styles from './loyalty-registration-screen.module.css'
import { RedeemBalanceValidation } from './records'
import { associateLoyaltyId, loyaltyUser } from './requests'

/** Makes sure that the airline knows the user before cashback becomes miles. */
export default function LoyaltyRegistrationScreen() {
  return (
    <ArgumentsGate of={RedeemBalanceValidation}>
      {({ reference }) => <Membership program={programOf(reference)} />}
    </ArgumentsGate>
  )
}

function Membership({ program }: { program: LoyaltyProgram }) {
  const user = useBackend(loyaltyUser(program))
  return (
    <RewardsView of={user}>
      {({ validUser, loyaltyId }) =>
        validUser ? <Member program={program} id={loyaltyId} /> : <Registration program={program} />
      }
    </RewardsView>
  )
}

/** A member goes on at once. */
function Member({ program, id }: { program: LoyaltyProgram; id: string }) {
  const { page } = usePage()
  const copy = useCopy(RewardsLoyaltyCopies)
  const leadOn = () => page.seen().then(() => goOn(page, id, copy[`${program.texts}Success`]))
  useEffect(() => page.once('member', () => void leadOn()))
  return <PageLoader />
}

function Registration({ program }: { program: LoyaltyProgram }) {
  const { page } = usePage()
  const copy = useCopy(RegisterLoyaltyModuleCopies)
  const texts = useCopy(RewardsLoyaltyCopies)
  const [id, setId] = useState('')
  const [error, setError] = useState<string>()
  const associate = useCoveredOrder<string, string>(async (order, id) => {
    const { validUser, loyaltyId } = await order.send(associateLoyaltyId(program, id))
    if (!validUser || !loyaltyId) throw new NotOrderedError('The airline knows no such member')
    return loyaltyId
  })

  const change = (text: string) => {
    setId(text)
    setError(undefined)
  }
  const register = async () => {
    const end = await associate.place(id.trim())
    if (end.state === 'done') return goOn(page, end.result, texts[`${program.texts}Success`])
    setError(textForOrder(end, copy.invalidId))
    if (end.state === 'unknown') void page.queries.invalidateQueries(backendQuery(loyaltyUser(program)))
  }

  return (
    <Screen
      sending={associate.isRunning}
      title={texts[`${program.texts}Hero`]}
      subtitle={texts[`${program.texts}Subtitle`]}
      footer={
        <DsButton disabled={id.trim() === ''} onPress={register}>
          {copy.continueLabel}
        </DsButton>
      }
    >
      <div className={styles.form}>
        <NotificationBanner icon="info">{texts[`${program.texts}Info`]}</NotificationBanner>
        <DsTextField
          label={texts[`${program.texts}Hint`]}
          value={id}
          clean={program.hasNumbers ? text => text.replace(/\D/g, '') : undefined}
          onChange={change}
          error={error}
          inputMode={program.hasNumbers ? 'numeric' : undefined}
          verbatim
        />
      </div>
    </Screen>
  )
}

function goOn(page: Page, loyaltyId: string, success: string) {
  showSuccessAlert(success)
  page.open('cashback/redeem/amount_loyalty', { argument: loyaltyId, replace: true, transition: 'right' })
}
