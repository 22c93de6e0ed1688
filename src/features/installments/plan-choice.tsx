import { useEffect, useState } from 'react'
import { useCopy } from '../../copies/use-copy'
import { DsButton } from '../../design-system/button/ds-button'
import { DsCard } from '../../design-system/card/ds-card'
import { ListItem, ListItemText } from '../../design-system/list-item/list-item'
import { ProgressRing } from '../../design-system/loader/progress-ring'
import { NotificationBanner } from '../../design-system/notification-banner/notification-banner'
import type { Press } from '../../design-system/press/use-press'
import { SheetContainer } from '../../design-system/sheet/sheet-container'
import { showInfoAlert } from '../../host-bridge/alerts'
import { usePage } from '../../screen-kit/navigation/use-page'
import { Screen } from '../../screen-kit/screen/screen'
import { InstallmentsSimulationModuleCopies } from './copies'
import { InstallmentsErrorView } from './installments-error-view'
import styles from './plan-choice.module.css'
import { PlanHeader } from './plan-header'
import { PlanRow } from './plan-row'
import { type InstallmentsOptionsResponse, InstallmentsSummaryArgs, type PurchaseToDiffer } from './records'
import { summaryRequest } from './requests'
import { usePlans } from './use-plans'

interface Props {
  readonly purchases: readonly PurchaseToDiffer[]
  readonly response: InstallmentsOptionsResponse
  /** Asks for the options anew. */
  readonly onRetry: Press
}

export function PlanChoice({ purchases, response: reply, onRetry }: Props) {
  const { installments = [], other } = reply.installmentsOptions ?? {}
  const { plans, chosen, choose, isSimulating, hasFailed } = usePlans(purchases, installments)
  const { page } = usePage()
  const copy = useCopy(InstallmentsSimulationModuleCopies)
  const [isAskingForOther, askForOther] = useState(false)
  const isBulk = purchases.length > 1

  const number = chosen?.number
  const leavesOneOut = isBulk && chosen && (chosen.movementDetail?.content.length ?? 0) < purchases.length
  useEffect(() => {
    if (leavesOneOut) page.runOnce(`told of ${number}`, () => showInfoAlert(copy.movementFailedTitle))
  }, [leavesOneOut, number, page, copy])

  const showSummary = () => {
    if (!chosen) return
    const requests = purchases.map(purchase => summaryRequest(purchase, chosen.number))
    const argument = new InstallmentsSummaryArgs({ requests, option: chosen })
    page.open('installments/summary', { argument, transition: 'right' })
  }

  if (hasFailed) return <InstallmentsErrorView retry={onRetry} />
  return (
    <Screen
      compact
      footer={
        <>
          {isBulk && reply.disclaimer && (
            <NotificationBanner type="alert" icon="info" iconColor="var(--warningStrong)">
              {reply.disclaimer}
            </NotificationBanner>
          )}
          <DsButton disabled={!chosen || isSimulating} onPress={showSummary}>
            {copy.confirmation}
          </DsButton>
        </>
      }
    >
      <PlanHeader response={reply} selected={chosen} isBulk={isBulk} />
      <DsCard shadow="soft" className={styles.plans}>
        <div role="radiogroup" aria-label={reply.title}>
          {plans.map(plan => (
            <PlanRow
              key={plan.number}
              plan={plan}
              isBulk={isBulk}
              selected={plan === chosen}
              onSelect={() => choose(plan.number)}
            />
          ))}
        </div>
        {isSimulating && (
          <div className={styles.simulating}>
            <ProgressRing size={24} />
          </div>
        )}
        {other?.description && (
          <ListItem divider={false} chevron onPress={other.enabled ? () => askForOther(true) : undefined}>
            <ListItemText>{other.description}</ListItemText>
          </ListItem>
        )}
      </DsCard>
      <SheetContainer open={isAskingForOther} onClose={() => askForOther(false)} title={copy.otherInstallmentTitle}>
        {other?.options.map(number => (
          <ListItem
            key={number}
            onPress={() => {
              askForOther(false)
              choose(number)
            }}
          >
            <ListItemText align="center">{number}</ListItemText>
          </ListItem>
        ))}
      </SheetContainer>
    </Screen>
  )
}
