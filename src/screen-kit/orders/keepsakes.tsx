import { type ReactNode, useLayoutEffect, useState } from 'react'
import { createStore, useStore } from 'zustand'
import { DsButton } from '../../design-system/button/ds-button'
import { holdTaps } from '../../design-system/press/taps'
import { SheetButtons } from '../../design-system/sheet/sheet-buttons'
import { SheetContainer } from '../../design-system/sheet/sheet-container'
import { after } from '../../host-bridge/call-host'
import { navigation } from '../navigation/navigator'
import { unfinished } from './unfinished'

/** What a sheet says until the user has closed it. */
interface Keepsake {
  readonly title: string
  readonly content: ReactNode
  readonly closeLabel: string
}

/**
 * For what was paid for and stands nowhere else, such as a code, when the page that would have shown it has gone: a sheet over whatever is
 * seen has it until the user has closed it. Whoever has a code can spend it, so it is kept in memory alone.
 */
export function keepForUser(keepsake: Keepsake) {
  unfinished.add(keepsake)
  keepsakes.setState(({ all }) => ({ all: [...all, { ...keepsake, id: ++lastId, close }] }))

  function close() {
    unfinished.delete(keepsake)
    keepsakes.setState(({ all }) => ({ all: all.filter(each => each.close !== close) }))
  }
}

interface Kept extends Keepsake {
  readonly id: number
  readonly close: () => void
}
const keepsakes = createStore<{ readonly all: readonly Kept[] }>(() => ({ all: [] }))
let lastId = 0

/** One after the other, so that each is read. */
export function KeepsakeSheets() {
  const [first] = useStore(keepsakes, ({ all }) => all)
  // They end with the module.
  useLayoutEffect(
    () => () => {
      for (const { close } of keepsakes.getState().all) close()
    },
    [],
  )
  return first && <KeepsakeSheet key={first.id} {...first} />
}

function KeepsakeSheet({ title, content, closeLabel, close }: Kept) {
  const [isOpen, setOpen] = useState(true)
  const palette = useStore(navigation, ({ pages }) => pages.at(-1)?.route.palette ?? 'light')
  // It comes by itself, to who is about to press something else. Closed by that, it would be lost.
  useLayoutEffect(() => holdTaps(1000), [])

  const press = async () => {
    setOpen(false)
    await after(500) // the next one comes when this one has gone
    close()
  }
  return (
    <div data-palette={palette}>
      <SheetContainer open={isOpen} title={title} showHandle={false} onClose={onlyByItsButton}>
        {content}
        <SheetButtons>
          <DsButton onPress={press}>{closeLabel}</DsButton>
        </SheetButtons>
      </SheetContainer>
    </div>
  )
}

const onlyByItsButton = () => {}
