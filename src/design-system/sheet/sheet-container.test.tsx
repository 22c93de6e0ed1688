import { Activity, useState } from 'react'
import { createRoot, type Root } from 'react-dom/client'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { delay } from '../../host-bridge/call-host'
import { addBackHandler, handleSystemBack } from '../../host-bridge/system-back'
import { emulateReducedMotion } from '../testing'
import { SheetContainer } from './sheet-container'

const leavePage = vi.fn()
let root: Root
let removeBackHandler: () => void

beforeEach(() => {
  root = createRoot(document.body.appendChild(document.createElement('div')))
  removeBackHandler = addBackHandler(leavePage)
})
afterEach(() => {
  root.unmount()
  removeBackHandler()
  leavePage.mockReset()
})

/** A page with an open sheet, which has a button to open a second one. */
function YearPage({ hidden = false }) {
  const [choosing, choose] = useState(true)
  const [helping, help] = useState(false)
  return (
    <Activity mode={hidden ? 'hidden' : 'visible'}>
      <div data-palette="light">
        <SheetContainer open={choosing} title="Elige el año" onClose={() => choose(false)}>
          <button type="button" onClick={() => help(true)}>
            Ayuda
          </button>
          <div style={{ blockSize: 300 }}>2025</div>
          <SheetContainer open={helping} title="¿Qué año elijo?" onClose={() => help(false)} />
        </SheetContainer>
      </div>
    </Activity>
  )
}

const years = page.getByRole('dialog', { name: 'Elige el año' })
const help = page.getByRole('dialog', { name: '¿Qué año elijo?' })

const tapOutside = () => page.getByLabelText('Close Bottom Sheet').click({ position: { x: 180, y: 10 } })

test.each([
  ['a tap outside after a second', () => delay(1000).then(tapOutside)],
  ['the escape key', () => userEvent.keyboard('{Escape}')],
  ['the system back button', handleSystemBack],
  ['a long drag down', () => drag(250, 600)],
  ['a fast drag down', () => drag(200, 0)],
])('%s closes the sheet, but not its page', async (_, dismiss) => {
  root.render(<YearPage />)
  await expect.element(years).toBeVisible()

  await dismiss()

  await expect.element(years).not.toBeInTheDocument()
  expect(leavePage).not.toHaveBeenCalled()
  handleSystemBack()
  expect(leavePage).toHaveBeenCalledOnce()
})

test('ignores the second tap of a double tap that opened the sheet, also with reduced motion', async () => {
  await emulateReducedMotion()
  root.render(<YearPage />)
  await expect.element(years).toBeVisible()
  await delay(100)
  expect(document.elementFromPoint(180, 10)?.closest('button')).toBeNull()
  await expect.poll(() => document.elementFromPoint(180, 10)?.closest('button')).not.toBeNull()
})

test('a second tap on the button that has opened the sheet doesn’t close it', async () => {
  root.render(<YearPage />)
  await expect.element(years).toBeVisible()
  await delay(500)
  await tapOutside()
  expect(years.element().dataset.motion).toBeUndefined()
})

test('stays open after a short drag', async () => {
  root.render(<YearPage />)
  await expect.element(years).toBeVisible()

  await drag(40, 400)

  await delay(300)
  await expect.element(years).toBeVisible()
})

test('closes the top sheet first, also if the page was hidden', async () => {
  root.render(<YearPage />)
  await page.getByRole('button', { name: 'Ayuda' }).click()
  await expect.element(help).toBeVisible()

  root.render(<YearPage hidden />)
  await vi.waitFor(() => expect(document.querySelector('dialog[open]')).toBeNull())
  root.render(<YearPage />)
  await expect.element(help).toBeVisible()
  await expect.poll(() => document.elementFromPoint(180, 700)?.closest('dialog')).toBe(help.element())

  handleSystemBack()
  await expect.element(help).not.toBeInTheDocument()
  handleSystemBack()
  await expect.element(years).not.toBeInTheDocument()
})

test('a sheet that was closing when its page was hidden is gone when the page reappears', async () => {
  root.render(<YearPage />)
  await expect.element(years).toBeVisible()
  handleSystemBack()
  await vi.waitFor(() => expect(years.element().dataset.motion).toBe('closing'))
  root.render(<YearPage hidden />)
  await vi.waitFor(() => expect(document.querySelector('dialog[open]')).toBeNull())
  root.render(<YearPage />)
  await new Promise(resolve => requestAnimationFrame(() => requestAnimationFrame(resolve)))
  expect(document.querySelector('dialog')).toBeNull()
})

test('keeps its title during the closing animation', async () => {
  const sheet = (title?: string) => <SheetContainer open={title !== undefined} title={title} onClose={() => {}} />
  root.render(sheet('¿La quitamos?'))
  const heading = page.getByRole('heading', { name: '¿La quitamos?' })
  await expect.element(heading).toBeVisible()
  root.render(sheet())
  await vi.waitFor(() => expect(document.querySelector('dialog')?.dataset.motion).toBe('closing'))
  expect(heading.elements()).toHaveLength(1)
})

/** Drags the title of the sheet down by `distance` pixels within `duration` milliseconds. */
async function drag(distance: number, duration: number) {
  const target = page.getByRole('heading', { name: 'Elige el año' }).element()
  const touch = (type: string, clientY: number) => {
    const touches = type === 'touchend' ? [] : [new Touch({ identifier: 1, target, clientX: 180, clientY })]
    target.dispatchEvent(new TouchEvent(type, { touches, bubbles: true, cancelable: true }))
  }
  touch('touchstart', 400)
  touch('touchmove', 401)
  await delay(duration)
  touch('touchmove', 400 + distance)
  touch('touchend', 0)
}
