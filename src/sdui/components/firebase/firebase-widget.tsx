/** Renders nothing. The backend sends this component, but the module doesn't need it to receive data from Firebase. */
export function FirebaseWidget() {
  return null
}
