import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { showOnPage } from '../../../dev-host/testing/show-on-page'
import { Screen } from './screen'

test('A list that leaves room on the screen asks for more by itself', async () => {
  const more = vi.fn()
  await showOnPage(
    <Screen title="Movimientos" onEnd={more}>
      El primero
    </Screen>,
  )
  await expect.element(page.getByText('El primero')).toBeVisible()
  await expect.poll(() => more.mock.calls.length).toBe(1)
})
