import { Activity } from 'react'
import { createRoot } from 'react-dom/client'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { CollapsibleHeader } from './collapsible-header'

test('a collapsed header still reserves its full height after its screen was hidden', async () => {
  const element = document.body.appendChild(document.createElement('div'))
  const root = createRoot(element)
  const show = (mode: 'visible' | 'hidden') =>
    root.render(
      <Activity mode={mode}>
        <div style={{ blockSize: 400, overflow: 'auto' }}>
          <CollapsibleHeader title="Tus servicios" />
          <p style={{ blockSize: 3000 }}>Luz</p>
        </div>
      </Activity>,
    )
  const service = page.getByText('Luz')
  const reservedHeight = () => (service.element() as HTMLElement).offsetTop

  show('visible')
  await expect.element(service).toBeVisible()
  service.element().parentElement?.scrollTo({ top: 300, behavior: 'instant' })
  await expect.element(page.getByRole('banner')).toHaveAttribute('data-tenth', '10')
  const before = reservedHeight()

  show('hidden')
  await expect.element(service).not.toBeVisible()
  show('visible')
  await expect.element(service).toBeVisible()
  expect(reservedHeight()).toBe(before)
  root.unmount()
})
