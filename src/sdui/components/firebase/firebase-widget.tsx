/** Renders nothing. The backend sends this component with actions that subscribe to Firebase themselves. */
export function FirebaseWidget() {
  return null
}
