import { useCallback, useEffectEvent } from 'react'

/** Lets a finger pull a sheet down: far or fast enough dismisses it, else it springs back. */
export function useDragDown(onDismiss: () => void) {
  const dismiss = useEffectEvent(onDismiss)

  return useCallback((sheet: HTMLElement | null) => {
    if (!sheet) return
    let start: { x: number; y: number; time: number } | undefined
    let dragged = 0

    const begin = (event: TouchEvent) => {
      // A sheet may stand within another, and both on a page that can be pulled.
      event.stopPropagation()
      const [touch] = event.touches
      const free = touch && event.touches.length === 1 && !isScrolled(event.target, sheet)
      start = free ? { x: touch.clientX, y: touch.clientY, time: event.timeStamp } : undefined
      dragged = 0
    }

    const move = (event: TouchEvent) => {
      const [touch] = event.touches
      if (!start || !touch) return
      const down = touch.clientY - start.y
      // The first movement decides: up and sideways belong to the content.
      if (!dragged && (down <= 0 || down < Math.abs(touch.clientX - start.x))) {
        start = undefined
        return
      }
      event.preventDefault()
      dragged = Math.max(down, 1)
      sheet.style.transition = 'none'
      sheet.style.translate = `0 ${dragged}px`
    }

    const end = (event: TouchEvent) => {
      const speed = start && dragged / (event.timeStamp - start.time)
      start = undefined
      if (!speed) return
      sheet.style.transition = ''
      if (event.type === 'touchend' && (speed > 0.7 || dragged > sheet.offsetHeight / 2)) dismiss()
      // A sheet that goes slides on from here; one that stays returns.
      requestAnimationFrame(() => {
        if (!sheet.closest('[data-motion="leaving"]')) sheet.style.translate = ''
      })
    }

    const listening = new AbortController()
    const { signal } = listening
    sheet.addEventListener('touchstart', begin, { signal, passive: true })
    sheet.addEventListener('touchmove', move, { signal, passive: false })
    sheet.addEventListener('touchend', end, { signal })
    sheet.addEventListener('touchcancel', end, { signal })
    return () => listening.abort()
  }, [])
}

/** Content that is scrolled down goes back up first. */
function isScrolled(target: EventTarget | null, sheet: HTMLElement) {
  let element = target instanceof Element ? target : null
  for (; element && element !== sheet; element = element.parentElement) {
    if (element.scrollTop > 0) return true
  }
  return false
}
