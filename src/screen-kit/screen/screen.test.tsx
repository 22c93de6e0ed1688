import { Activity, useState } from 'react'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { showOnPage } from '../../../dev-host/testing/show-on-page'
import { Screen } from './screen'

test('A list that leaves room on the screen asks for more by itself', async () => {
  const more = vi.fn()
  await showOnPage(
    <Screen title="Movimientos" onEndReached={more}>
      El primero
    </Screen>,
  )
  await expect.element(page.getByText('El primero')).toBeVisible()
  await expect.poll(() => more.mock.calls.length).toBe(1)
})

test('One scroll counts once, however often it arrives at the end', async () => {
  const ends = vi.fn()
  await showOnPage(
    <Screen onEndReached={ends}>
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

test('A title that has shrunk is whole again at the top, also when its page was covered meanwhile', async () => {
  await showOnPage(<CoverablePage />)
  const title = page.getByRole('heading', { name: 'Movimientos' })
  await expect.element(title).toBeVisible()
  const height = () => title.element().getBoundingClientRect().height
  const atRest = height()
  const box = page.getByText('El primero').element().closest('main')?.parentElement

  box?.scrollTo({ top: 500, behavior: 'instant' })
  await expect.poll(height).toBeLessThan(atRest)
  await page.getByRole('button', { name: 'Otra página' }).click()
  await expect.element(title).not.toBeInTheDocument()
  await page.getByRole('button', { name: 'Otra página' }).click()
  box?.scrollTo({ top: 0, behavior: 'instant' })
  await expect.poll(height).toBe(atRest)
})
