/*
 * Lets the user name a saved bill and switch its payment reminder on or off. Both values live in
 * the draft: the controls show what the draft holds and hand changes back through `change`. The
 * only state kept here is whether the explanatory sheet is open, which happens when the reminder
 * is required and the user presses the switch.
 */
import { useEffect, useId, useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsTextField } from '../../../design-system/fields/ds-text-field'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { DsSwitch } from '../../../design-system/selection/ds-switch'
import { ConfirmationSheet } from '../../../design-system/sheet/confirmation-sheet'
import { BillPaymentsDataModuleCopies } from '../copies'
import type { BillDraft } from './use-bill-entry'

interface Props {
  /**
   * Calls to `change` pass just the field that was edited, `alias` or `reminder`.
   */
  readonly draft: BillDraft
  /** If true, the user can't turn off the reminder. */
  readonly reminderRequired: boolean
  readonly disabled: boolean
}

/** Form fields for the name of a saved bill and for its payment reminder. */
export function AliasReminder({ draft: { alias, reminder, change }, reminderRequired, disabled }: Props) {
  const copy = useCopy(BillPaymentsDataModuleCopies)
  // Ties the switch to the texts of its list item, which give it its accessible name.
  const labelId = useId()
  // When `reminderRequired` is true, pressing the switch sets this instead of calling `change`, so
  // `reminder` keeps its value and the controlled switch doesn't move.
  const [isAlertOpen, setAlertOpen] = useState(false)
  // Closes the sheet when the user leaves the page.
  useEffect(() => () => setAlertOpen(false), [])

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
        labelId={labelId}
        trailing={
          <DsSwitch
            labelledBy={labelId}
            checked={reminder}
            disabled={disabled}
            onChange={reminder => (reminderRequired ? setAlertOpen(true) : change({ reminder }))}
          />
        }
      >
        <ListItemText>{copy.paymentReminderTitle}</ListItemText>
        <ListItemText kind="lineTwo" maxLines={4}>
          {copy.paymentReminderDescription}
        </ListItemText>
      </ListItem>
      <ConfirmationSheet
        open={isAlertOpen}
        onClose={() => setAlertOpen(false)}
        title={copy.paymentReminderAlertTitle}
        confirmLabel={copy.exitAlertButtonLabel}
      >
        <p style={{ color: 'var(--inkStandard)' }}>{copy.paymentReminderAlertDescription}</p>
      </ConfirmationSheet>
    </>
  )
}
