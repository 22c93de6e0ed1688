import { type KeyboardEvent, type SyntheticEvent, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { answerBack, goBackOnce } from '../../host-bridge/system-back'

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
      const stopAnswering = answerBack(() => back())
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
    goBackOnce()
  }

  return {
    ref,
    tabIndex: -1,
    onCancel: answerBrowser,
    onKeyDown: (event: KeyboardEvent) => event.key === 'Escape' && answerBrowser(event),
  }
}

/**
 * Effects run from the inside out: when a page is uncovered, those of its sheets come before its own, and those of a
 * sheet within a sheet first of all. So sheets wait until all have run, and then open from the lowest up.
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
