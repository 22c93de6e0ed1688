import { type KeyboardEvent, type SyntheticEvent, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { addBackHandler, handleSystemBack } from '../../host-bridge/system-back'

/** Opens a modal `<dialog>` while its page is visible, and calls `onBack` for the system back button. */
export function useModal(closing: boolean, onBack: () => void) {
  const ref = useRef<HTMLDialogElement>(null)
  const [order] = useState(() => ++lastOrder)
  const back = useEffectEvent(() => {
    if (!closing) onBack()
  })

  useLayoutEffect(() => {
    const dialog = ref.current
    if (!dialog) return
    return openInOrder(order, () => {
      dialog.showModal()
      dialog.focus()
      const removeBackHandler = addBackHandler(() => back())
      return () => {
        removeBackHandler()
        dialog.close()
      }
    })
  }, [order])

  // Prevents the browser from closing the dialog, because the state of the component wouldn't change.
  const handleBrowserClose = (event: SyntheticEvent) => {
    event.preventDefault()
    event.stopPropagation()
    handleSystemBack()
  }

  return {
    ref,
    tabIndex: -1,
    // Prevents the pull-to-refresh of the page below.
    onTouchStart: (event: SyntheticEvent) => event.stopPropagation(),
    onCancel: handleBrowserClose,
    onKeyDown: (event: KeyboardEvent) => event.key === 'Escape' && handleBrowserClose(event),
  }
}

/**
 * Opens dialogs in the order in which they were first mounted. When a hidden page reappears, React runs the effects of children first, so
 * without this order a nested sheet would be below its parent.
 */
function openInOrder(order: number, open: () => () => void) {
  let close: (() => void) | undefined
  const sheet = {
    order,
    open: () => {
      close = open()
    },
  }
  pendingSheets.add(sheet)
  queueMicrotask(openPendingSheets)

  return () => {
    pendingSheets.delete(sheet)
    close?.()
  }
}

function openPendingSheets() {
  const sheets = [...pendingSheets].sort((a, b) => a.order - b.order)
  pendingSheets.clear()
  for (const sheet of sheets) sheet.open()
}

const pendingSheets = new Set<{ order: number; open: () => void }>()
let lastOrder = 0
