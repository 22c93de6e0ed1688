/** Renders nothing. The page itself subscribes to status updates if it contains this component. */
export function FirebaseWidget() {
  return null
}
