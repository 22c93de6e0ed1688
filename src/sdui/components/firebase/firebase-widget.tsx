/** Renders nothing, because actions subscribe to Firebase themselves. */
export function FirebaseWidget() {
  return null
}
