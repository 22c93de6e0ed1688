import { type KeyboardEvent, type SyntheticEvent, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { addBackHandler, handleSystemBack } from '../../host-bridge/system-back'

/** Shows a dialog above its page for as long as the page is uncovered, and gives it the system's back. */
export function useModal(leaving: boolean, onBack: () => void) {
  const ref = useRef<HTMLDialogElement>(null)
  const [rank] = useState(() => ++lastRank)
  const back = useEffectEvent(() => {
    if (!leaving) onBack()
  })

  useLayoutEffect(() => {
    const dialog = ref.current
    if (!dialog) return
    return openInOrder(rank, () => {
      dialog.showModal()
      dialog.focus()
      const stopAnswering = addBackHandler(() => back())
      return () => {
        stopAnswering()
        dialog.close()
      }
    })
  }, [rank])

  // Left alone, the browser closes the dialog and the page doesn't hear of it.
  const answerBrowser = (event: SyntheticEvent) => {
    event.preventDefault()
    event.stopPropagation()
    handleSystemBack()
  }

  return {
    ref,
    tabIndex: -1,
    // A finger here doesn't pull the page below.
    onTouchStart: (event: SyntheticEvent) => event.stopPropagation(),
    onCancel: answerBrowser,
    onKeyDown: (event: KeyboardEvent) => event.key === 'Escape' && answerBrowser(event),
  }
}

/**
 * When a page with several sheets is uncovered, all open again, and effects run from the inside out: a sheet within a
 * sheet would land below it. So they wait until all effects have run, and then open in the order of their first time.
 */
function openInOrder(rank: number, open: () => () => void) {
  let close: (() => void) | undefined
  const sheet = {
    rank,
    open: () => {
      close = open()
    },
  }
  waiting.add(sheet)
  queueMicrotask(openWaiting)

  return () => {
    waiting.delete(sheet)
    close?.()
  }
}

function openWaiting() {
  const sheets = [...waiting].sort((one, other) => one.rank - other.rank)
  waiting.clear()
  for (const sheet of sheets) sheet.open()
}

const waiting = new Set<{ rank: number; open: () => void }>()
let lastRank = 0
