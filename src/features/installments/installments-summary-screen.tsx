import type { ReactNode } from 'react'
import { useCopy } from '../../copies/use-copy'
import { DsButton } from '../../design-system/button/ds-button'
import { ListItem, ListItemText } from '../../design-system/list-item/list-item'
import { NotificationBanner } from '../../design-system/notification-banner/notification-banner'
import { useHostReply } from '../../screen-kit/mutations/use-host-reply'
import { usePage } from '../../screen-kit/navigation/use-page'
import { Screen } from '../../screen-kit/screen/screen'
import { InstallmentsSummaryModuleCopies } from './copies'
import styles from './installments-summary-screen.module.css'
import { BulkConfirmationArgs, type InstallmentDetailItem, type InstallmentsSummaryArgs } from './records'

/** Summary of an installment plan. The user confirms the plan by authenticating in the host. */
export default function InstallmentsSummaryScreen({ input: { requests, option } }: { input: InstallmentsSummaryArgs }) {
  const { detail, movementDetail, disclaimer, detailTitle } = option
  const { page } = usePage()
  const copy = useCopy(InstallmentsSummaryModuleCopies)
  const hasSeveralPurchases = requests.length > 1

  const authenticate = useHostReply('goToAuthentication', 'authenticationResult', token => {
    const [request, ...others] = requests.map(request => request.with({ token }))
    if (!request) return
    if (others.length === 0) page.open('installments/result_single', { argument: request, transition: 'right' })
    else {
      const argument = new BulkConfirmationArgs({ installments: [request, ...others] })
      page.open('installments/result', { argument, transition: 'right' })
    }
  })

  return (
    <Screen
      title={hasSeveralPurchases ? detailTitle : detail?.title}
      footer={<DsButton onPress={() => authenticate()}>{copy.confirmation}</DsButton>}
    >
      {disclaimer && <NotificationBanner icon="info">{disclaimer}</NotificationBanner>}
      {detail && (
        <Section title={hasSeveralPurchases && detail.title}>
          {detail.header && (
            <SummaryRow title={`${detail.header.number} ${detail.header.description}`} value={detail.header.amount} />
          )}
          <DetailRows rows={detail.container} />
          {detail.footer && <SummaryRow title={detail.footer.key} value={detail.footer.value} />}
        </Section>
      )}
      {movementDetail && (
        <Section title={hasSeveralPurchases && movementDetail.title}>
          {Array.from(movementDetail.content.entries(), ([index, { name, amount, installmentNumber, tax }]) => (
            <SummaryRow key={index} title={name} subtitle={tax} value={amount} secondValue={installmentNumber} />
          ))}
          <DetailRows rows={movementDetail.footer} />
        </Section>
      )}
    </Screen>
  )
}

const Section = ({ title, children }: { title: ReactNode; children: ReactNode }) => (
  <section className={styles.section}>
    {title && <h2>{title}</h2>}
    {children}
  </section>
)

const DetailRows = ({ rows = [] }: { rows?: readonly InstallmentDetailItem[] }) =>
  Array.from(rows.entries(), ([index, { key, value }]) => <SummaryRow key={index} title={key} value={value} />)

interface SummaryRowProps {
  readonly title: string
  readonly subtitle?: string
  readonly value: string
  readonly secondValue?: string
}

const SummaryRow = ({ title, subtitle, value, secondValue }: SummaryRowProps) => (
  <ListItem
    paddingInline="0px"
    value={
      <>
        <ListItemText align="end">{value}</ListItemText>
        {secondValue && <ListItemText align="end">{secondValue}</ListItemText>}
      </>
    }
  >
    <ListItemText maxLines={1}>{title}</ListItemText>
    {subtitle && <ListItemText kind="lineTwo">{subtitle}</ListItemText>}
  </ListItem>
)
