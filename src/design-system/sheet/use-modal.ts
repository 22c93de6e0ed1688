import { type KeyboardEvent, type SyntheticEvent, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { addBackHandler, handleSystemBack } from '../../host-bridge/system-back'

/** Opens a modal `<dialog>` while its page is visible, and calls `onBack` for the system back button. */
export function useModal(closing: boolean, onBack: () => void) {
  const ref = useRef<HTMLDialogElement>(null)
  const [mountOrder] = useState(() => ++lastMountOrder)
  const back = useEffectEvent(() => {
    if (!closing) onBack()
  })

  useLayoutEffect(() => {
    const dialog = ref.current
    if (!dialog) return
    return openInOrder(mountOrder, () => {
      dialog.showModal()
      dialog.focus()
      const removeBackHandler = addBackHandler(() => back())
      return () => {
        removeBackHandler()
        dialog.close()
      }
    })
  }, [mountOrder])

  // On Escape or a back gesture, the browser would close the dialog without changing the component's state. Handle both like the system
  // back button instead.
  const handleBrowserClose = (event: SyntheticEvent) => {
    event.preventDefault()
    event.stopPropagation()
    handleSystemBack()
  }

  return {
    ref,
    tabIndex: -1,
    // Otherwise, a drag would trigger the pull-to-refresh of the page below.
    onTouchStart: (event: SyntheticEvent) => event.stopPropagation(),
    onCancel: handleBrowserClose,
    onKeyDown: (event: KeyboardEvent) => event.key === 'Escape' && handleBrowserClose(event),
  }
}

/**
 * Opens sheets in the order in which they were first mounted. When a hidden page reappears, React runs the effects of nested sheets first,
 * so the outer sheet would otherwise cover them.
 */
function openInOrder(mountOrder: number, open: () => () => void) {
  let close: (() => void) | undefined
  const sheet = {
    mountOrder,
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
  const sheets = [...pendingSheets].sort((a, b) => a.mountOrder - b.mountOrder)
  pendingSheets.clear()
  for (const sheet of sheets) sheet.open()
}

const pendingSheets = new Set<{ mountOrder: number; open: () => void }>()
let lastMountOrder = 0
