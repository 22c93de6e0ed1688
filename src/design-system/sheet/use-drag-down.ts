import { useCallback, useEffectEvent } from 'react'

/** Lets the user dismiss a sheet with a long or fast drag. After any other drag, the sheet moves back. */
export function useDragDown(onDismiss: () => void) {
  const dismiss = useEffectEvent(onDismiss)

  return useCallback((sheet: HTMLElement | null) => {
    if (!sheet) return
    let start: { x: number; y: number; time: number } | undefined
    let dragDistance = 0

    const handleStart = (event: TouchEvent) => {
      // Prevent the drag from also moving another sheet, or refreshing the page.
      event.stopPropagation()
      const [touch] = event.touches
      const canDrag = touch && event.touches.length === 1 && !isScrolled(event.target, sheet)
      start = canDrag ? { x: touch.clientX, y: touch.clientY, time: event.timeStamp } : undefined
      dragDistance = 0
    }

    const handleMove = (event: TouchEvent) => {
      const [touch] = event.touches
      if (!start || !touch) return
      const distance = touch.clientY - start.y
      // If the finger first moves up or sideways, the user is scrolling the content.
      if (!dragDistance && (distance <= 0 || distance < Math.abs(touch.clientX - start.x))) {
        start = undefined
        return
      }
      event.preventDefault()
      dragDistance = Math.max(distance, 1)
      sheet.style.transition = 'none'
      sheet.style.translate = `0 ${dragDistance}px`
    }

    const handleEnd = (event: TouchEvent) => {
      const speed = start && dragDistance / (event.timeStamp - start.time)
      start = undefined
      if (!speed) return
      sheet.style.transition = ''
      if (event.type === 'touchend' && (speed > 0.7 || dragDistance > sheet.offsetHeight / 2)) dismiss()
      // Move the sheet back if it isn't closing.
      requestAnimationFrame(() => {
        if (!sheet.closest('[data-motion="closing"]')) sheet.style.translate = ''
      })
    }

    const listeners = new AbortController()
    const { signal } = listeners
    sheet.addEventListener('touchstart', handleStart, { signal, passive: true })
    sheet.addEventListener('touchmove', handleMove, { signal, passive: false })
    sheet.addEventListener('touchend', handleEnd, { signal })
    sheet.addEventListener('touchcancel', handleEnd, { signal })
    return () => listeners.abort()
  }, [])
}

/** True if the touched content is scrolled down. A drag then scrolls the content instead of moving the sheet. */
function isScrolled(target: EventTarget | null, sheet: HTMLElement) {
  let element = target instanceof Element ? target : null
  for (; element && element !== sheet; element = element.parentElement) {
    if (element.scrollTop > 0) return true
  }
  return false
}
