import { expect, onTestFinished, test } from 'vitest'
import { findHostPort } from './port'

test('ignores window.payHost in an iframe, because any site may embed the module', async () => {
  expect(window.parent).not.toBe(window)
  const payHost = { postMessage: () => {}, onmessage: null }
  Object.assign(window, { payHost })
  onTestFinished(() => void Reflect.deleteProperty(window, 'payHost'))
  const timeout = new Promise(resolve => setTimeout(resolve, 50))
  expect(await Promise.race([findHostPort(), timeout])).toBeUndefined()
})
