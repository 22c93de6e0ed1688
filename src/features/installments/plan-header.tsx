import { DsIcon } from '../../design-system/icons/ds-icon'
import { ListItem, ListItemText } from '../../design-system/list-item/list-item'
import styles from './plan-header.module.css'
import type { InstallmentOption, InstallmentsOptionsResponse } from './records'

interface Props {
  readonly response: InstallmentsOptionsResponse
  readonly selected: InstallmentOption | undefined
  readonly isBulk: boolean
}

/** What is to be paid, and how with the chosen number of installments. */
export function PlanHeader({ response: { selectedInstallment, title, disclaimer }, selected: chosen, isBulk }: Props) {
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
        <p className={styles.tax}>{chosen?.tax}</p>
        <h1 className={styles.title}>{title}</h1>
      </header>
    )
  }

  const plan = chosen?.detail?.header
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
        <span className={styles.tax}>{plan && chosen.description}</span>
      </p>
      {disclaimer && <p className={styles.disclaimer}>{disclaimer}</p>}
      <div className={styles.ask}>
        <ListItem paddingInline="0px" divider={false} leading={<DsIcon name="calendar" />}>
          <ListItemText heading font="var(--text14Bold)">
            {title}
          </ListItemText>
          <span className={styles.tax}>{chosen?.tax}</span>
        </ListItem>
      </div>
    </header>
  )
}
