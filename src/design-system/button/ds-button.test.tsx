import { flushSync } from 'react-dom'
import { createRoot, type Root } from 'react-dom/client'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { tapTracker } from '../press/tap-tracker'
import '../tokens/base.css'
import { DsButton } from './ds-button'

let root: Root
beforeEach(() => {
  root = createRoot(document.body.appendChild(document.createElement('div')))
})
afterEach(() => root.unmount())

const button = page.getByRole('button', { name: 'Pagar' })

test('ignores presses until the promise of the previous press has resolved', async () => {
  let finish = () => {}
  const pay = vi.fn(() => new Promise<void>(resolve => (finish = resolve)))
  root.render(<DsButton onPress={pay}>Pagar</DsButton>)

  await button.click()
  await button.click()
  expect(pay).toHaveBeenCalledTimes(1)

  finish()
  await button.click()
  expect(pay).toHaveBeenCalledTimes(2)
})

test('a double tap does not press the button that replaces the first one', async () => {
  document.addEventListener('pointerdown', tapTracker.handlePointerDown, true)
  const pay = vi.fn()
  const showPayment = () => root.render(<DsButton onPress={pay}>Pagar</DsButton>)
  root.render(
    <DsButton key="retry" onPress={() => flushSync(showPayment)}>
      Reintentar
    </DsButton>,
  )

  await page.getByRole('button', { name: 'Reintentar' }).dblClick()
  expect(pay).not.toHaveBeenCalled()
  await button.click()
  expect(pay).toHaveBeenCalledTimes(1)
})

test.each(['disabled', 'loading', 'skeleton'])('a button that is %s ignores presses', async state => {
  const pay = vi.fn()
  root.render(
    <DsButton {...{ [state]: true }} onPress={pay}>
      Pagar
    </DsButton>,
  )

  await button.click({ force: true })
  expect(pay).not.toHaveBeenCalled()
})
