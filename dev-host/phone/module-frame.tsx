import { useEffect, useRef } from 'react'
import type { DevelopmentHost } from '../host/development-host'
import type { HostSettings } from '../host/settings'
import styles from './phone.module.css'

/** Runs the module in an iframe, which replaces the WebView. When the module says "hello", it receives a port to the host. */
export function ModuleFrame({ host, isCovered }: { host: DevelopmentHost; isCovered: boolean }) {
  const frame = useRef<HTMLIFrameElement>(null)
  const { language, textSize } = host.settings

  useEffect(() => {
    const connect = ({ source, data }: MessageEvent) => {
      const module = frame.current?.contentWindow
      if (!module || source !== module || data?.payModule !== 'hello') return
      setUpWebView(module, host.settings)
      const { port1, port2 } = new MessageChannel()
      host.connect(port1)
      module.postMessage({ payModule: 'port' }, location.origin, [port2])
    }
    window.addEventListener('message', connect)
    return () => window.removeEventListener('message', connect)
  }, [host])

  useEffect(() => {
    const module = frame.current?.contentDocument
    if (module?.documentElement) setTextSize(module, textSize) // undefined while the iframe loads
  }, [textSize])

  return (
    <iframe
      ref={frame}
      className={styles.module}
      title="Module"
      src={`../index.html?lang=${language}`}
      inert={isCovered}
      allow="clipboard-write"
    />
  )
}

/** Applies the phone's text size and color scheme. By default, an iframe has those of the desktop browser. */
function setUpWebView(module: Window, { textSize, system }: HostSettings) {
  setTextSize(module.document, textSize)
  const matchMedia = module.matchMedia.bind(module)
  module.matchMedia = query =>
    matchMedia(
      query.replace(/\(prefers-color-scheme: (\w+)\)/, (_, colorScheme) =>
        colorScheme === system ? '(width >= 0)' : '(width < 0)',
      ),
    )
}

function setTextSize({ documentElement }: Document, textSize: number) {
  documentElement.style.fontSize = `${textSize * 100}%`
}
