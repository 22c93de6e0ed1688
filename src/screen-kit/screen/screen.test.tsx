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

test('One scroll counts once, however often it arrives at the end', async () => {
  const ends = vi.fn()
  await showOnPage(
    <Screen onEnd={ends}>
      <p style={{ height: 3000 }}>El primero</p>
    </Screen>,
  )
  await expect.element(page.getByText('El primero')).toBeVisible()
  const box = page.getByText('El primero').element().closest('main')?.parentElement
  for (const top of [5000, 0, 5000]) {
    box?.scrollTo({ top, behavior: 'instant' })
    await new Promise(requestAnimationFrame)
  }
  await expect.poll(() => ends.mock.calls).toEqual([[true], [false]])
})
