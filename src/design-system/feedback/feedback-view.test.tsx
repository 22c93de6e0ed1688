import { createRoot } from 'react-dom/client'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { goBackOnce } from '../../host-bridge/system-back'
import { FeedbackView } from './feedback-view'

test('The arrow and the system go back the same way, for as long as the view stands', async () => {
  const onBack = vi.fn()
  const root = createRoot(document.body.appendChild(document.createElement('div')))
  root.render(
    <FeedbackView
      title="Ups"
      subtitle="Sin conexión"
      primaryLabel="Reintentar"
      primaryAction={vi.fn()}
      onBack={onBack}
    />,
  )
  await page.getByRole('button', { name: 'Volver' }).click()
  expect(goBackOnce()).toBe(true)
  expect(onBack).toHaveBeenCalledTimes(2)

  root.unmount()
  expect(goBackOnce()).toBe(false)
})
