/** Renders nothing. The backend still sends this component, but actions subscribe to Firebase themselves. */
export function FirebaseWidget() {
  return null
}
