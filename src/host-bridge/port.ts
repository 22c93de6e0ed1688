/** What carries the JSON texts between host and module: Android's web message listener, or a frame's message port. */
export interface HostPort {
  postMessage(text: string): void
  onmessage: ((event: MessageEvent) => void) | null
}

declare global {
  interface Window {
    /**
     * Put here by the host before the module's scripts run. It checks the origin by itself, but not who has framed the page, which
     * could lay anything over it.
     */
    readonly payHost?: HostPort
  }
}

/** The port to the host, or undefined for a page that stands alone. */
export async function findHostPort(): Promise<HostPort | undefined> {
  return window.parent === window ? window.payHost : portFromParent(window.parent)
}

function portFromParent(parent: Window) {
  return new Promise<HostPort>(resolve => {
    window.addEventListener('message', function receive(event) {
      const port = event.ports[0]
      if (event.source !== parent || !allowedOrigins.includes(event.origin) || !port) return
      window.removeEventListener('message', receive)
      resolve(port)
    })
    // The greeting holds nothing worth hiding, and the parent's origin isn't known yet.
    parent.postMessage({ payModule: 'hello' }, '*')
  })
}

const allowedOrigins = [
  location.origin,
  ...((import.meta.env.VITE_HOST_ORIGINS as string | undefined) ?? '') // a build setting is a text
    .split(',')
    .map(origin => origin.trim())
    .filter(origin => origin !== ''),
]
