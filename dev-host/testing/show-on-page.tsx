import type { ReactNode } from 'react'
import { createRoot } from 'react-dom/client'
import { delay } from '../../src/host-bridge/call-host'
import { countryForCode } from '../../src/host-bridge/country'
import { topPage } from '../../src/screen-kit/navigation/navigator'
import { PageContext } from '../../src/screen-kit/navigation/use-page'
import { openModule } from './open-module'

/** Renders a component with the React context of an open page. */
export async function showOnPage(content: ReactNode) {
  const host = await openModule({ route: '/' })
  while (!host.isReady || !topPage()) await delay(10)
  const page = topPage()
  if (!page) throw new Error('No page is open')
  const container = document.createElement('div')
  container.style.blockSize = '700px'
  document.body.replaceChildren(container)
  createRoot(container).render(
    <PageContext value={{ page, country: countryForCode('MX'), user: undefined }}>{content}</PageContext>,
  )
  return { host, page }
}
