import { useEffect, useState } from 'react'
import { useCopy } from '../../copies/use-copy'
import { DsButton } from '../../design-system/button/ds-button'
import { DsCard } from '../../design-system/card/ds-card'
import { ListItem, ListItemText } from '../../design-system/list-item/list-item'
import { ProgressRing } from '../../design-system/loader/progress-ring'
import { NotificationBanner } from '../../design-system/notification-banner/notification-banner'
import type { RetryHandler } from '../../design-system/press/tap-tracker'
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
  readonly onRetry: RetryHandler
}

/** Lets the user select an installment plan. */
export function PlanChoice({ purchases, response, onRetry }: Props) {
  const { installments = [], other } = response.installmentsOptions ?? {}
  const { plans, selected, select, isCalculating, hasFailed } = usePlans(purchases, installments)
  const { page } = usePage()
  const copy = useCopy(InstallmentsSimulationModuleCopies)
  const [isSheetOpen, setSheetOpen] = useState(false)
  const isBulk = purchases.length > 1

  const number = selected?.number
  const excludesPurchases = isBulk && selected && (selected.movementDetail?.content.length ?? 0) < purchases.length
  useEffect(() => {
    if (excludesPurchases)
      page.runOnce(`excluded purchases of ${number}`, () => showInfoAlert(copy.movementFailedTitle))
  }, [excludesPurchases, number, page, copy])

  const showSummary = () => {
    if (!selected) return
    const requests = purchases.map(purchase => summaryRequest(purchase, selected.number))
    const argument = new InstallmentsSummaryArgs({ requests, option: selected })
    page.open('installments/summary', { argument, transition: 'right' })
  }

  if (hasFailed) return <InstallmentsErrorView retry={onRetry} />
  return (
    <Screen
      compact
      note={
        isBulk &&
        response.disclaimer && (
          <NotificationBanner type="alert" icon="info" iconColor="var(--warningStrong)">
            {response.disclaimer}
          </NotificationBanner>
        )
      }
      footer={
        <DsButton disabled={!selected || isCalculating} onPress={showSummary}>
          {copy.confirmation}
        </DsButton>
      }
    >
      <PlanHeader response={response} selected={selected} isBulk={isBulk} />
      <DsCard shadow="soft" className={styles.plans}>
        <div role="radiogroup" aria-label={response.title}>
          {plans.map(plan => (
            <PlanRow
              key={plan.number}
              plan={plan}
              isBulk={isBulk}
              selected={plan === selected}
              onSelect={() => select(plan.number)}
            />
          ))}
        </div>
        {isCalculating && (
          <div className={styles.loading}>
            <ProgressRing size={24} />
          </div>
        )}
        {other?.description && (
          <ListItem divider={false} chevron onPress={other.enabled ? () => setSheetOpen(true) : undefined}>
            <ListItemText>{other.description}</ListItemText>
          </ListItem>
        )}
      </DsCard>
      <SheetContainer open={isSheetOpen} onClose={() => setSheetOpen(false)} title={copy.otherInstallmentTitle}>
        {other?.options.map(number => (
          <ListItem
            key={number}
            onPress={() => {
              setSheetOpen(false)
              select(number)
            }}
          >
            <ListItemText align="center">{number}</ListItemText>
          </ListItem>
        ))}
      </SheetContainer>
    </Screen>
  )
}
