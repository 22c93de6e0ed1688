import { useId } from 'react'
import { CachedUrlImage } from '../../design-system/image/cached-url-image'
import { ListItem, ListItemText } from '../../design-system/list-item/list-item'
import { DsCheckbox } from '../../design-system/selection/ds-checkbox'
import { hexColor } from '../../design-system/tokens/hex-color'
import styles from './purchase-row.module.css'
import type { PurchaseToDiffer } from './records'

interface Props {
  readonly purchase: PurchaseToDiffer
  readonly selected: boolean
  readonly onToggle: () => void
}

/** A purchase with a checkbox. Tapping anywhere in the row toggles the checkbox. */
export function PurchaseRow({ purchase: { storeInfo, date, amount, rewards }, selected, onToggle }: Props) {
  const storeId = useId()
  const amountId = useId()
  return (
    // biome-ignore lint/a11y/noLabelWithoutControl: the row contains the checkbox.
    <label className={styles.row}>
      <ListItem
        divider={false}
        paddingInline="0px"
        leading={
          storeInfo && (
            <CachedUrlImage
              url={storeInfo.image}
              width={48}
              height={48}
              fit="cover"
              placeholderIcon="filledShop"
              placeholderColor="var(--inkWeak)"
            />
          )
        }
        leadingSize={48}
        labelId={storeId}
        trailing={
          <span className={styles.end}>
            <span id={amountId} className={styles.amounts} aria-hidden="true">
              <ListItemText align="end">{amount}</ListItemText>
              {rewards && (
                <ListItemText kind="lineTwo" align="end" color={hexColor(rewards.color)}>
                  {rewards.value}
                </ListItemText>
              )}
            </span>
            <DsCheckbox labelledBy={`${storeId} ${amountId}`} checked={selected} onChange={onToggle} />
          </span>
        }
      >
        <ListItemText maxLines={1}>{storeInfo?.name}</ListItemText>
        <ListItemText maxLines={2} color="var(--inkStandard)">
          {date}
        </ListItemText>
      </ListItem>
    </label>
  )
}
