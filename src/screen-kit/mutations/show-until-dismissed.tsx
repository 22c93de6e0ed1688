import { type ReactNode, useLayoutEffect, useState } from 'react'
import { createStore, useStore } from 'zustand'
import { DsButton } from '../../design-system/button/ds-button'
import { suppressTaps } from '../../design-system/press/tap-tracker'
import { SheetButtons } from '../../design-system/sheet/sheet-buttons'
import { SheetContainer } from '../../design-system/sheet/sheet-container'
import { delay } from '../../host-bridge/call-host'
import { navigation } from '../navigation/navigator'
import { reloadBlockers } from './reload-blockers'

interface SheetContent {
  readonly title: string
  readonly content: ReactNode
  readonly closeLabel: string
}

/**
 * Shows a sheet above all pages until the user presses its button. Used for gift card codes whose page has closed. They aren't stored,
 * because anyone who knows the code can spend it.
 */
export function showUntilDismissed(sheet: SheetContent) {
  reloadBlockers.add(sheet)
  sheets.setState(({ all }) => ({ all: [...all, { ...sheet, id: ++lastId, close }] }))

  function close() {
    reloadBlockers.delete(sheet)
    sheets.setState(({ all }) => ({ all: all.filter(each => each.close !== close) }))
  }
}

interface OpenSheet extends SheetContent {
  readonly id: number
  readonly close: () => void
}
const sheets = createStore<{ readonly all: readonly OpenSheet[] }>(() => ({ all: [] }))
let lastId = 0

/** Renders the sheets of `showUntilDismissed` one after another. */
export function UndismissedSheets() {
  const [first] = useStore(sheets, ({ all }) => all)
  // Closes all sheets when the app unmounts.
  useLayoutEffect(
    () => () => {
      for (const { close } of sheets.getState().all) close()
    },
    [],
  )
  return first && <UndismissedSheet key={first.id} {...first} />
}

function UndismissedSheet({ title, content, closeLabel, close }: OpenSheet) {
  const [isOpen, setOpen] = useState(true)
  const palette = useStore(navigation, ({ pages }) => pages.at(-1)?.route.palette ?? 'light')
  // The sheet appears unexpectedly, and a tap that was meant for the page below could dismiss it.
  useLayoutEffect(() => suppressTaps(1000), [])

  const dismiss = async () => {
    setOpen(false)
    await delay(500) // the closing animation
    close()
  }
  return (
    <div data-palette={palette}>
      <SheetContainer open={isOpen} title={title} showHandle={false} onClose={ignoreClose}>
        {content}
        <SheetButtons>
          <DsButton onPress={dismiss}>{closeLabel}</DsButton>
        </SheetButtons>
      </SheetContainer>
    </div>
  )
}

/** The sheet ignores the back button and taps outside, so that only its own button dismisses it. */
const ignoreClose = () => {}
