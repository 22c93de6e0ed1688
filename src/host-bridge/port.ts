/** Exchanges JSON messages with the host. On Android, the WebView provides this object. In an iframe, it is a `MessagePort`. */
export interface HostPort {
  postMessage(text: string): void
  onmessage: ((event: MessageEvent) => void) | null
}

declare global {
  interface Window {
    /** Added by the Android app. Undefined if the page's origin isn't allowed. */
    readonly payHost?: HostPort
  }
}

/**
 * Returns the message port to the host, or undefined if there is none. In an iframe, `window.payHost` isn't used, to prevent
 * clickjacking: any website could embed the module.
 */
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
    // Any origin may receive this message. It contains nothing confidential, and the parent's origin isn't known yet.
    parent.postMessage({ payModule: 'hello' }, '*')
  })
}

const allowedOrigins = [
  location.origin,
  ...((import.meta.env.VITE_HOST_ORIGINS as string | undefined) ?? '') // Vite declares the type `any`
    .split(',')
    .map(origin => origin.trim())
    .filter(origin => origin !== ''),
]
