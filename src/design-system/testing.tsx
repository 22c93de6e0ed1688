import './tokens/base.css'
import type { ReactNode } from 'react'
import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'

/** For tests: draws widgets alone on an empty light page. */
export function show(content: ReactNode) {
  shown?.unmount()
  const main = document.createElement('main')
  main.dataset.palette = 'light'
  document.body.replaceChildren(main)
  const root = createRoot(main)
  shown = root
  flushSync(() => root.render(content))
}

let shown: ReturnType<typeof createRoot> | undefined
