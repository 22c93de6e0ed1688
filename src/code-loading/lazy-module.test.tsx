import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from '../design-system/testing'
import { lazyModule, useLazyModule } from './lazy-module'

const load = vi.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue({ text: 'Ready' })
const greeting = lazyModule<{ text: string }>(load)

function Greeting() {
  const { code, failed } = useLazyModule(greeting)
  return code?.text ?? (failed ? 'Missing' : 'Loading')
}

test('retries a failed import when the next component needs the code, and imports it only once after that', async () => {
  render(<Greeting key="first" />)
  await expect.element(page.getByText('Missing')).toBeVisible()
  render(<Greeting key="next" />)
  await expect.element(page.getByText('Ready')).toBeVisible()
  await expect(greeting.load()).resolves.toEqual({ text: 'Ready' })
  expect(load).toHaveBeenCalledTimes(2)
})
