import { type KeyboardEvent, type SyntheticEvent, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { addBackHandler, handleSystemBack } from '../../host-bridge/system-back'

/** Opens a modal `<dialog>` while its page is visible, and calls `onBack` when the user presses the system back button. */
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

  // Handle Escape and the back gesture like the system back button. The browser would close the dialog without updating the React state.
  const handleBrowserClose = (event: SyntheticEvent) => {
    event.preventDefault()
    event.stopPropagation()
    handleSystemBack()
  }

  return {
    ref,
    tabIndex: -1,
    // Prevent a drag from refreshing the page below.
    onTouchStart: (event: SyntheticEvent) => event.stopPropagation(),
    onCancel: handleBrowserClose,
    onKeyDown: (event: KeyboardEvent) => event.key === 'Escape' && handleBrowserClose(event),
  }
}

/**
 * Opens sheets in the order in which they were first mounted, so that inner sheets stay on top. When a hidden page reappears, React would
 * otherwise open the outer sheet last, because it runs the effects of inner components first.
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
