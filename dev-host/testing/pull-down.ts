/** Pulls a page down with a finger, which refreshes it. */
export function pullDown(target: Element) {
  const finger = (clientY: number) => [new Touch({ identifier: 1, target, clientY })]
  const send = (type: string, touches: Touch[] = []) =>
    target.dispatchEvent(new TouchEvent(type, { touches, bubbles: true }))
  send('touchstart', finger(100))
  send('touchmove', finger(300))
  send('touchend')
}
