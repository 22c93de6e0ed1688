import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsTextField } from '../../../design-system/fields/ds-text-field'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { DsSwitch } from '../../../design-system/selection/ds-switch'
import { AlertSheet } from '../alert-sheet'
import { BillPaymentsDataModuleCopies } from '../copies'
import type { BillDraft } from './use-bill-entry'

interface Props {
  readonly draft: BillDraft
  /** A bill is saved only with its reminder. */
  readonly reminderRequired: boolean
  readonly disabled: boolean
}

/** The name under which a bill is saved, and whether the user is reminded of it. */
export function AliasReminder({
  draft: { alias, reminder, change },
  reminderRequired: keepsReminder,
  disabled,
}: Props) {
  const copy = useCopy(BillPaymentsDataModuleCopies)
  const [isAsking, setAsking] = useState(false)
  const close = () => setAsking(false)

  return (
    <>
      <DsTextField
        label={copy.aliasHint}
        autoComplete="off"
        value={alias}
        onChange={alias => change({ alias })}
        disabled={disabled}
      />
      <ListItem
        divider={false}
        trailing={
          <DsSwitch
            label={copy.paymentReminderTitle}
            checked={reminder}
            disabled={disabled}
            onChange={reminder => (keepsReminder ? setAsking(true) : change({ reminder }))}
          />
        }
      >
        <ListItemText>{copy.paymentReminderTitle}</ListItemText>
        <ListItemText kind="lineTwo" maxLines={4}>
          {copy.paymentReminderDescription}
        </ListItemText>
      </ListItem>
      <AlertSheet
        open={isAsking}
        title={copy.paymentReminderAlertTitle}
        description={copy.paymentReminderAlertDescription}
        buttonLabel={copy.exitAlertButtonLabel}
        onPress={close}
        onClose={close}
      />
    </>
  )
}
