import { createRoot } from 'react-dom/client'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openModule } from '../../../dev-host/testing/open-module'
import { countryForCode } from '../../host-bridge/country'
import { topPage } from '../navigation/navigator'
import { CurrentPage } from '../navigation/use-page'
import { Screen } from './screen'

test('A list that leaves room on the screen asks for more by itself', async () => {
  await openModule({ route: '/' })
  await expect.poll(topPage).toBeDefined()
  const current = topPage()
  if (!current) throw new Error('No page is open')
  const box = document.createElement('div')
  box.style.blockSize = '700px'
  document.body.replaceChildren(box)
  const more = vi.fn()
  createRoot(box).render(
    <CurrentPage value={{ page: current, country: countryForCode('MX'), user: undefined }}>
      <Screen title="Movimientos" onEnd={more}>
        El primero
      </Screen>
    </CurrentPage>,
  )

  await expect.element(page.getByText('El primero')).toBeVisible()
  await expect.poll(() => more.mock.calls.length).toBe(1)
})
