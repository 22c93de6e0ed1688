import { type ReactNode, useLayoutEffect } from 'react'
import { DsButton } from '../../design-system/button/ds-button'
import { suppressTaps } from '../../design-system/press/tap-tracker'
import { SheetButtons } from '../../design-system/sheet/sheet-buttons'
import { SheetContainer } from '../../design-system/sheet/sheet-container'
import { reloadBlockers } from '../navigation/reload-blockers'
import { showSheet } from '../show-sheet'

interface SheetContent {
  readonly title: string
  readonly content: ReactNode
  readonly closeLabel: string
}

/**
 * Shows a sheet above all pages until the user presses its button. Used for gift card codes whose page has closed. They aren't stored,
 * because anyone who knows the code can spend it.
 */
export async function showUntilDismissed(sheet: SheetContent) {
  reloadBlockers.add(sheet)
  await showSheet(state => <UndismissedSheet {...sheet} {...state} />)
  reloadBlockers.delete(sheet)
}

interface UndismissedSheetProps extends SheetContent {
  readonly open: boolean
  readonly onClose: () => Promise<void>
}

function UndismissedSheet({ open, title, content, closeLabel, onClose }: UndismissedSheetProps) {
  // The sheet appears unexpectedly, and a tap that was meant for the page below could dismiss it.
  useLayoutEffect(() => suppressTaps(1000), [])

  return (
    <SheetContainer open={open} title={title} showHandle={false} onClose={ignoreClose}>
      {content}
      <SheetButtons>
        <DsButton onPress={onClose}>{closeLabel}</DsButton>
      </SheetButtons>
    </SheetContainer>
  )
}

/** The sheet ignores the back button and taps outside, so that only its own button dismisses it. */
const ignoreClose = () => {}
