import { createRoot } from 'react-dom/client'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { handleSystemBack } from '../../host-bridge/system-back'
import { render } from '../testing'
import { FeedbackView } from './feedback-view'

test('the toolbar and the system back button call onBack until the view unmounts', async () => {
  const onBack = vi.fn()
  const root = createRoot(document.body.appendChild(document.createElement('div')))
  root.render(<FeedbackView title="Ups" subtitle="Sin conexión" exitLabel="Salir" exit={vi.fn()} onBack={onBack} />)
  await page.getByRole('button', { name: 'Volver' }).click()
  expect(handleSystemBack()).toBe(true)
  expect(onBack).toHaveBeenCalledTimes(2)

  root.unmount()
  expect(handleSystemBack()).toBe(false)
})

test.each([
  [360, 592],
  [592, 360],
])('shows both buttons without scrolling on a screen of %d × %d pixels', async (width, height) => {
  await page.viewport(width, height)
  const texts = { title: 'No pudimos cargar tus bolsillos', subtitle: 'Revisa tu conexión' }
  const labels = { retryLabel: 'Reintentar', exitLabel: 'Salir' }
  render(
    <div style={{ position: 'fixed', inset: 0 }}>
      <FeedbackView {...texts} {...labels} retry={vi.fn()} exit={vi.fn()} onBack={vi.fn()} />
    </div>,
  )
  for (const name of ['Reintentar', 'Salir'])
    await expect.element(page.getByRole('button', { name })).toBeInViewport({ ratio: 1 })
})
