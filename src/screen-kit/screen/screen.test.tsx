import { Activity, useState } from 'react'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { showOnPage } from '../../../dev-host/testing/show-on-page'
import { Screen } from './screen'

test('calls `onEndReached` without scrolling if the content doesn’t fill the screen', async () => {
  const onEndReached = vi.fn()
  await showOnPage(
    <Screen title="Movimientos" onEndReached={onEndReached}>
      El primero
    </Screen>,
  )
  await expect.element(page.getByText('El primero')).toBeVisible()
  await expect.poll(() => onEndReached.mock.calls.length).toBe(1)
})

test('calls `onEndReached` once per scroll gesture, even if the gesture reaches the end several times', async () => {
  const onEndReached = vi.fn()
  await showOnPage(
    <Screen onEndReached={onEndReached}>
      <p style={{ height: 3000 }}>El primero</p>
    </Screen>,
  )
  await expect.element(page.getByText('El primero')).toBeVisible()
  const box = page.getByText('El primero').element().closest('main')?.parentElement
  // Stops the clock, because a slow machine could turn this into several gestures.
  const clock = vi.spyOn(performance, 'now').mockReturnValue(performance.now())
  for (const top of [5000, 0, 5000]) {
    box?.scrollTo({ top, behavior: 'instant' })
    await new Promise(requestAnimationFrame)
  }
  clock.mockRestore()
  expect(onEndReached.mock.calls.filter(([byScrolling]) => byScrolling)).toHaveLength(1)
})

function CoverablePage() {
  const [isCovered, setCovered] = useState(false)
  return (
    <>
      <button type="button" onClick={() => setCovered(!isCovered)}>
        Otra página
      </button>
      <Activity mode={isCovered ? 'hidden' : 'visible'}>
        <Screen shrinking title="Movimientos">
          <p style={{ height: 3000 }}>El primero</p>
        </Screen>
      </Activity>
    </>
  )
}

test('restores the size of a shrunk title at the top, even after another page has covered it', async () => {
  await showOnPage(<CoverablePage />)
  const title = page.getByRole('heading', { name: 'Movimientos' })
  await expect.element(title).toBeVisible()
  const height = () => title.element().getBoundingClientRect().height
  const fullHeight = height()
  const box = page.getByText('El primero').element().closest('main')?.parentElement

  box?.scrollTo({ top: 500, behavior: 'instant' })
  await expect.poll(height).toBeLessThan(fullHeight)
  await page.getByRole('button', { name: 'Otra página' }).click()
  await expect.element(title).not.toBeInTheDocument()
  await page.getByRole('button', { name: 'Otra página' }).click()
  box?.scrollTo({ top: 0, behavior: 'instant' })
  await expect.poll(height).toBe(fullHeight)
})
