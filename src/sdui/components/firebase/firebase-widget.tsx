/** Renders nothing. The backend sends this component, but the app doesn't need it to receive data from Firebase. */
export function FirebaseWidget() {
  return null
}
