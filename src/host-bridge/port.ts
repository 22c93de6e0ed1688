/** Exchanges JSON texts with the host: Android's web message listener, or the `MessagePort` of an iframe. */
export interface HostPort {
  postMessage(text: string): void
  onmessage: ((event: MessageEvent) => void) | null
}

declare global {
  interface Window {
    /** Injected by the host, which checks the page's origin, before the module's scripts run. */
    readonly payHost?: HostPort
  }
}

/**
 * Resolves to undefined when the page runs without a host. An iframe never uses `window.payHost`, because the host doesn't check which page
 * embeds the module: a foreign one could overlay it (clickjacking).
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
    // The parent's origin isn't known yet, and the message contains nothing confidential.
    parent.postMessage({ payModule: 'hello' }, '*')
  })
}

const allowedOrigins = [
  location.origin,
  ...((import.meta.env.VITE_HOST_ORIGINS as string | undefined) ?? '') // typed as any by Vite
    .split(',')
    .map(origin => origin.trim())
    .filter(origin => origin !== ''),
]
