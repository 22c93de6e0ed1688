/** Renders nothing. Actions subscribe to the status updates, for example `FirebaseListeningAction`. */
export function FirebaseWidget() {
  return null
}
