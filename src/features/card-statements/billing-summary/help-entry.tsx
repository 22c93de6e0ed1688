import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { toIconName } from '../../../design-system/icons/design-icon'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { ConfirmationSheet } from '../../../design-system/sheet/confirmation-sheet'
import styles from './help-entry.module.css'
import type { StatementMarket } from './market'
import type { HelpInformation } from './records'

interface Props {
  readonly market: StatementMarket
  readonly help: HelpInformation
}

/** A question about the statement. Pressing it opens a sheet with the answer. */
export function HelpEntry({ market, help: { description, icon, additionalInfo } }: Props) {
  const copy = useCopy(market.copies)
  const [isOpen, setIsOpen] = useState(false)

  return (
    <>
      <ListItem
        size="small"
        paddingInline="0px"
        paddingBlock="0px"
        divider={false}
        leading={<DsIcon name={toIconName(icon, 'info')} size={20} color="var(--fixedBrand)" />}
        onPress={() => setIsOpen(true)}
      >
        <ListItemText font="var(--text12Bold)">{description}</ListItemText>
      </ListItem>
      <ConfirmationSheet
        open={isOpen}
        onClose={() => setIsOpen(false)}
        floating
        title={additionalInfo.title}
        headerIcon={<DsIcon name={toIconName(additionalInfo.icon, 'info')} />}
        confirmLabel={copy.agreeButtonTitle}
      >
        <p className={styles.description}>{additionalInfo.description}</p>
        <ul className={styles.items} data-short={additionalInfo.items.length < 3 || undefined}>
          {Array.from(additionalInfo.items.entries(), ([index, item]) => (
            <li key={index}>
              <ListItem
                paddingInline="0px"
                paddingBlock="16px"
                size="small"
                divider={index < additionalInfo.items.length - 1}
                leading={<DsIcon name={toIconName(item.icon, 'filledDocument')} size={20} />}
              >
                <ListItemText kind="lineTwo">{item.description}</ListItemText>
              </ListItem>
            </li>
          ))}
        </ul>
      </ConfirmationSheet>
    </>
  )
}
