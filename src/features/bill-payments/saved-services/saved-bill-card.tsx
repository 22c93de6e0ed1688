import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { DsCard } from '../../../design-system/card/ds-card'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { useCountry } from '../../../screen-kit/navigation/use-page'
import { BillPaymentsSaveBillModuleCopies } from '../copies'
import type { BillServiceModel, SavedBillModel } from '../records'
import { useHourlyClock } from '../use-hourly-clock'
import { savedBillDueText, savedBillStatusOf } from './due-state'
import styles from './saved-bill-card.module.css'

interface Props {
  readonly bill: SavedBillModel
  readonly onDetail: () => void
  readonly onPay: () => void
}

export function SavedBillCard({ bill, onDetail, onPay }: Props) {
  const copy = useCopy(BillPaymentsSaveBillModuleCopies)
  const { currency } = useCountry()
  const now = useHourlyClock()
  const status = savedBillStatusOf(bill, now)

  return (
    <DsCard radius={20} borderColor="var(--coreBordersBorderTransparent)" className={styles.card}>
      <ListItem
        size="large"
        divider={false}
        paddingBlock="12px"
        leading={<CachedUrlImage url={bill.service.iconUrl} width={48} height={48} />}
        value={
          <span className={styles.due}>
            <ListItemText align="end" color={amountColors[status] ?? 'var(--coreGraysContentB)'}>
              {AmountFormatter(bill.dueAmount, currency)}
            </ListItemText>
            <ListItemText align="end" kind="lineTwo" font="var(--text10Regular)">
              {savedBillDueText(bill, copy, now)}
            </ListItemText>
          </span>
        }
      >
        <ListItemText maxLines={1}>{bill.alias}</ListItemText>
        <ListItemText kind="lineTwo" maxLines={1} font="var(--text10Regular)" color="var(--coreGraysContentA)">
          {categoryOf(bill.service)}
        </ListItemText>
      </ListItem>
      <div className={styles.actions}>
        <DsButton
          className={styles.detail}
          size="small"
          fitContent
          icon="filledChevronRight"
          backgroundColor="transparent"
          textColor="var(--foundationPrimaryB)"
          onPress={onDetail}
        >
          {copy.viewDetail}
        </DsButton>
        {status === 'paid' && (
          <DsButton
            size="small"
            disabled
            disabledBackgroundColor="var(--foundationPrimaryA)"
            disabledTextColor="var(--positiveText)"
          >
            {copy.paid}
          </DsButton>
        )}
        {buttonColors[status] && (
          <DsButton
            size="small"
            backgroundColor={buttonColors[status]}
            textColor={status === 'paidPending' ? 'var(--inkOnColor)' : 'var(--inkStrong)'}
            onPress={onPay}
          >
            {copy.payNowService}
          </DsButton>
        )}
      </div>
    </DsCard>
  )
}

const amountColors: Readonly<Record<string, string>> = {
  paidPendingWarning: 'var(--warningText)',
  paidExpire: 'var(--errorText)',
}
const buttonColors: Readonly<Record<string, string>> = {
  paidPending: 'var(--accentBrand)',
  paidPendingWarning: 'var(--accentWarning)',
  paidExpire: 'var(--accentNegative)',
}

const categoryOf = ({ categoryName, categories }: BillServiceModel) => categoryName || (categories?.[0]?.name ?? '')
