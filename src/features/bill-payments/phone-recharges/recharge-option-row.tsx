import { useId } from 'react'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import type { TopUpPackageModel } from '../checkout/records'
import styles from './recharge-option-row.module.css'

interface Props {
  readonly topUpPackage: TopUpPackageModel
  readonly price: string
  readonly checked: boolean
  readonly onSelect: () => void
}

/** A selectable top-up package with its data allowance, validity period and add-ons. */
export function RechargeOptionRow({ topUpPackage: { internet, expiration, addOns }, price, checked, onSelect }: Props) {
  const labelId = useId()
  const textStyle = checked ? { font: 'var(--text14Bold)', color: 'var(--brandText)' } : undefined
  return (
    <label className={styles.row}>
      <input
        type="radio"
        className={styles.radio}
        name="package"
        aria-labelledby={labelId}
        checked={checked}
        onChange={onSelect}
      />
      <div id={labelId} aria-hidden="true">
        <ListItem
          trailing={
            <span className={styles.price}>
              <ListItemText {...textStyle}>{price}</ListItemText>
              {checked && <DsIcon name="filledCheck" color="var(--accentBrand)" />}
            </span>
          }
        >
          <ListItemText {...textStyle}>{internet}</ListItemText>
          <ListItemText kind="lineTwo">{expiration}</ListItemText>
          {addOns && (
            <ListItemText kind="lineThree" maxLines={4}>
              {addOns}
            </ListItemText>
          )}
        </ListItem>
      </div>
    </label>
  )
}
