import { expect, onTestFinished, test } from 'vitest'
import { findHostPort } from './port'

test('A host’s port counts for nothing in a frame, which a foreign page may have made', async () => {
  expect(window.parent).not.toBe(window)
  const payHost = { postMessage: () => {}, onmessage: null }
  Object.assign(window, { payHost })
  onTestFinished(() => void Reflect.deleteProperty(window, 'payHost'))
  const nobody = new Promise(resolve => setTimeout(resolve, 50))
  expect(await Promise.race([findHostPort(), nobody])).toBeUndefined()
})
