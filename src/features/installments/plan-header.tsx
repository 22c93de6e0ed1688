import { DsIcon } from '../../design-system/icons/ds-icon'
import { ListItem, ListItemText } from '../../design-system/list-item/list-item'
import styles from './plan-header.module.css'
import type { InstallmentOption, InstallmentsOptionsResponse } from './records'

interface Props {
  readonly response: InstallmentsOptionsResponse
  readonly selected: InstallmentOption | undefined
  readonly isBulk: boolean
}

/** The total amount, and the cost of the selected installment plan. */
export function PlanHeader({ response: { selectedInstallment, title, disclaimer }, selected, isBulk }: Props) {
  const [total] = selectedInstallment?.header ?? []
  if (isBulk) {
    return (
      <header className={styles.header}>
        {total && (
          <p>
            {total.key}
            <b className={styles.amount}>{total.value}</b>
          </p>
        )}
        <p className={styles.tax} aria-live="polite">
          {selected?.tax}
        </p>
        <h1 className={styles.title}>{title}</h1>
      </header>
    )
  }

  const plan = selected?.detail?.header
  return (
    <header className={styles.header}>
      {total && (
        <p>
          {total.key}
          <b className={styles.total}>{total.value}</b>
        </p>
      )}
      <p>
        <span className={styles.plan}>
          {plan && `${plan.number} ${plan.description} `}
          <b>{plan?.amount}</b>
        </span>
        <span className={styles.tax} aria-live="polite">
          {plan && selected.description}
        </span>
      </p>
      {disclaimer && <p className={styles.disclaimer}>{disclaimer}</p>}
      <div className={styles.question}>
        <ListItem paddingInline="0px" divider={false} leading={<DsIcon name="calendar" />}>
          <ListItemText heading font="var(--text14Bold)">
            {title}
          </ListItemText>
          <span className={styles.tax} aria-live="polite">
            {selected?.tax}
          </span>
        </ListItem>
      </div>
    </header>
  )
}
