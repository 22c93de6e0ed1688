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

test('a failed import is retried by the next component that needs the code, and not repeated after it has succeeded', async () => {
  render(<Greeting key="first" />)
  await expect.element(page.getByText('Missing')).toBeVisible()
  render(<Greeting key="next" />)
  await expect.element(page.getByText('Ready')).toBeVisible()
  await expect(greeting.load()).resolves.toEqual({ text: 'Ready' })
  expect(load).toHaveBeenCalledTimes(2)
})
