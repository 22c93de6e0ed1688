interface DragHandlers {
  /** Pixels from the place where a pull that isn't ours would begin: above zero, all pulls are ours; at zero, those that go down. */
  getPosition(): number
  onStart(): void
  onMove(distance: number): void
  /** `speed` is in pixels a millisecond, downwards. */
  onEnd(distance: number, speed: number): void
}

/** Tells how a finger, or a mouse, pulls an element up and down. What goes sideways belongs to its content. */
export function observeDrag(element: HTMLElement, pulled: DragHandlers) {
  let pull: { x: number; y: number; time: number; distance?: number; speed: number; scrolled?: boolean } | undefined

  const begin = (x: number, y: number, time: number) => {
    pull = { x, y, time, speed: 0 }
  }
  /** Whether the movement is ours. */
  const move = (x: number, y: number, time: number) => {
    if (!pull) return false
    const down = y - pull.y
    if (pull.distance !== undefined) {
      pull.distance += down
      pull.speed = (pull.speed + down / Math.max(time - pull.time, 1)) / 2
      pulled.onMove(pull.distance)
    } else if (Math.abs(x - pull.x) > Math.abs(down)) {
      pull = undefined
      return false
    } else if (down !== 0) {
      const distance = pulled.getPosition()
      // From here on: a finger has gone some way before the browser calls it a movement.
      if (distance > 0 || (distance === 0 && down > 0)) {
        pull.distance = distance
        pulled.onStart()
      } else pull.scrolled = true
    }
    pull.x = x
    pull.y = y
    pull.time = time
    return pull.distance !== undefined
  }
  /** Whether there was anything to end. */
  const end = (time: number) => {
    const ended = pull
    pull = undefined
    if (ended?.distance === undefined) return false
    // A flick that has first scrolled the content isn't meant for the element.
    const isFlick = time - ended.time < 80 && !ended.scrolled
    pulled.onEnd(ended.distance, isFlick ? ended.speed : 0)
    return true
  }

  const listening = new AbortController()
  const { signal } = listening
  const listen = <Name extends keyof HTMLElementEventMap>(
    name: Name,
    listener: (event: HTMLElementEventMap[Name]) => void,
    options: AddEventListenerOptions = {},
  ) => element.addEventListener(name, listener, { signal, ...options })

  listen(
    'touchstart',
    ({ touches: [touch, another], timeStamp }) => {
      if (touch && !another) begin(touch.clientX, touch.clientY, timeStamp)
      else end(timeStamp)
    },
    { passive: true },
  )
  listen(
    'touchmove',
    event => {
      const [touch] = event.touches
      const isOurs = touch && move(touch.clientX, touch.clientY, event.timeStamp)
      if (isOurs && event.cancelable) event.preventDefault()
    },
    { passive: false },
  )
  listen('touchend', event => end(event.timeStamp))
  listen('touchcancel', event => end(event.timeStamp))

  listen('pointerdown', event => {
    if (event.pointerType === 'mouse' && event.button === 0) begin(event.clientX, event.clientY, event.timeStamp)
  })
  listen('pointermove', event => {
    if (event.pointerType !== 'mouse' || !move(event.clientX, event.clientY, event.timeStamp)) return
    element.setPointerCapture(event.pointerId) // so that the release presses nothing
  })
  listen('pointerup', event => event.pointerType === 'mouse' && end(event.timeStamp))
  listen('pointercancel', event => event.pointerType === 'mouse' && end(event.timeStamp))
  return () => listening.abort()
}
