/** Marks a page that listens to realtime statuses; the page itself does the listening. */
export function FirebaseWidget() {
  return null
}
