/** `position` is the element's distance from the top in pixels. Negative positions scroll its content. */
interface DragHandlers {
  getPosition(): number
  onStart(): void
  onMove(position: number): void
  /** `speed` is in pixels per millisecond, and positive if the element moves down. */
  onEnd(position: number, speed: number): void
}

interface Drag {
  x: number
  y: number
  time: number
  /** Undefined while the browser scrolls the content. */
  position?: number
  speed: number
  hasScrolled?: boolean
}

/** Lets the user drag an element up and down. Returns a cleanup function. */
export function observeDrag(element: HTMLElement, handlers: DragHandlers) {
  let drag: Drag | undefined

  const start = (x: number, y: number, time: number) => {
    drag = { x, y, time, speed: 0 }
  }
  /** Returns true if the element was dragged, and false if the browser should scroll. */
  const move = (x: number, y: number, time: number) => {
    if (!drag) return false
    const deltaY = y - drag.y
    if (drag.position !== undefined) {
      drag.position += deltaY
      drag.speed = (drag.speed + deltaY / Math.max(time - drag.time, 1)) / 2
      handlers.onMove(drag.position)
    } else if (Math.abs(x - drag.x) > Math.abs(deltaY)) {
      drag = undefined
      return false
    } else if (deltaY !== 0) {
      const position = handlers.getPosition()
      // The distance of the first move event is ignored, so that the element doesn't jump.
      if (position > 0 || (position === 0 && deltaY > 0)) {
        drag.position = position
        handlers.onStart()
      } else drag.hasScrolled = true
    }
    drag.x = x
    drag.y = y
    drag.time = time
    return drag.position !== undefined
  }
  const end = (time: number) => {
    const ended = drag
    drag = undefined
    if (ended?.position === undefined) return
    const isSwipe = time - ended.time < 80 // the finger was still moving
    // A swipe that has scrolled the content doesn't move the element afterwards.
    handlers.onEnd(ended.position, isSwipe && !ended.hasScrolled ? ended.speed : 0)
  }

  const controller = new AbortController()
  const { signal } = controller
  const listen = <Name extends keyof HTMLElementEventMap>(
    name: Name,
    listener: (event: HTMLElementEventMap[Name]) => void,
    options: AddEventListenerOptions = {},
  ) => element.addEventListener(name, listener, { signal, ...options })

  listen(
    'touchstart',
    ({ touches: [touch, secondTouch], timeStamp }) => {
      if (touch && !secondTouch) start(touch.clientX, touch.clientY, timeStamp)
      else end(timeStamp)
    },
    { passive: true },
  )
  listen(
    'touchmove',
    event => {
      const [touch] = event.touches
      const isHandled = touch && move(touch.clientX, touch.clientY, event.timeStamp)
      if (isHandled && event.cancelable) event.preventDefault()
    },
    { passive: false },
  )
  listen('touchend', event => end(event.timeStamp))
  listen('touchcancel', event => end(event.timeStamp))

  listen('pointerdown', event => {
    if (event.pointerType === 'mouse' && event.button === 0) start(event.clientX, event.clientY, event.timeStamp)
  })
  listen('pointermove', event => {
    if (event.pointerType !== 'mouse' || !move(event.clientX, event.clientY, event.timeStamp)) return
    element.setPointerCapture(event.pointerId) // prevents a click on the content when the drag ends
  })
  listen('pointerup', event => event.pointerType === 'mouse' && end(event.timeStamp))
  listen('pointercancel', event => event.pointerType === 'mouse' && end(event.timeStamp))
  return () => controller.abort()
}
