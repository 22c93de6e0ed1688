/*
 * Shows a biller's prefixes as radio buttons and returns the chosen one to the page that opened
 * it. The choice is held locally until the page closes, so the caller learns of it once, through
 * the result.
 */
import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { ListItemText } from '../../../design-system/list-item/list-item'
import { SelectableListItem } from '../../../design-system/list-item/selectable-list-item'
import { useBackHandler, usePage } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { BillPaymentsPrefixSelectorModuleCopies } from '../copies'
import type { PrefixSelectorArgs } from './records'

/** Lets the user select the prefix of a bill's reference number. */
export default function PrefixSelectorScreen({ input }: { input: PrefixSelectorArgs }) {
  const copy = useCopy(BillPaymentsPrefixSelectorModuleCopies)
  const { page } = usePage()
  // Empty if no prefix was chosen before, which keeps the button disabled.
  const [selected, setSelected] = useState(input.chosen)
  // Shared by the button and the back handler. Only going back can return an empty string, as the
  // button needs a selection.
  const finish = () => page.close(selected)
  useBackHandler(finish) // going back also keeps the selection

  // Duplicate prefixes are dropped because the prefix is also the React key, which must be unique
  // among siblings.
  return (
    <Screen
      shrinking
      fullWidth
      title={input.title}
      subtitle={copy.description}
      footer={
        <DsButton disabled={selected === ''} onPress={finish}>
          {copy.continueLabel}
        </DsButton>
      }
    >
      <div role="radiogroup" aria-label={copy.description}>
        {[...new Set(input.prefixes)].map(prefix => (
          <SelectableListItem
            key={prefix}
            name="prefix"
            checked={prefix === selected}
            onSelect={() => setSelected(prefix)}
          >
            <ListItemText font="var(--text14Regular)" maxLines={1}>
              {prefix}
            </ListItemText>
          </SelectableListItem>
        ))}
      </div>
    </Screen>
  )
}
